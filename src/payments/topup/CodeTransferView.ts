import { submit } from '#core/kit/form'
import type { Answer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import type { Label } from '#engine/widgets/label'
import type { CodeOrder } from './commands'
import type { depositButtons } from './depositPage'

/** A new code is given once the running one has no more than this left, in seconds. */
const renewable = 300

export const codeLine = { caption: 'Nội dung chuyển khoản', copied: 'Bạn đã copy nội dung chuyển!', main: true }

/** A transfer that is known by a code, which lives for some minutes: by the clock, so that a hidden tab puts nothing off. */
export abstract class CodeTransferView<Order extends CodeOrder> extends Component {
  private endsAt = 0
  private shown = -1

  protected abstract readonly buttons: ReturnType<typeof depositButtons>
  protected abstract readonly time: Label
  protected abstract order(): Promise<Answer<Order>>
  /** Writes the order onto the slip. */
  protected abstract write(order: Order): void
  /** Shows the slip, or what stands in its place while there is no code. */
  protected abstract showOrder(hasCode: boolean): void

  protected override onLoad() {
    this.buttons.send.onPress = () => void this.createCode()
    this.buttons.again.onPress = () => this.refeshClicked()
  }

  protected get hasCode() {
    return this.secondsLeft > 0
  }

  private get secondsLeft() {
    return Math.max(Math.ceil((this.endsAt - now()) / 1000), 0)
  }

  protected override update() {
    const left = this.secondsLeft
    if (left === this.shown) return
    this.shown = left
    this.time.text = Tool.convertSecondToTime(left)
    if (left === 0) this.showOrder(false)
  }

  private refeshClicked() {
    if (this.secondsLeft > renewable) PopupController.showMessage('Bạn chỉ có thể tạo mã mới sau 5 phút')
    else void this.createCode()
  }

  private async createCode() {
    const answer = await submit({ checks: [], send: () => this.order() })
    if (!answer || !this.alive) return
    this.endsAt = now() + answer.data.timeOut * 1000
    this.write(answer.data)
    this.showOrder(true)
  }
}
