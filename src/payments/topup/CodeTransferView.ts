import { type Check, submit } from '#core/kit/form'
import type { Answer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import { bonusOf } from './bonus'
import type { codeLayout } from './codeLayout'
import type { BonusPercents, CodeOrder } from './commands'

/** Seconds. A new code is created only when the present one has at most this time left. */
const renewable = 300

/**
 * A transfer with a code in its text. A code is valid for some minutes. The countdown uses the clock, so it is right
 * also after the tab was hidden.
 */
export abstract class CodeTransferView<Order extends CodeOrder> extends Component {
  private endsAt = 0
  private shown = -1

  constructor(
    protected readonly ui: ReturnType<typeof codeLayout>,
    private readonly channel: keyof BonusPercents,
  ) {
    super()
    ui.node.attach(this)
  }

  /** What must be there before a code can be created. */
  protected get checks(): readonly Check[] {
    return []
  }
  protected abstract order(): Promise<Answer<Order>>
  /** Shows the data of the transfer. */
  protected abstract write(order: Order): void

  protected override onLoad() {
    const { bonus, buttons } = this.ui
    buttons.send.onPress = () => void this.createCode()
    buttons.again.onPress = () => this.refeshClicked()
    void this.whileAlive(bonusOf(this.channel)).then(bonus.show)
  }

  protected get hasCode() {
    return this.secondsLeft > 0
  }

  protected showSlip(isShown: boolean) {
    const { idle, slip, buttons } = this.ui
    idle.active = !isShown
    slip.node.active = isShown
    buttons.show(isShown)
  }

  protected override update() {
    const left = this.secondsLeft
    if (left === this.shown) return
    this.shown = left
    this.ui.slip.figure.text = Tool.convertSecondToTime(left)
    if (left === 0) this.showSlip(false)
  }

  private get secondsLeft() {
    return Math.max(Math.ceil((this.endsAt - now()) / 1000), 0)
  }

  private refeshClicked() {
    if (this.secondsLeft > renewable) PopupController.showMessageError('Bạn chỉ có thể tạo mã mới sau 5 phút')
    else void this.createCode()
  }

  private async createCode() {
    const answer = await submit({ checks: this.checks, send: () => this.order() })
    if (!answer || !this.alive) return
    this.endsAt = now() + answer.data.timeOut * 1000
    this.write(answer.data)
    this.showSlip(true)
  }
}
