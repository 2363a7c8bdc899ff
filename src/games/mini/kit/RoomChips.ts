/*
 * Lays out a centred row of chip buttons, one for each stake, and marks one of them. A press only
 * reports a room number through `choose`; the mark moves when the owner sets `chosen`, which
 * `SpinControls` does from the game's state. So a room change that the game does not allow leaves
 * the mark where it was.
 */
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { type IconButton, iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { chipFrame } from '#games/kit/ChipFace'

export interface RoomChipsProps extends Pick<NodeProps, 'pin' | 'x' | 'y'> {
  /** The stake of each room, beginning with room 1. */
  stakes: readonly number[]
  size: number
  gap: number
  choose: (room: number) => void
}

const chosenScale = 1.16

/** Chips with which the player chooses a room by its stake. The chosen one is larger and has a glow. */
export class RoomChips extends Component {
  private readonly chips: readonly IconButton[]
  private readonly glow

  constructor({ stakes, size, gap, choose, ...place }: RoomChipsProps) {
    super()
    // No gap follows the last chip: three chips of 78 with gaps of 16 take 266, so their centres
    // are at -94, 0 and 94.
    const width = stakes.length * (size + gap) - gap
    this.chips = stakes.map((stake, i) =>
      iconButton({
        icon: chipFrame(stake),
        iconSize: size,
        width: size,
        caption: `Phòng ${Tool.formatMoneyToKMB(stake)}`,
        x: i * (size + gap) + (size - width) / 2,
        press: () => choose(i + 1),
      }),
    )
    for (const chip of this.chips) chip.sound = 'chip'
    this.glow = picture('glow', { width: 2 * size, height: 2 * size, y: 6, tint: colour.gold500, opacity: 190 })
    new Node({ ...place, width, height: size, children: [this.glow, ...this.chips] }).attach(this)
    this.chosen = 1
  }

  set chosen(room: number) {
    for (const [i, { node }] of this.chips.entries()) {
      const isChosen = i === room - 1
      const look = isChosen ? { scale: chosenScale, y: 6 } : { scale: 1, y: 0 }
      if (isChosen) this.glow.node.x = node.x
      // `SpinControls` sets the room at every change of the game. A chip at its final size is left
      // alone; one still on its way gets a new tween from its present size.
      if (node.scale === look.scale) continue
      stopTweens(node)
      if (this.activeInTree) tween(node).to(look, 0.15, backOut)
      else Object.assign(node, look)
    }
  }
}
