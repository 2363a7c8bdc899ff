/*
 * The withdrawal window, with a page each for bank, e-wallet and card. WalletPopup gets the list
 * of pages and the foot, which holds the balance and a button for the history. This class adds
 * only what is special to withdrawing: its pages, the key for the starting tab, the call to
 * LobbyController on closing and the way to the history.
 */
import { BalanceView } from '#core/balance/BalanceView'
import { HistoryTab, ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { sideButton } from '#core/kit/tabbedWindow'
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { type WalletPage, WalletPopup } from '../kit/WalletPopup'
import { CasoutBankView } from './CasoutBankView'
import { CasoutCardView } from './CasoutCardView'
import { CasoutMomoView } from './CasoutMomoView'

/**
 * Each entry has a function instead of a finished page, so loading this module creates no page and
 * sends no request.
 */
const pages: readonly WalletPage[] = [
  { id: ShopTab.BANK, text: 'Ngân hàng', icon: 'icon-bank', create: () => new CasoutBankView() },
  { id: ShopTab.MOMO, text: 'Ví điện tử', icon: 'icon-wallet', create: () => new CasoutMomoView() },
  { id: ShopTab.CARD, text: 'Thẻ cào', icon: 'icon-credit-card', create: () => new CasoutCardView() },
]

/** The player's balance. It is updated after each order. */
function balance() {
  const amount = numberLabel({ size: 29, maxWidth: 176 })
  const node = stack({ width: 200, height: 168 }, [
    picture('well', { pin: everywhere }),
    column({ gap: 2 }, [picture('coin', { width: 64, height: 64 }), text('Số dư', 'caption', { size: 21 }), amount]),
  ])
  // Attached to the same node as the label that it writes to, so both are removed together.
  node.attach(new BalanceView(amount))
  return node
}

/** The window with all ways to get money out. */
export class ShopCashOutView extends WalletPopup {
  /**
   * The button is a default parameter because super() already needs it for the foot, and "this"
   * cannot be used before super() returns. As a private field it is still at hand in onLoad.
   */
  constructor(private readonly history = sideButton({ text: 'Lịch sử' })) {
    super({
      title: 'RÚT ZOL',
      pages,
      foot: [balance(), history],
      startKey: '@startShopCastOutTab',
      closed: () => LobbyController.destroyShopCastOutView(),
    })
  }

  protected override onLoad() {
    // The base class has its own work to do here, so leaving out this call would drop it.
    super.onLoad()
    this.history.onPress = () => this.showHistoryRut()
  }

  private showHistoryRut() {
    // Comes first, so the window stays open when the login check fails.
    if (!LoginController.checkLogin()) return
    // Closes this window before the history opens.
    this.closeClicked()
    LobbyController.createHistoryView(HistoryTab.TOPUP)
  }
}
