/*
 * Shows how many spins are left, starts a spin and keeps the count, the rings and the result sign
 * in step. A press goes to spinClicked, which checks the loaded info and opens the captcha; the
 * captcha's result returns to onSpun, which turns the wheel and shows the prize when it stops. The
 * shared state is info: getInfo fills it, spinClicked decides by it and onSpun counts it down.
 */
import { DDNA } from '#core/analytics'
import { LobbyController } from '#core/controllers/LobbyController'
import { popupWindow } from '#core/kit/PopupWindow'
import { ResultCover } from '#core/kit/play/ResultCover'
import { PopupController } from '#core/popups/PopupController'
import { VQMMGetInfoCommand, type WheelInfo } from '#core/session/VQMMGetInfoCommand'
import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { type SpinResult, VQMMSpinError } from './commands'
import { helpPopup, historyPopup, topPopup, VQMMPopupController } from './popups'
import { worthOf } from './spin'
import { VQMMCaptchaView } from './VQMMCaptchaView'
import { VQMMWheel } from './VQMMWheel'
import { WinSign } from './WinSign'

const notVerified = -203

/** The lucky wheel. The server decides how many spins a player has and what he wins. */
export class VQMMView extends Component {
  private readonly wheel = new VQMMWheel({ x: -466 })
  private readonly lbRemaining = numberLabel({ size: 128, y: 92 })
  private readonly remaining = stack({}, [
    text('Bạn còn', 'strong', { size: 26, y: 184 }),
    this.lbRemaining,
    text('lượt quay', 'heading', { size: 34, y: 14 }),
  ])
  /**
   * Takes the place of the remaining spins while a result is shown, so both must stay in the same
   * stack.
   */
  private readonly win = new WinSign(this.remaining, 92)
  private readonly btnSpin = button({ text: 'QUAY', height: 84, width: 280, y: -80 })
  private readonly resultCover = new ResultCover()
  private readonly popups = stack({ pin: everywhere, z: 20 }, [])
  /**
   * Null until the first answer, and again after a failed one. The label then shows '...', and the
   * next press sends the request again.
   */
  private info: WheelInfo | null = null

  constructor() {
    super()
    const { wheel, btnSpin, popups } = this
    const tools = [
      iconButton({
        face: 'icon-button',
        icon: 'icon-trophy',
        caption: 'Top thắng lớn',
        press: VQMMPopupController.createTopView,
      }),
      iconButton({
        face: 'icon-button',
        icon: 'icon-scroll',
        caption: 'Lịch sử quay',
        press: VQMMPopupController.createHistoryView,
      }),
      iconButton({
        face: 'icon-button',
        icon: 'icon-open-book',
        caption: 'Hướng dẫn',
        press: VQMMPopupController.createHelpView,
      }),
    ]
    const right = stack({ x: 156 }, [this.remaining, this.win, btnSpin, row({ gap: 16, y: -194 }, tools)])
    const window = popupWindow({
      title: 'VÒNG QUAY MAY MẮN',
      size: [880, 560],
      x: 171,
      titleX: 115,
      content: stack({}, [picture('luckywheel-stage', { width: 836, height: 516 }), right, wheel]),
    })
    window.onClosed = LobbyController.destroyVQMMView
    window.node.add(popups)
    window.node.attach(this)
  }

  protected override onLoad() {
    this.btnSpin.onPress = () => void this.spinClicked()
    // The captcha is built with a callback to this view, which is how a spin's result gets from
    // the popup to the wheel.
    VQMMPopupController.setPopupView(this.popups, {
      captcha: () => new VQMMCaptchaView(result => this.onSpun(result)),
      history: historyPopup,
      top: topPopup,
      help: helpPopup,
    })
  }

  protected override onEnable() {
    void this.getInfo()
  }

  protected override onDestroy() {
    // Also runs when the view is destroyed between cover() and reveal().
    this.resultCover.forget()
  }

  /**
   * With isBusy the request also counts as busy in PopupController. A press on the spin button
   * asks for that, while loading on enable and after a failed spin does not.
   */
  private async getInfo(isBusy = false) {
    const request = VQMMGetInfoCommand.execute()
    const answer = await this.whileAlive(isBusy ? PopupController.busyWhile(request) : request)
    this.info = answer.ok ? answer.data : null
    this.showRemaining()
    return answer
  }

  private showRemaining() {
    this.lbRemaining.text = this.info ? String(this.info.Quantity) : '...'
  }

  private async spinClicked() {
    // If this request failed when the window opened, it is sent again now.
    const answer = this.info ? null : await this.getInfo(true)
    // A null answer means that info was already there and no request was needed.
    if (answer && !answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    const { Quantity = 0, Response = 0, Message } = this.info ?? {}
    // The server's own text goes first. A Response of -203 with an empty Message falls through to
    // the next line, which has a fixed text for it.
    if (Response < 0 && Message) return PopupController.showMessageError(Message)
    if (Response === notVerified) return PopupController.showMessageError(VQMMSpinError.ERROR_203)
    if (Quantity > 0) return VQMMPopupController.show('captcha')
    PopupController.showMessageError('Bạn không có lượt quay. Vui lòng quay lại sau')
  }

  /** Null means that the spin was refused or got no answer. Then the server is asked how many spins are left. */
  private onSpun(result: SpinResult | null) {
    if (!result) return void this.getInfo()
    // Counted down here without another request: with 3 spins left, the label shows 2 as soon as
    // the wheel starts. The next press relies on this number too.
    if (this.info) this.info.Quantity--
    this.showRemaining()
    // Disabled until the wheel has stopped, so a second spin cannot be started from this button
    // while the rings turn.
    this.btnSpin.interactable = false
    // An earlier result may still be showing. Hiding it brings back the count that was just
    // updated.
    this.win.hide()
    this.resultCover.cover()
    const worth = worthOf(result)
    if (worth > 0) DDNA.spinVQMM(worth)
    this.wheel.spin(result, () => {
      this.btnSpin.interactable = true
      this.resultCover.reveal()
      this.win.show(result)
    })
  }
}
