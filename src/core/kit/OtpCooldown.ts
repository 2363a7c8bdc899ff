import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import type { Button } from '#engine/widgets/button'

export interface CooldownProps {
  /** All show the same wait. */
  buttons: readonly Button[]
  seconds: number
  /** Where the seconds left are kept while the form is closed. */
  key?: string
  /** What the buttons say when they can be pressed. */
  idle: string
}

const secondsIn = (key: string) => Math.max(Number.parseInt(Tool.getItem(key) ?? '', 10) || 0, 0)

/** The wait between two presses, shown on the buttons themselves. */
export class Cooldown extends Component {
  private readyAt = 0
  private shown = -1

  constructor(private readonly props: CooldownProps) {
    super()
  }

  private get secondsLeft() {
    return Math.max((this.readyAt - now()) / 1000, 0)
  }

  get left() {
    return Math.ceil(this.secondsLeft)
  }

  begin() {
    this.waitFor(this.props.seconds)
  }

  /** Offers the buttons at once. */
  clear() {
    this.waitFor(0)
  }

  protected override onEnable() {
    if (this.props.key) this.waitFor(secondsIn(this.props.key))
    else this.show()
  }

  protected override onDisable() {
    if (this.props.key) Tool.setItem(this.props.key, Math.round(this.secondsLeft))
  }

  protected override update() {
    if (this.shown > 0) this.show()
  }

  private waitFor(seconds: number) {
    this.readyAt = now() + seconds * 1000
    this.shown = -1
    this.show()
  }

  private show() {
    const { left } = this
    if (left === this.shown) return
    this.shown = left
    for (const button of this.props.buttons) {
      button.interactable = left === 0
      button.text = left === 0 ? this.props.idle : String(left)
    }
  }
}

/** The wait between two one-time codes, on the buttons that ask for them. */
export class OtpCooldown extends Cooldown {
  constructor(props: Pick<CooldownProps, 'buttons' | 'key'> & { idle?: string }) {
    super({ ...props, seconds: 120, idle: props.idle ?? 'LẤY OTP' })
  }
}

/** Keeps the button of an order from being pressed twice in a row. */
export const orderLock = (button: Button) => new Cooldown({ buttons: [button], seconds: 3, idle: button.text })
