import type { AccountInfo, NextVIP } from '#core/account'
import { ViewHolder } from './ViewHolder'

export const LoginType = { Type1: 1, Type2: 2 } as const
export type LoginType = (typeof LoginType)[keyof typeof LoginType]

export const LoginError = { REQUIRE_CAPTCHA: -4, REQUIRE_OTP: -3 } as const

/** A panel of the login popup. */
export interface LoginPanel {
  readonly alive: boolean
  show(visible: boolean): void
}

export interface ForgotPassPanel extends LoginPanel {
  activeTimeOTPButton(): void
}

/** Who is signed in, and the way to the login popup's panels. The access token is not here: the transport holds it. */
class Session {
  private loginResponse: AccountInfo | null = null
  private nextVPResponse: NextVIP | null = null
  private topVPResponse: unknown = '0'
  private userId: number | null = null
  private nickname: string | null = null
  private username: string | null = null
  private password: string | null = null
  private loginState = false
  /** Counts the players who have left. */
  private departures = 0
  private loginType: LoginType | null = null
  private readonly loginView = new ViewHolder<LoginPanel>()
  private readonly registerView = new ViewHolder<LoginPanel>()
  private readonly forgotPassView = new ViewHolder<ForgotPassPanel>()
  private readonly nicknameView = new ViewHolder<LoginPanel>()
  private readonly otpView = new ViewHolder<LoginPanel>()

  /** Opens the login popup. The lobby fills it in, so that connections and rules do not bring the lobby along. */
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

  /** In memory only: never stored, never logged. */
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

  /** For what a player asks for and gets later: tells whether the same player is still here. */
  whileHere(): () => boolean {
    const { departures } = this
    return () => this.loginState && departures === this.departures
  }

  setLoginType(type: LoginType) {
    this.loginType = type
  }
  getLoginType() {
    return this.loginType
  }

  /** After a logout nothing of the last player is left to be sent by mistake. */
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

  /** Starts the wait for the next code on the forgotten-password panel. */
  setTimeOut() {
    this.forgotPassView.get()?.activeTimeOTPButton()
  }

  /** The gate before everything that needs a player: opens the login popup when nobody is signed in. */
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
