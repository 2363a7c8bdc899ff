import { questionLayout } from '#core/popups/layout'
import { Component } from '#engine/component'

interface Alert {
  message: string
  button?: string
  onDismissed?: () => void
}

/** Shows a message with a button to close it. Queued messages are shown one after another. */
export class AlertDialog extends Component {
  private readonly ui = questionLayout()
  /** The first one is shown now. */
  private queue: Alert[] = []
  private shown: Alert | null = null

  constructor() {
    super()
    const { window, red, blue } = this.ui
    window.node.attach(this)
    red.node.active = false
    blue.onPress = () => window.close()
    window.onClosed = () => this.dismissed()
  }

  /** A message that is not queued also waits for the queue, unless `atOnce` is true. */
  showMsg(alert: Alert, { queued = false, atOnce = false } = {}) {
    const waits = queued || (this.queue.length > 0 && !atOnce)
    if (waits) this.queue.push(alert)
    if (!waits || this.queue.length === 1) this.show(alert)
  }

  private show(alert: Alert) {
    const { window, content, blue } = this.ui
    this.shown = alert
    content.text = alert.message
    blue.text = alert.button ?? 'Đóng'
    window.open()
  }

  private dismissed() {
    const { shown, ui } = this
    ui.window.node.active = false
    this.shown = null
    if (shown === this.queue[0]) this.queue.shift()
    shown?.onDismissed?.()
    const next = this.queue[0]
    if (next && !this.shown) this.show(next)
  }
}

/** Asks the player a question with two answers. */
export class ConfirmDialog extends Component {
  private readonly ui = questionLayout()
  private answer: (confirmed: boolean) => void = () => {}
  private confirmed = false

  constructor() {
    super()
    const { window, red, blue } = this.ui
    window.node.attach(this)
    red.onPress = () => window.close()
    blue.onPress = () => {
      this.confirmed = true
      window.close()
    }
    window.onClosed = () => {
      window.node.active = false
      this.answer(this.confirmed)
    }
  }

  /** `answer` is called when the dialog is closed. */
  ask(message: string, answer: (confirmed: boolean) => void, confirm = 'Đồng ý', cancel = 'Hủy') {
    const { window, content, red, blue } = this.ui
    this.answer = answer
    this.confirmed = false
    content.text = message
    red.text = cancel
    blue.text = confirm
    window.open()
  }
}
