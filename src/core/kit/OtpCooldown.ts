import { Tool } from '#core/tool'
import type { StorageKey } from '#core/tool/storageKeys'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import type { Button } from '#engine/widgets/button'

export interface CooldownProps {
  /** All of them show the same waiting time. */
  buttons: readonly Button[]
  seconds: number
  /**
   * The key under which the remaining seconds are stored. So the wait continues when the form is closed and opened
   * again.
   */
  key?: StorageKey
}

const secondsIn = (key: StorageKey) => Math.max(Number.parseInt(Tool.getItem(key) ?? '', 10) || 0, 0)

/** A waiting time between two presses. The buttons show the remaining seconds. */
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

  /** Ends the wait: the buttons can be pressed at once. */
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
    for (const button of this.props.buttons) button.wait = left
  }
}

/** The waiting time between two one-time codes. */
export class OtpCooldown extends Cooldown {
  constructor(props: Omit<CooldownProps, 'seconds'>) {
    super({ ...props, seconds: 120 })
  }
}

const locks = new WeakMap<Button, Cooldown>()

/** Keeps the button of a money order from being pressed for 3 seconds, so that no order is sent twice. */
export function lockOrder(button: Button) {
  const lock = locks.get(button) ?? button.node.attach(new Cooldown({ buttons: [button], seconds: 3 }))
  locks.set(button, lock)
  lock.begin()
}
