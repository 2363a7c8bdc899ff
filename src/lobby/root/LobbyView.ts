import { DulmOffCheckCommand } from '#account/migration/commands'
import type { SignIn } from '#core/account'
import { DDNA } from '#core/analytics'
import { BalanceController } from '#core/balance/BalanceController'
import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { NetConfig } from '#core/config/net'
import { GameController } from '#core/controllers/GameController'
import { type ConfigServer, LobbyController, type LobbyRoot } from '#core/controllers/LobbyController'
import { LoginController, LoginError, LoginType } from '#core/controllers/LoginController'
import { type Answer, noAnswer } from '#core/net/answer'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { fetchChargeDefault } from '#core/session/chargeDefault'
import { GetAccountInfoCommand } from '#core/session/commands'
import { LoginCommand } from '#core/session/LoginCommand'
import { recall } from '#core/session/remembered'
import { noteSignIn, signedIn } from '#core/session/signedIn'
import { receiveSignIn } from '#core/session/signIn'
import { Tool } from '#core/tool'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { AudioSource } from '#engine/sound/AudioSource'
import { atMost } from '#engine/wallclock'
import { Launcher } from '../launcher/Launcher'
import { GetConfigCommand, NewLoginCommand } from './commands'
import { lobbyLayout } from './lobbyLayout'

const portalServiceId = 6

/** Milliseconds that a player waits for his account. An answer that comes later still counts. */
const patience = 5000

/** Another page has put the token at the end of the address. Everything after "?tk=" belongs to it. */
const handOverToken = (address: string | null) => address?.split('?tk=')[1] || null

/**
 * The root of the lobby. It signs the player in if it can, opens and closes games, and keeps the account up to date.
 */
export class LobbyView extends Component implements LobbyRoot {
  private readonly launcher = new Launcher(this)
  private configServer: ConfigServer | null = null
  private readonly audioBg = new AudioSource({ clip: 'lanternNight', loop: true })
  private isOnAudioBg = true
  private isSilent = false
  /** True for a remembered player: the bars change at once, without a movement. */
  private quietLogin = false
  /** The account may be read again before the last answer has come. Older answers than the newest one do not count. */
  private readings = 0
  private newestReading = 0
  private reading: Promise<void> | null = null

  constructor(readonly ui = lobbyLayout()) {
    super()
    ui.node.attach(this)
    ui.node.attach(this.audioBg)
  }

  protected override onLoad() {
    LobbyController.setLobbyView(this)
    Windows.setParent(this.node)
    this.isOnAudioBg = [null, 'true'].includes(Tool.getItem('@onAudioBg'))
    void this.requestConfig()
    noteSignIn(this.signInByItself())
  }

  protected override onEnable() {
    this.playAudioBg()
    if (!LoginController.getLoginState() && Tool.getItem('@isLanding') === 'true') LobbyController.showRegisterView()
  }

  // Configuration

  getConfigServer() {
    return this.configServer
  }

  /** Repeated until it succeeds, because banners and the support's address depend on it. */
  private async requestConfig() {
    const answer = await this.whileAlive(GetConfigCommand.execute({ service_id: portalServiceId }))
    if (answer.ok) this.configServer = answer.data
    else this.after(NetConfig.RECONNECT_TIME, () => void this.requestConfig())
  }

  // Signing in without a form

  /** A token in the address is used before the remembered name. Both at once would disturb each other. */
  private async signInByItself() {
    const token = handOverToken(device.page.address)
    if (token) {
      const answer = await this.whileAlive(
        NewLoginCommand.execute({
          TK: token,
          LoginType: LoginType.Type1,
          DeviceId: ServerConnector.getDeviceId(),
          DeviceType: Config.getDeviceType(),
        }),
      )
      // A used token is removed from the address: it would fail after a reload, and the player might share the link. If
      // the server has not answered, the token is still good.
      if (answer.ok || answer.code !== noAnswer) device.page.replaceEntry('./')
      this.onLoginResponse(answer)
      if (answer.ok) return
    }
    await this.sendAutoLogin()
  }

  private async sendAutoLogin() {
    const known = await this.whileAlive(recall())
    if (!known?.password || LoginController.getLoginState()) return
    LoginController.setUsername(known.name)
    LoginController.setPassword(known.password)
    const answer = await this.whileAlive(LoginCommand.execute(known.name, known.password))
    // In the meantime the player has started to sign in with another name.
    if (LoginController.getUsername() !== known.name) return
    this.quietLogin = answer.ok && !LoginController.getLoginState()
    this.onLoginResponse(answer)
  }

  private onLoginResponse(answer: Answer<SignIn>) {
    // In the meantime the player has signed in through the form, perhaps with another name.
    if (LoginController.getLoginState()) return
    if (!answer.ok) {
      if (answer.code === LoginError.REQUIRE_OTP) this.askForCode()
      else PopupController.showMessageError(answer.message, answer.code)
      return
    }
    const next = receiveSignIn(answer.data)
    if (next === 'none') {
      this.loginSuccess()
      LobbyController.destroyLoginView()
      return
    }
    if (next === 'one-time-code') return this.askForCode()
    LobbyController.createLoginView()
    LoginController.showLogin(false)
    LoginController.showNickname(true)
  }

