/*
 * Draws a row of chip buttons that works as a window onto the longer chip list in the table's
 * rules. The table holds the chosen value, while the bar keeps only the index of the first visible
 * chip. Taps and arrows both end in one selection path, which tells the table, moves the window if
 * needed and redraws the same buttons with new faces. Other code can ask where a chip lies, so
 * that a throw starts there.
 */
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut, cubicOut } from '#engine/ease'
import { everywhere, Node, type NodeProps } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { type IconButton, iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { chipFrame } from '#games/kit/ChipFace'
import type { Point } from '#games/kit/ChipLayer'
import type { LiveTable } from './LiveTable'

export interface ChipBarLook {
  /** The number of chips that are visible at a time. Arrows lead to the others. */
  readonly count: number
  /**
   * The distance between the middles of neighbouring chips.
   */
  readonly step: number
  readonly size: number
}

const raised = { scale: 1.18, y: 10 }
/**
 * Room at each end of the row, wider when arrows stand there. Four chips with a step of 80 and
 * arrows give 320 + 2 * 54 = 428.
 */
const end = { arrows: 54, bare: 14 }
const sliding = 0.1

/** The chips that the player can choose. The chosen one is larger, higher and has a glow. */
export class ChipBar extends Component {
  private readonly places: readonly IconButton[]
  private readonly strip: Node
  private readonly glow
  private first = 0

  constructor(
    private readonly table: LiveTable,
    private readonly look: ChipBarLook,
    props: NodeProps = {},
  ) {
    super()
    const { count, step, size } = look
    const hasMore = table.rules.chips.length > count
    const width = count * step + 2 * (hasMore ? end.arrows : end.bare)
    this.places = Array.from({ length: count }, (_, i) =>
      iconButton({
        icon: 'chip-100',
        iconSize: size,
        width: size,
        caption: '',
        x: this.xOf(i),
        press: () => this.choose(i),
      }),
    )
    this.glow = picture('glow', { width: 2.1 * size, height: 2.1 * size, y: 8, tint: colour.gold500, opacity: 190 })
    this.strip = new Node({ children: [this.glow, ...this.places] })
    const arrow = (by: -1 | 1, caption: string) =>
      hasMore &&
      iconButton({
        icon: by < 0 ? 'sign-left' : 'sign-right',
        iconSize: 40,
        caption,
        x: by * (width / 2 - 38),
        press: () => this.step(by),
      })
    new Node({
      ...props,
      width,
      height: 118,
      children: [picture('bar', { pin: everywhere }), this.strip, arrow(-1, 'Chip nhỏ hơn'), arrow(1, 'Chip lớn hơn')],
    }).attach(this)
    // `select` plays the chip sound itself, and only when the choice changes.
    for (const place of this.places) place.sound = null
  }

  protected override onLoad() {
    this.first = this.firstFor(this.chosen)
    this.show()
  }

  /** The place from which a chip of this value is thrown. For one that is not visible, that is the nearest end. */
  placeOf(value: number): Point {
    // A value missing from the list has index -1, which ends up at the left end.
    const place = Math.min(Math.max(this.chips.indexOf(value) - this.first, 0), this.look.count - 1)
    return { x: this.node.x + this.xOf(place), y: this.node.y }
  }

  private get chips() {
    return this.table.rules.chips
  }

  private get chosen() {
    return this.chips.indexOf(this.table.state.chip)
  }

  private xOf(place: number) {
    return (place + 0.5 - this.look.count / 2) * this.look.step
  }

  /** The first visible chip, so that the chosen one is visible too. */
  private firstFor(chip: number) {
    const { count } = this.look
    // Moves the window no further than needed. With 8 chips, 4 visible and `first` 0, chip 5 gives
    // 2; going back to chip 1 then gives 1. The last limit keeps the window from running past the
    // end of the list.
    return Math.min(Math.max(this.first, chip - count + 1), chip, Math.max(this.chips.length - count, 0))
  }

  private choose(place: number) {
    this.select(this.first + place)
  }

  private step(by: -1 | 1) {
    // At either end the index stays the same, so `select` returns early.
    this.select(Math.min(Math.max(this.chosen + by, 0), this.chips.length - 1))
  }

  private select(chip: number) {
    if (chip === this.chosen) return
    // Must come before `show`, which reads the chosen chip back from the table.
    this.table.chooseChip(this.chips[chip]!)
    AudioController.playSound(AudioTypes.CHIP_SELECT)
    const slid = this.firstFor(chip) - this.first
    this.first += slid
    this.show()
    if (slid === 0) return
    // The faces have already changed, so the strip starts one step aside, where the chips were
    // before, and glides back to 0.
    this.strip.x = Math.sign(slid) * this.look.step
    tween(this.strip).to({ x: 0 }, sliding, cubicOut)
  }

  private show() {
    for (const [i, place] of this.places.entries()) {
      const value = this.chips[this.first + i]!
      const isChosen = this.first + i === this.chosen
      place.frame = chipFrame(value)
      place.caption = `Chip ${Tool.formatMoneyToKMB(value)}`
      tween(place.node).to({ scale: isChosen ? raised.scale : 1, y: isChosen ? raised.y : 0 }, 0.15, backOut)
      if (isChosen) this.glow.node.x = this.xOf(i)
    }
  }
}
