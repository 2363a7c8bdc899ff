/*
 * Lets the player choose the multiplier of a spin and shows a stop button during automatic spins.
 * The owner passes the state of the hunt to `show` and hears of a choice through `onChange`. A
 * press on a stop just marks it; the confirm button reports the marked multiplier, and the close
 * button reports 1. Closing takes time, and its timer decides which presses still count and when
 * the open button returns.
 */
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { everywhere, Node, type NodeProps } from '#engine/node'
import type { Timer } from '#engine/timers'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { closeButton, iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { HuntState } from '../HuntGame'
import { getArrayBoost, type Multi } from '../wheel'

const bar = { width: 470, height: 104 }
const stopGap = 118
/**
 * The stops are at -164, -46 and 72, and the confirm button follows at 190.
 */
const firstStop = -164

/** One of the three multipliers on the bar. */
class Stop extends Pressable {
  private readonly face = picture('treasure-stop', { width: 62, height: 62 })
  private readonly name = text('', 'button', { size: 26 })

  constructor(x: number) {
    super()
    // The box has the size of the chosen face, so the face can grow from 62 to 76 inside it.
    new Node({ x, width: 76, height: 76, children: [this.face, this.name] }).attach(this)
    this.listen('')
  }

  show(multi: Multi, chosen: boolean) {
    this.name.text = `X${multi}`
    this.name.colour = chosen ? colour.onGold : '#ffffff'
    this.name.hasShadow = !chosen
    this.caption = `Nhân ${multi}`
    const size = chosen ? 76 : 62
    this.face.frame = chosen ? 'treasure-stop-chosen' : 'treasure-stop'
    this.face.node.resize(size, size)
  }
}

/** Here the player chooses how many carrots a spin costs. A button opens a bar with three multipliers. */
export class BoostView extends Component {
  onChange: (multi: Multi) => void = () => {}
  onStop: () => void = () => {}
  private readonly open = button({ kind: 'night', text: 'NHANH', width: 200, press: () => this.openMenuBoostClicked() })
  private readonly stop = button({ kind: 'red', text: 'DỪNG', width: 200, active: false, press: () => this.onStop() })
  private readonly stops = [0, 1, 2].map(i => new Stop(firstStop + i * stopGap))
  private readonly menu: Node
  private readonly animation = new Animation()
  /**
   * Filled again at each opening. A change in the number of carrots does not alter a bar that is
   * already open.
   */
  private boosts: readonly Multi[] = [5, 10, 20]
  /**
   * A position on the bar, not a multiplier. It is kept between openings: position 1 means X3 with
   * 40 carrots and X20 with 600.
   */
  private indexBoost = 0
  private carrots: number | null = null
  private closing: Timer | null = null

  constructor(props: NodeProps = {}) {
    super()
    const confirm = iconButton({
      face: 'mark-success',
      width: 72,
      caption: 'Chọn hệ số',
      x: firstStop + 3 * stopGap,
      press: () => this.boostClicked(),
    })
    const close = closeButton({
      width: 52,
      x: bar.width / 2 - 4,
      y: bar.height / 2 - 4,
      caption: 'Bỏ hệ số',
      press: () => this.closeMenuBoostClicked(),
    })
    const line = picture('pill-30', { width: 2 * stopGap, height: 14, x: firstStop + stopGap })
    this.menu = new Node({
      ...bar,
      active: false,
      children: [picture('bar', { pin: everywhere }), line, ...this.stops, confirm, close],
    })
    this.menu.attach(this.animation)
    new Node({ ...props, ...bar, children: [this.open, this.stop, this.menu] }).attach(this)
    this.stops.forEach((stop, i) => {
      stop.onPress = () => this.choose(i)
    })
  }

  show({ carrots, isAutoSpin, multi, phase }: HuntState) {
    const canChoose = phase === 'idle' && !isAutoSpin
    this.carrots = carrots
    this.open.text = multi === 1 ? 'NHANH' : `X${multi}`
    this.open.interactable = canChoose
    // During automatic spins the button only stops them.
    this.stop.node.active = isAutoSpin
    // While the bar is visible the open button stays hidden. The timer in `hide` brings it back.
    this.open.node.active = !isAutoSpin && !this.menu.active
    // The multiplier of a spin that is running cannot change any more.
    if (!canChoose) this.hide()
  }

  private openMenuBoostClicked() {
    // Otherwise the timer of an earlier closing would hide the bar that opens now.
    this.closing?.cancel()
    this.boosts = getArrayBoost(this.carrots)
    this.choose(this.indexBoost)
    this.menu.active = true
    this.open.node.active = false
    this.animation.play('openPopup')
  }

  private choose(index: number) {
    this.indexBoost = index
    this.stops.forEach((stop, i) => {
      stop.show(this.boosts[i]!, i === index)
    })
  }

  private boostClicked() {
    this.choice(this.boosts[this.indexBoost]!)
  }

  private closeMenuBoostClicked() {
    this.choice(1)
  }

  private choice(multi: Multi) {
    // This check must come before `hide`, which starts the timer itself. A second press during the
    // closing animation is ignored, so one opening reports one choice.
    if (this.closing?.pending) return
    this.hide()
    this.onChange(multi)
  }

  private hide() {
    // `show` may call this on every update: a hidden bar stays as it is, and a closing one does
    // not start its animation again.
    if (!this.menu.active || this.closing?.pending) return
    this.animation.play('closePopup')
    this.closing = this.after(closingTime, () => {
      this.menu.active = false
      // Read when the timer ends, because automatic spins may have started during the animation.
      this.open.node.active = !this.stop.node.active
    })
  }
}
