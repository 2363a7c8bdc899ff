import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { LocationController } from '#core/location/LocationController'
import { HubError } from '#core/net/hubErrors'
import { askForCode, onlyCodeChannel } from '#core/session/codes'
import { LogoutCommand } from '#core/session/commands'
import { cleanUpSession } from '#core/session/logout'
import { playCue } from '#core/sound/cues'
import { Scenes } from '#core/windows/Scenes'
import { announce } from '#engine/announce'
import { Animation } from '#engine/clips'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { cubicOut } from '#engine/ease'
import { Late } from '#engine/late'
import { everywhere, Node } from '#engine/node'
import { stage } from '#engine/stage'
import { stopTweens, tween } from '#engine/tween'
import { freeStrip } from './freeStrip'
import { busyLayout, miniMessageLayout, otpLayout, questionLayout, toastLayout } from './layout'
import { type Handler, messageTime, type OrderHandler, PopupController, type SystemPopups } from './PopupController'

/**
 * The message starts above the window's upper edge and slides down until its middle is this far `below`. A high one slides
 * further, so that there is a `gap` above it.
 */
const toast = { below: 50, gap: 4, slide: 0.2, stay: messageTime, widest: 900 }
/** Seconds. The screen is blocked at once, but a short request shows no overlay. */
const busyDelay = 0.25

const fallbackText = 'Đã có lỗi xảy ra'
const errorText = (text: string, code?: number) => {
  if (text) return text
  return code === undefined || Number.isNaN(code) ? fallbackText : `${fallbackText} (${code})`
}

/** Questions that the system asks by itself. Each is shown only once at the same time. */
type Notice = 'login' | 'device' | 'connection' | 'location'

/**
 * The order of the popups. What the system asks by itself must be answered also while something else is loading, so it
 * lies above the busy overlay.
 */
const depth = { question: 1, otp: 2, busy: 3, notice: 4, mini: 5, toast: 6 }

/** The system's popups, above everything else. */
export class PopupView extends Component implements SystemPopups {
  private readonly question = new Late(() => {
    const question = questionLayout()
    question.window.onClosed = () => this.hideQuestion()
    this.place(question.window, depth.question)
    return question
  })
  private readonly otp = new Late(() => {
    const otp = otpLayout()
    otp.window.onClosed = () => this.closePopup()
    otp.field.onGetCode = () => this.getOTPClicked()
    this.place(otp.window, depth.otp)
    return otp
  })
  private readonly busy = new Late(() => {
    const busy = busyLayout()
    this.place(busy, depth.busy)
    return busy
  })
  private readonly mini = new Late(() => {
    const mini = { ...miniMessageLayout(), animation: new Animation() }
    mini.node.attach(mini.animation)
    this.place(mini, depth.mini)
    return mini
  })
  private readonly toast = new Late(() => {
    const toast = toastLayout()
    this.place({ node: toast.edge }, depth.toast)
    return toast
  })
  private notice: Notice | null = null
  private gameId = ''

  constructor() {
    super()
    new Node({
      // Code of other teams knows the node by this name.
      name: 'popupView-noHide',
      z: NoteDepth.POPUP_SYSTEM,
      pin: everywhere,
    }).attach(this)
  }

  private place({ node }: { node: Node }, z: number) {
    node.z = z
    this.node.add(node)
  }

  // Busy overlay

  setBusy(busy: boolean) {
    if (busy === (this.busy.created?.node.active ?? false)) return
    const { node, dim, sign } = this.busy.value
    node.active = busy
    for (const part of [dim, sign]) stopTweens(part)
    if (!busy) return
    dim.opacity = 0
    sign.opacity = 0
    tween(dim).wait(busyDelay).to({ opacity: 115 }, 0.15)
    tween(sign).wait(busyDelay).to({ opacity: 255 }, 0.15)
  }

  // Toast

  showMessage(text: string) {
    this.slideToast('success', text || HubError.SUCCESS_1)
  }

  showMessageError(text: string, code?: number) {
    this.slideToast('error', errorText(text, code))
  }

  showNote(text: string) {
    this.slideToast('note', text)
  }

  private slideToast(look: 'success' | 'error' | 'note', text: string) {
    const { node, face, mark, message, frameWidth, frameHeight } = this.toast.value
    face.frame = `toast-${look}`
    mark.node.active = look !== 'note'
    message.maxWidth = toast.widest
    message.text = text
    if (look !== 'note') {
      mark.frame = `mark-${look}`
      playCue(look)
    }
    const strip = freeStrip(message.node.width + frameWidth())
    if (strip) message.maxWidth = strip.width - frameWidth()
    node.x = strip ? strip.right - (message.node.width + frameWidth()) / 2 : 0
    announce(text)
    stopTweens(node)
    node.active = true
    const below = Math.max(toast.below, (message.node.height + frameHeight) / 2 + toast.gap)
    node.y = below - stage.hiddenTop
    tween(node)
      .by({ y: -2 * below }, toast.slide, cubicOut)
      .wait(toast.stay)
      .to({ y: below }, toast.slide)
  }

