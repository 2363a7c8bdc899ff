import type { AccountInfo, NextVIP } from '#core/account'
import { ViewHolder } from './ViewHolder'

export const LoginType = { Type1: 1, Type2: 2 } as const
export type LoginType = (typeof LoginType)[keyof typeof LoginType]

export const LoginError = { REQUIRE_CAPTCHA: -4, REQUIRE_OTP: -3 } as const

export interface LoginPanel {
  readonly alive: boolean
  show(visible: boolean): void
}

export interface ForgotPassPanel extends LoginPanel {
  activeTimeOTPButton(): void
}

/** Who is signed in, and the panels of the login popup. The access token is not here but in `ServerConnector`. */
class Session {
  private loginResponse: AccountInfo | null = null
  private nextVPResponse: NextVIP | null = null
  private topVPResponse: unknown = '0'
  private userId: number | null = null
  private nickname: string | null = null
  private username: string | null = null
  private password: string | null = null
  private loginState = false
  /** How many players have signed out since the page was loaded. */
  private departures = 0
  private loginType: LoginType | null = null
  private readonly loginView = new ViewHolder<LoginPanel>()
  private readonly registerView = new ViewHolder<LoginPanel>()
  private readonly forgotPassView = new ViewHolder<ForgotPassPanel>()
  private readonly nicknameView = new ViewHolder<LoginPanel>()
  private readonly otpView = new ViewHolder<LoginPanel>()

  /**
   * Opens the login popup. The lobby sets this function, so that connections and game rules need not import the lobby.
   */
  openLoginPopup = () => {}

  /** Called after every sign-in and whenever the player's record has changed. */
  readonly onChange = new Set<() => void>()

  setLoginResponse(record: AccountInfo) {
    this.loginResponse = record
    this.tell()
    return record
  }
  getLoginResponse() {
    return this.loginResponse
  }
  getCountry() {
    return this.loginResponse?.Country ?? ''
  }

  setNextVPResponse(next: NextVIP | null) {
    this.nextVPResponse = next
  }
  getNextVPResponse() {
    return this.nextVPResponse
  }

  setTopVPResponse(top: unknown) {
    this.topVPResponse = top
  }
  getTopVPResponse() {
    return this.topVPResponse
  }

  setUserId(id: number) {
    this.userId = id
  }
  getUserId() {
    return this.userId
  }

  setNickname(name: string | null) {
    this.nickname = name
  }
  getNickname() {
    return this.nickname
  }

  setUsername(name: string) {
    this.username = name
    this.tell()
  }
  getUsername() {
    return this.username
  }

  /** Kept in memory only. It is never stored or logged. */
  setPassword(password: string) {
    this.password = password
    this.tell()
  }
  getPassword() {
    return this.password
  }

  setLoginState(signedIn: boolean) {
    this.loginState = signedIn
    this.tell()
  }
  getLoginState() {
    return this.loginState
  }

  /**
   * Returns a function that tells whether the same player is still signed in. Use it around a request that takes time.
   */
  samePlayerCheck(): () => boolean {
    const { departures } = this
    return () => this.loginState && departures === this.departures
  }

  setLoginType(type: LoginType) {
    this.loginType = type
  }
  getLoginType() {
    return this.loginType
  }

  /** Removes everything of the last player after a logout, so that nothing of it can be sent for the next one. */
  clear() {
    this.departures++
    this.loginState = false
    this.loginResponse = null
    this.nextVPResponse = null
    this.userId = null
    this.nickname = null
    this.username = null
    this.password = null
    this.tell()
  }

  setLoginView(panel: LoginPanel) {
    this.loginView.set(panel)
  }
  setRegisterView(panel: LoginPanel) {
    this.registerView.set(panel)
  }
  setForgotPassView(panel: ForgotPassPanel) {
    this.forgotPassView.set(panel)
  }
  setNicknameView(panel: LoginPanel) {
    this.nicknameView.set(panel)
  }
  setOTPView(panel: LoginPanel) {
    this.otpView.set(panel)
  }

  showLogin(visible: boolean) {
    this.loginView.get()?.show(visible)
  }
  showRegister(visible: boolean) {
    this.registerView.get()?.show(visible)
  }
  showForgotPass(visible: boolean) {
    this.forgotPassView.get()?.show(visible)
  }
  showNickname(visible: boolean) {
    this.nicknameView.get()?.show(visible)
  }
  showOTP(visible: boolean) {
    this.otpView.get()?.show(visible)
  }

  /** Starts the waiting time for the next code on the forgotten-password panel. */
  setTimeOut() {
    this.forgotPassView.get()?.activeTimeOTPButton()
  }

  /** Returns true when somebody is signed in. Otherwise it opens the login popup and returns false. */
  checkLogin(): boolean {
    if (this.loginState) return true
    this.openLoginPopup()
    this.showRegister(false)
    this.showLogin(true)
    return false
  }

  private tell() {
    for (const run of this.onChange) run()
  }
}

export const LoginController = new Session()