  /**
   * A code can only be sent to a player with a name and a password. A player who came with a token must sign in by
   * hand.
   */
  private askForCode() {
    LobbyController.createLoginView()
    if (!LoginController.getPassword()) return
    LoginController.showLogin(false)
    LoginController.showOTP(true)
  }

  /** Changes the lobby for a signed-in player. All ways to sign in end here. */
  loginSuccess() {
    Tool.sendTagOneSignal(LoginController.getUserId() ?? 0, LoginController.getNickname() ?? '')
    LoginController.setLoginState(true)
    LobbyController.updateUILogin(false, !this.quietLogin)
    this.quietLogin = false
    GameController.portalNegotiate()
    LobbyController.topBarUpdateInfo()
    if (Config.checkErrorDomain()) return
    DDNA.clientDevice()
    DDNA.gameStarted()
    void fetchChargeDefault()
    void this.requestCutOff()
  }

  /**
   * If the player has to move to the new site, the banner tells him. If the site does not move, the portal refuses this
   * request.
   */
  private async requestCutOff() {
    const isSamePlayer = LoginController.samePlayerCheck()
    const answer = await this.whileAlive(DulmOffCheckCommand.execute())
    if (!isSamePlayer()) return
    if (answer.ok) LobbyController.setDulmOffCheckData(answer.data)
    else if (answer.code === noAnswer)
      this.after(NetConfig.RECONNECT_TIME, () => isSamePlayer() && void this.requestCutOff())
  }

  /** The promise ends when the account was read, or after 5 seconds without an answer. */
  refreshAccountInfo(): Promise<void> {
    const reading = atMost(patience, this.readAccount()).then(() => {
      if (this.reading === reading) this.reading = null
    })
    this.reading = reading
    return reading
  }

  awaitAccountInfo() {
    return this.reading ?? this.refreshAccountInfo()
  }

  /** Repeated until an answer has come: an old balance would tell the player that nothing was paid. */
  private async readAccount() {
    // After a logout there is no account to load.
    if (!ServerConnector.getToken()) return
    const { version } = BalanceController
    const reading = ++this.readings
    const isSamePlayer = LoginController.samePlayerCheck()
    const answer = await this.whileAlive(GetAccountInfoCommand.execute())
    if (!answer.ok) {
      const isNewest = () => reading === this.readings && isSamePlayer()
      if (answer.code === noAnswer)
        this.after(NetConfig.RECONNECT_TIME, () => void (isNewest() && this.refreshAccountInfo()))
      return
    }
    // A late answer may be about another player, who has signed out in the meantime.
    if (answer.data.AccountInfo.AccountID !== LoginController.getUserId()) return
    if (reading < this.newestReading) return
    this.newestReading = reading
    const { AccountInfo } = answer.data
    // While the answer was on its way, a game has received a newer balance.
    if (version !== BalanceController.version) AccountInfo.Balance = BalanceController.getBalance()
    LoginController.setLoginResponse(AccountInfo)
    LoginController.setNextVPResponse(answer.data.NextVIP)
    LoginController.setTopVPResponse(answer.data.TopVP)
    LobbyController.topBarUpdateInfo()
  }

  // Games

  joinGame = signedIn((gameId: string | number | null) => void this.launcher.joinGame(gameId))

  destroyDynamicView(gameId?: string) {
    this.launcher.destroyDynamicView(gameId)
  }

  destroyAllMiniGameView() {
    this.launcher.destroyAllMiniGameView()
  }

  activeNodeLobby(active: boolean) {
    if (active) this.activeNodeTopBar(false)
    for (const node of [...this.ui.nodeLobbys, this.ui.topBar.node]) node.active = active
    LobbyController.setLobbyActive(active)
    this.playAudioBg()
  }

  activeNodeTopBar(active: boolean) {
    const { topBar } = this.ui
    topBar.isCardGame = active
    topBar.node.z = active ? NoteDepth.TOP_BAR_CARD_GAME : NoteDepth.TOP_BAR
    topBar.node.active = active || LobbyController.checkLobbyActive()
    if (active) LobbyController.refreshAccountInfo()
  }

  // Windows that no button of the portal opens

  createVipView() {
    if (LoginController.checkLogin()) Windows.show('vip')
  }

  destroyVipView() {
    Windows.close('vip')
  }

  /** The site is closed. The player can only go to the new one. */
  createBlockDulmView() {
    Windows.show('block-dulm')
  }

  // Music

  setIsAudioBg() {
    this.isOnAudioBg = !this.isOnAudioBg
    Tool.setItem('@onAudioBg', this.isOnAudioBg)
    this.playAudioBg()
  }

  checkAudioBg() {
    return this.isOnAudioBg
  }

  silenceAudioBg(silent: boolean) {
    this.isSilent = silent
    this.playAudioBg()
  }

  /** A game that hides the lobby has its own music. */
  private playAudioBg() {
    const wanted = this.isOnAudioBg && !this.isSilent && LobbyController.checkLobbyActive()
    if (wanted === this.audioBg.isPlaying) return
    if (wanted) this.audioBg.play()
    else this.audioBg.stop()
  }
}
