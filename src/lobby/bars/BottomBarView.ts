/*
 * Connects the buttons built by bottomBarLayout to shops and windows of the lobby. The constructor
 * attaches the finished layout, and onLoad then sets the handlers. All of them except support are
 * wrapped in signedIn, so the sign-in is checked when a button is pressed, not when the bar is
 * built.
 */
import { AccountTab, HistoryTab, X2Tab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { signedIn } from '#core/session/signedIn'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { bottomBarLayout } from './bottomBarLayout'
import { shops } from './shops'

/** The buttons at the lower edge of the lobby. */
export class BottomBarView extends Component {
  constructor(private readonly ui = bottomBarLayout()) {
    super()
    ui.node.attach(this)
  }

  /** The top bar changes these lights when a player signs in or out. */
  get skeletonBottom() {
    return this.ui.skeletonBottom
  }

  protected override onLoad() {
    const { ui } = this
    // The methods of shops can be passed without their object, because none of them uses "this".
    ui.cashOut.onPress = signedIn(shops.cashOut)
    ui.agency.onPress = signedIn(shops.agency)
    ui.vip.onPress = signedIn(() => LobbyController.createAccountView(AccountTab.VIP))
    ui.history.onPress = signedIn(() => LobbyController.createHistoryView(HistoryTab.GAME))
    ui.topUp.onPress = signedIn(shops.topUp)
    ui.giftCode.onPress = signedIn(() => LobbyController.createGiftcodeView())
    ui.x2.onPress = signedIn(() => LobbyController.createX2RewardView(X2Tab.PROGRESS))
    ui.wheel.onPress = signedIn(() => LobbyController.createVQMMView())
    ui.support.onPress = () => Windows.show('support')
  }
}