  // Questions

  showPopup(text: string, red: string, blue: string, onRed: Handler, onBlue: Handler) {
    if (this.question.created?.window.isOpen) return
    this.ask(text, blue, onBlue, { label: red, run: onRed })
  }

  showPopupSimple(text: string, blue: string, onBlue: Handler) {
    if (this.question.created?.window.isOpen) return
    this.ask(text, blue, onBlue)
  }

  private ask(text: string, blue: string, onBlue: Handler, refusal?: { label: string; run: Handler }) {
    const { window, content, ...buttons } = this.question.value
    window.node.z = this.notice ? depth.notice : depth.question
    content.text = text
    announce(text)
    buttons.blue.text = blue
    buttons.blue.onPress = onBlue
    buttons.red.node.active = refusal !== undefined
    if (refusal) {
      buttons.red.text = refusal.label
      buttons.red.onPress = refusal.run
    }
    window.open()
  }

  /**
   * Replaces any other question, because this one is more important. Only the sign-in on another device stays: other
   * answers would load the page again, sign in here and throw the player out there.
   */
  private announce(notice: Notice, ask: () => void) {
    if (this.notice === notice || this.isOtherDevice) return
    this.notice = notice
    ask()
  }

  showPopupRequireLogin(text: string) {
    this.announce('login', () => this.ask(text, 'Đồng ý', () => this.tryClicked()))
  }

  showPopupOtherDevice(text: string, gameId: string) {
    this.gameId = gameId
    this.announce('device', () => this.ask(text, 'Đồng ý', () => void this.quitRoomClicked()))
  }

  get isOtherDevice() {
    return this.notice === 'device'
  }

  showPopupLostConnection() {
    const refusal = { label: 'Huỷ', run: () => this.closePopup() }
    this.announce('connection', () =>
      this.ask('Bạn vừa mất kết nối vui lòng thử lại', 'Thử lại', () => this.tryClicked(), refusal),
    )
  }

  showPopupBrowserMobile() {
    this.showPopup(
      'Tải App để trải nghiệm game tốt hơn',
      'Tải sau',
      'Tải ngay',
      () => this.closePopup(),
      () => device.openUrl(Config.download()),
    )
  }

  showPopupRequireEnableLocation() {
    const text = 'Để tiếp tục chơi game bạn cần cấp quyền thu thập thông tin vị trí.'
    const refusal = { label: 'Bỏ qua', run: () => this.closePopup() }
    this.announce('location', () => this.ask(text, 'Cài đặt', () => this.openSettingsClicked(), refusal))
  }

  isShowPopupRequireEnableLocation() {
    return this.notice === 'location'
  }

  closePopupRequireEnableLocation() {
    if (this.notice === 'location') this.closePopup()
  }

  // One-time code

  showPopupOTP(text: string, button: string, onConfirm: OrderHandler) {
    const { window, content, confirm, field } = this.otp.value
    if (window.isOpen) return
    field.fixChannel(onlyCodeChannel())
    content.text = text
    confirm.text = button
    confirm.onPress = () => onConfirm(confirm)
    window.open()
  }

  getOTPPopup() {
    return this.otp.value.field.code
  }

  private getOTPClicked() {
    askForCode(this.otp.value.field)
  }

  // Other popups

  showMiniMessage(text: string) {
    const { message, node, animation } = this.mini.value
    message.text = text
    announce(text)
    node.active = true
    animation.play('openMessageFade')
  }

  isShowPopup() {
    const { otp, question, busy, toast } = this
    const nodes = [otp.created?.window.node, question.created?.window.node, busy.created?.node, toast.created?.node]
    return nodes.some(node => node?.active)
  }

  closePopup() {
    const { otp, toast, mini, question } = this
    otp.created?.field.reset()
    for (const node of [otp.created?.window.node, toast.created?.node, mini.created?.node])
      if (node) node.active = false
    this.setBusy(false)
    question.created?.window.close()
    this.notice = null
  }

  private hideQuestion() {
    this.question.value.window.node.active = false
  }

  /** Reloads the page. A native app has no page, so it opens the lobby again. */
  private tryClicked() {
    if (!device.isNative) return device.page.reload()
    cleanUpSession()
    Scenes.run('lobby')
  }

  private openSettingsClicked() {
    LocationController.openSettings()
    this.closePopup()
  }

  /** The player has signed in on another device. This session ends, and the game closes. */
  private async quitRoomClicked() {
    // The player has pressed twice, and the popup is closing already.
    if (!this.question.value.window.isOpen) return
    const leaving = LogoutCommand.execute()
    LobbyController.destroyDynamicView(this.gameId)
    this.closePopup()
    // The popup is gone, but until the portal has answered, nothing may connect with this session. So the player waits,
    // too: a game that he opens now would stay without a connection.
    this.notice = 'device'
    const answer = await PopupController.busyWhile(leaving)
    this.notice = null
    if (answer.ok) cleanUpSession()
    else PopupController.showMessageError(answer.message, answer.code)
  }
}
