import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { type Ease, linear } from '#engine/ease'

/** Anything that shows a text: a label or a number label. */
export interface TextTarget {
  text: string
  /** Only number labels have this property. */
  counting?: boolean
}

/** Writes a number. `counting` is true while it still changes. */
export function writeNumber(label: TextTarget, text: string, counting: boolean) {
  if (label.counting !== undefined) label.counting = counting
  label.text = text
}

export interface LabelIncrementProps {
  /** Written after every number. */
  surfix?: string
  /** Counts take 3 seconds if this is 2.4 or more, else 1 second. */
  duration?: number
  ease?: Ease
}

const slow = { from: 2.4, seconds: 3 }
const usual = 1

/** Counts a label from one number to another. */
export class LabelIncrement extends Component {
  private readonly surfix: string
  private readonly rootDuration: number
  private readonly ease: Ease
  private fromValue = 0
  private toValue = 0
  private duration = usual
  private delta = 0
  private canRun = false

  constructor(
    private readonly label: TextTarget,
    { surfix = '', duration = 1.5, ease = linear }: LabelIncrementProps = {},
  ) {
    super()
    this.surfix = surfix
    this.ease = ease
    this.rootDuration = duration >= slow.from ? slow.seconds : usual
  }

  /** Counts from the last target to a new one. */
  tweenValueto(target: number, duration?: number) {
    this.tweenValue(this.toValue, target, duration)
  }

  tweenValue(start: number, target: number, duration?: number) {
    this.tweenValueWithTime(start, target, duration || this.rootDuration)
  }

  /** Some servers write an amount as text, and some leave it out: then the label stays as it is. */
  tweenValueWithTime(start: number, target: number, duration: number) {
    const end = Tool.amountOf(target)
    if (end === null) return
    this.duration = duration
    this.fromValue = Tool.amountOf(start) ?? end
    this.toValue = end
    this.delta = 0
    this.canRun = this.fromValue !== end
    if (!this.canRun) this.show(end)
  }

  /** Seconds until the count ends. */
  get left() {
    return this.canRun ? this.duration - this.delta : 0
  }

  /** Makes a count that has just begun take at least this many seconds. */
  setMinimumTime(seconds: number) {
    this.duration = Math.max(this.duration, seconds)
  }

  /** Jumps to the end of the count. */
  finish() {
    if (this.canRun) this.setValue(this.toValue)
  }

  setValue(value: number) {
    this.tweenValueWithTime(value, value, 0)
  }

  /** Shows a text in place of the number. The next count still starts from the last number. */
  setValueText(text: string) {
    this.canRun = false
    writeNumber(this.label, text, false)
  }

  formatNumber(value: number) {
    return Tool.formatNumber(value)
  }

  protected override update(seconds: number) {
    if (!this.canRun) return
    this.delta += seconds
    if (this.delta > this.duration) {
      this.canRun = false
      this.show(this.toValue)
      return
    }
    const share = this.ease(this.delta / this.duration)
    this.show(Math.round(this.fromValue + share * (this.toValue - this.fromValue)))
  }

  private show(value: number) {
    writeNumber(this.label, this.formatNumber(value) + this.surfix, this.canRun)
  }
}
