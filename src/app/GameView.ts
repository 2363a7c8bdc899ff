/*
 * Builds the lobby and its popups, hands them to the controllers, restores the device id and the
 * token, and passes the portal's pushes on. onLoad does this preparation, portalNegotiate connects
 * when it is called, and onDestroy closes the connection. The account is read again after each
 * opening of the hub and, for a signed-in player, on each return to the foreground, since it may
 * have changed in between.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { Config } from '#core/config'
import { GameController, type GameRoot } from '#core/controllers/GameController'
import { type JackpotWin, LobbyController } from '#core/controllers/LobbyController'
import { type FishJackpot, LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { LoginController } from '#core/controllers/LoginController'
import { type Notices, NotifyController } from '#core/controllers/NotifyController'
import { textOf } from '#core/kit/play/usualPushes'
import { HubController } from '#core/net/HubController'
import { HubSession } from '#core/net/HubSession'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { PopupView } from '#core/popups/PopupView'
import { Tool } from '#core/tool'
import { codeWaits } from '#core/tool/storageKeys'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { LobbyView } from '#lobby/root/LobbyView'

/** What became of a phone card. The player is not told of other states. */
const TopUpState = { REFUSED: 0, PAID: 1 } as const

/**
 * The root of the lobby's scene. It prepares the session before the lobby signs the player in, and holds the connection
 * to the portal.
 */
export class GameView extends Component implements GameRoot {
  private readonly popupView = new PopupView()
  private readonly lobbyView = new LobbyView()
  /**
   * This only describes the session. The connection starts when portalNegotiate opens it.
   */
  private readonly portalHub = new HubSession({
    hub: HubName.PortalHub,
    busy: true,
    onOpen: hub => {
      // A deposit may have arrived while there was no connection.
      LobbyController.refreshAccountInfo()
      hub.enterLobby()
    },
    pushes: {
      // The state may come as a number or as text, and Number makes 1 and '1' both count as paid.
      // The account is refreshed for every state, also for those that show no message.
      [MethodHubOnName.TOPUP_CARD]: (_: unknown, text: string, amount: number, state: unknown) => {
        if (Number(state) === TopUpState.PAID) {
          PopupController.showMessage(textOf(text))
          BalanceController.tellArrival(amount)
        }
        if (Number(state) === TopUpState.REFUSED) PopupController.showMessageError(textOf(text))
        LobbyController.refreshAccountInfo()
      },
      [MethodHubOnName.EFFECT_JACKPOT_ALL]: (win: JackpotWin) => {
        LobbyController.showFxWinJackpot(win)
        LobbyJackpotController.getXJackpot()
      },
      [MethodHubOnName.JACKPOT_INFO]: (funds: FishJackpot[]) =>
        LobbyJackpotController.onGetJackpotShootFishResponse(funds),
      [MethodHubOnName.SYSTEM_NOTIFY]: (notices: Notices) => NotifyController.onGetNotifyResponse(notices),
    },
  })

  constructor() {
    super()
    // The popups come after the lobby in the stack, so they lie above it.
    stack({ name: 'Canvas', pin: everywhere }, [this.lobbyView, this.popupView]).attach(this)
  }

  protected override onLoad() {
    if (device.isNative) device.keepScreenOn()
    ServerConnector.setLatitude(0)
    ServerConnector.setLongitude(0)
    PopupController.setPopupView(this.popupView)
    // The waits for codes start from 0 each time, so none is carried over from an earlier run.
    for (const key of codeWaits) Tool.setItem(key, 0)
    Tool.setItem('@GC', '')
    GameController.setGameView(this)
    LobbyController.setLobbyView(this.lobbyView)
    // Null means that nothing has been stored yet. A stored false stays, so sound that was turned
    // off is not turned on again.
    for (const key of ['@Sound', '@Music'] as const) if (Tool.getItem(key) === null) Tool.setItem(key, true)
    this.restoreSession()
    this.addCleanup(device.onForeground(() => this.onForeground()))
  }

  protected override onDestroy() {
    this.portalHub.close()
  }

  /** Connects to the portal. An older connection is closed. */
  portalNegotiate() {
    // The hub is registered before it opens, so whatever runs during the opening already finds it
    // in HubController.
    HubController.setPortalHub(this.portalHub)
    void this.portalHub.open()
  }

  private restoreSession() {
    // An id is generated only when none is stored. It is written back at once, so later starts use
    // the same one.
    const id = Tool.getItem('@DeviceId') ?? Tool.generateUUID()
    Tool.setItem('@DeviceId', id)
    ServerConnector.setDeviceId(id)
    const stored = Tool.getItem('@atn')
    if (stored) ServerConnector.setToken(stored)
    const handedOver = Tool.getParameterByName('access_token')
    // Null means that the address has no such parameter, and the stored token stays in use. An
    // empty parameter goes on to the next line, where '' becomes null and clears the token.
    if (handedOver === null) return
    ServerConnector.setToken(handedOver || null)
    // The entry is replaced, so the token no longer stands in the address.
    device.page.replaceEntry('./')
  }

  private onForeground() {
    NotifyController.getNotify()
    if (LoginController.getLoginState()) LobbyController.refreshAccountInfo()
    // The player may come back from the phone's settings, where he has allowed the position.
    if (!Config.isAlternateEdition() || !device.isNative) return
    // Only the native app of the alternate edition gets this far, and the rest is needed only
    // while the popup that asks for the position is open.
    if (!PopupController.isShowPopupRequireEnableLocation()) return
    // The busy sign stays up during the delay, and then the popup is closed with it. Both calls
    // pass `this`, so the sign is taken down for the same owner that raised it.
    PopupController.showBusy(this)
    this.after(2, () => {
      PopupController.hideBusy(this)
      PopupController.closePopupRequireEnableLocation()
    })
  }
}
