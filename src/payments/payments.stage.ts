/*
 * Gives each payment page a scene in which it can be opened by itself. The views choose their tab
 * from storage, so a scene signs in a demo player, loads the pictures, stores the tab and only
 * then builds the view. The helpers differ in the storage key and in the view they make.
 */
import { loadSheet } from '#assets/sheets'
import { HistoryTab, ShopTab } from '#core/config/tabs'
import { popupWindow } from '#core/kit/PopupWindow'
import { recordPopup } from '#core/kit/records/recordPopup'
import { asPlayer } from '#core/session/sandboxPlayer'
import { Tool } from '#core/tool'
import type { StorageKey } from '#core/tool/storageKeys'
import type { Component } from '#engine/component'
import { ShopCashOutView } from './cashout/ShopCashOutView'
import { create as giftCode } from './gift/gift-code.popup'
import { HistoryView } from './history/HistoryView'
import { bankTransactionView, redeemTransactionView } from './history/older'
import { ShopView } from './shop/ShopView'
import { ShopTopupView } from './topup/ShopTopupView'
import { SMSView } from './topup/SMSView'
import { ViettelPayView } from './topup/ViettelPayView'

/**
 * The order matters: `make` runs last, so the view finds its pictures loaded and its tab stored. A
 * view that is built earlier could open on the tab of another scene.
 */
const on = (key: StorageKey, tab: string, make: () => Component) =>
  asPlayer('demo01', async () => {
    await loadSheet('wallet')
    Tool.setItem(key, tab)
    return make()
  })

/**
 * The key must fit the view. `ShopTab.BANK` alone does not name a page: it is used for the top-up,
 * the cash-out and the shop, each with its own view.
 */
const topup = (tab: ShopTab) => on('@startShopTab', tab, () => new ShopTopupView())
const shop = (tab: ShopTab) => on('@startShopTab', tab, () => new ShopView())
const cashOut = (tab: ShopTab) => on('@startShopCastOutTab', tab, () => new ShopCashOutView())
const history = (tab: HistoryTab) => on('@startHistoryTab', tab, () => new HistoryView())

/** Pages that have no tab in any window. */
const alone = (title: string, make: () => Component) =>
  on('@startShopTab', '', () => popupWindow({ title, size: 'fit', content: make() }))

/**
 * The lists are made inside the function, so they are built when the scene is and not when the
 * module loads.
 */
const olderHistories = () =>
  recordPopup({
    title: 'LỊCH SỬ CŨ',
    tabs: [
      { text: 'Ngân hàng', list: bankTransactionView() },
      { text: 'Đổi thẻ', list: redeemTransactionView() },
    ],
  })

/**
 * `gift-code` uses the popup's own `create` and so goes without the player, sheet and tab that
 * `on` prepares for the others.
 */
export const scenes = {
  'topup-bank': topup(ShopTab.BANK),
  'topup-card': topup(ShopTab.CARD),
  'topup-momo': topup(ShopTab.MOMO),
  'topup-code': topup(ShopTab.CODE_PAY),
  'topup-link': topup(ShopTab.SMART_LINK),
  'topup-gift': topup(ShopTab.GIFT_CODE),
  'topup-sms': alone('NẠP SMS', () => new SMSView()),
  'topup-viettel-pay': alone('VIETTEL PAY', () => new ViettelPayView()),
  'gift-code': giftCode,
  'cash-out-bank': cashOut(ShopTab.BANK),
  'cash-out-momo': cashOut(ShopTab.MOMO),
  'cash-out-card': cashOut(ShopTab.CARD),
  'shop-agency': shop(ShopTab.AGENCY),
  'shop-transfer': shop(ShopTab.TRANSFER),
  'shop-safe': shop(ShopTab.SAFE),
  'shop-cards': shop(ShopTab.REDEEM_REWARD),
  'shop-bank': shop(ShopTab.BANK),
  'shop-loan': shop(ShopTab.LOAN),
  'history-games': history(HistoryTab.GAME),
  'history-payments': history(HistoryTab.TOPUP),
  'history-transfers': history(HistoryTab.TRANSFER),
  'history-changes': history(HistoryTab.ALL),
  'older-histories': on('@startShopTab', '', olderHistories),
}
