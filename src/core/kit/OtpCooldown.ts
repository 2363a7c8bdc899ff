import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import type { Button } from '#engine/widgets/button'

export interface OtpCooldownProps {
  /** Every button that asks for a code: all show the same wait. */
  buttons: readonly Button[]
  /** Where the seconds left are kept while the form is closed. */
  key?: string
  idle?: string
}

/** Seconds between two codes. */
const wait = 120

const secondsIn = (key: string) => Math.max(Number.parseInt(Tool.getItem(key) ?? '', 10) || 0, 0)

/** The wait between two one-time codes, shown on the buttons that ask for them. */
export class OtpCooldown extends Component {
  private readyAt = 0
  private shown = -1

  constructor(private readonly props: OtpCooldownProps) {
    super()
  }

  private get secondsLeft() {
    return Math.max((this.readyAt - now()) / 1000, 0)
  }

  get left() {
    return Math.ceil(this.secondsLeft)
  }

  begin() {
    this.waitFor(wait)
  }

  /** Offers a code at once. */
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
      button.text = left === 0 ? (this.props.idle ?? 'LẤY OTP') : String(left)
    }
  }
}
