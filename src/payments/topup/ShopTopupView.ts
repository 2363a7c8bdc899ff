/*
 * Gathers the ways to pay in as tabs of one wallet window, with side buttons for the history and
 * for help. The page table supplies a factory for each tab, and the base window receives it with
 * the buttons. What the history button does depends on the tab that is open at the press.
 */
import { Config } from '#core/config'
import { HistoryTab, ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { formCard } from '#core/kit/formGrid'
import { pageSize, sideButton } from '#core/kit/tabbedWindow'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { GiftcodeView } from '../gift/GiftcodeView'
import { type WalletPage, WalletPopup } from '../kit/WalletPopup'
import { CodePayView } from './CodePayView'
import { MomoView } from './MomoView'
import { SmartLinkView } from './SmartLinkView'
import { TopupBankView } from './TopupBankView'
import { TopupView } from './TopupView'

/** The form for gift codes, as a page of this window. */
class GiftcodePage extends Component {
  /**
   * The gift code form is wrapped in a card of full page size, because the window expects a page
   * component.
   */
  constructor() {
    super()
    formCard(pageSize, [new GiftcodeView()]).attach(this)
  }
}

const pages: readonly WalletPage[] = [
  { id: ShopTab.BANK, text: 'Ngân hàng', icon: 'icon-bank', create: () => new TopupBankView() },
  { id: ShopTab.CARD, text: 'Thẻ cào', icon: 'icon-credit-card', create: () => new TopupView() },
  { id: ShopTab.MOMO, text: 'Ví điện tử', icon: 'icon-wallet', create: () => new MomoView() },
  { id: ShopTab.CODE_PAY, text: 'Mã nạp', icon: 'icon-high-voltage', create: () => new CodePayView() },
  { id: ShopTab.SMART_LINK, text: 'Smart link', icon: 'icon-link', create: () => new SmartLinkView() },
  { id: ShopTab.GIFT_CODE, text: 'Giftcode', icon: 'icon-ticket', create: () => new GiftcodePage() },
]

/** The window with all ways to pay in. */
export class ShopTopupView extends WalletPopup {
  constructor(
    private readonly history = sideButton({ text: 'Lịch sử' }),
    private readonly help = sideButton({ text: 'Hướng dẫn', active: !!Config.topupHelp() }),
  ) {
    super({
      title: 'NẠP ZOL',
      pages,
      foot: [history, help],
      startKey: '@startShopTab',
      closed: () => LobbyController.destroyShopTopupView(),
    })
  }

  protected override onLoad() {
    super.onLoad()
    this.history.onPress = () => this.showHistoryNap()
    // The help opens as a window of its own, and this one is not closed.
    this.help.onPress = () => Windows.show('topup-help')
  }

  /** On the bank tab this window stays open, because the player may still need the data of his transfer. */
  private showHistoryNap() {
    if (this.currentTab === ShopTab.BANK) return LobbyController.createHistoryView(HistoryTab.BANK)
    // The login is checked before closing, so a player who is not logged in keeps this window.
    if (!LoginController.checkLogin()) return
    // On the other tabs the history takes the place of this window, and it opens at the deposits.
    this.closeClicked()
    LobbyController.createHistoryView(HistoryTab.TOPUP)
  }
}
