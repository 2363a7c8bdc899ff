/*
 * Puts the pages for spending and moving money into one wallet window, with two side buttons for
 * the history and for paying in. The page table gives each tab its factory, and the base window
 * receives that table together with the buttons. The window registers itself with ShopController,
 * through which a page such as the transfer form can switch tabs.
 */
import { LoanView } from '#account/vip/LoanView'
import { HistoryTab, ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { sideButton } from '#core/kit/tabbedWindow'
import { type WalletPage, WalletPopup } from '../kit/WalletPopup'
import { ShopController } from '../ShopController'
import { agencyView } from './AgencyView'
import { RedeemBankView } from './RedeemBankView'
import { RedeemRewardView } from './RedeemRewardView'
import { SafeView } from './SafeView'
import { TransferView } from './TransferView'

const pages: readonly WalletPage[] = [
  { id: ShopTab.AGENCY, text: 'Đại lý', icon: 'icon-handshake', create: agencyView },
  { id: ShopTab.TRANSFER, text: 'Chuyển', icon: 'icon-envelope', create: () => new TransferView() },
  { id: ShopTab.SAFE, text: 'Két', icon: 'icon-locked-with-key', create: () => new SafeView() },
  { id: ShopTab.REDEEM_REWARD, text: 'Đổi thẻ', icon: 'icon-credit-card', create: () => new RedeemRewardView() },
  { id: ShopTab.BANK, text: 'Rút tiền', icon: 'icon-bank', create: () => new RedeemBankView() },
  { id: ShopTab.LOAN, text: 'Vay', icon: 'icon-money-with-wings', create: () => new LoanView() },
]

/** The window for agencies, transfers, the safe, rewards and loans. */
export class ShopView extends WalletPopup {
  constructor(
    private readonly history = sideButton({ text: 'Lịch sử' }),
    private readonly topup = sideButton({ text: 'Nạp ZOL' }),
  ) {
    // The parameters are used here instead of the fields, since this cannot be read before super
    // returns.
    super({
      title: 'CỬA HÀNG',
      pages,
      foot: [history, topup],
      startKey: '@startShopTab',
      closed: () => LobbyController.destroyShopView(),
    })
  }

  protected override onLoad() {
    // Registered before the base class loads, so that ShopController already has this window if a
    // page created there calls it.
    ShopController.setShopView(this)
    super.onLoad()
    this.history.onPress = () =>
      LobbyController.createHistoryView(this.currentTab === ShopTab.TRANSFER ? HistoryTab.TRANSFER : HistoryTab.BANK)
    // Paying in has its own window, so this one is closed before the other is requested.
    this.topup.onPress = () => {
      this.closeClicked()
      LobbyController.createShopView(ShopTab.TOPUP)
    }
  }
}
