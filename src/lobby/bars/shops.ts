/*
 * Pairs the opening of a shop window with an analytics event, the window first. The methods refer
 * to shops by name and not through "this", so both bars can pass them on as bare handlers.
 */
import { DDNA } from '#core/analytics'
import { DDNAShopName } from '#core/analytics/names'
import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { defaultTopUpTab } from '#core/session/chargeDefault'

/** Opens the shops from the lobby's bars, and records in the analytics who does it. */
export const shops = {
  topUp() {
    LobbyController.createShopView(defaultTopUpTab())
    // In the alternate edition one press records two entries, AGENCY and then TOPUP.
    if (Config.isAlternateEdition()) DDNA.shopEntered(DDNAShopName.AGENCY)
    DDNA.shopEntered(DDNAShopName.TOPUP)
  },
  agency() {
    LobbyController.createShopView(ShopTab.AGENCY)
    DDNA.shopEntered(DDNAShopName.AGENCY)
  },
  cashOut() {
    LobbyController.createShopCastOutView(ShopTab.BANK)
    DDNA.shopEntered(DDNAShopName.CASH_OUT)
  },
  redeem() {
    // Returns early, so here the entry is recorded as AGENCY and not as CASH_OUT.
    if (Config.isAlternateEdition()) return shops.agency()
    LobbyController.createShopView(ShopTab.REDEEM_REWARD)
    DDNA.shopEntered(DDNAShopName.CASH_OUT)
  },
  transfer() {
    LobbyController.createShopView(ShopTab.TRANSFER)
    DDNA.shopEntered(DDNAShopName.TRANSFER)
  },
}
