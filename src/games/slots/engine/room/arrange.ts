import { Component } from '#engine/component'
import type { Node } from '#engine/node'

type Spot = readonly [x: number, y: number, scale?: number]

/** Where the parts of the game stand, from the middle of the screen. */
const lying = {
  title: [-699, 393],
  jackpot: [-91, 339],
  balance: [507, 343],
  tools: [-643, 33],
  slots: [-127, 35],
  normalWin: [-127, 35],
  bar: [-127, -315],
  aside: [523, 165],
  modes: [523, -12],
  spin: [523, -213],
} satisfies Record<string, Spot>

export type SlotPart = keyof typeof lying

/** On a phone held upright: the reels fill the width, the controls lie below them. */
const upright = (height: number): Record<SlotPart, Spot> => ({
  title: [-680, height / 2 - 20, 1.35],
  jackpot: [0, 700, 1.6],
  balance: [420, height / 2 - 90, 1.35],
  tools: [-560, -680, 1.36],
  slots: [0, 215, 1.46],
  normalWin: [0, 215, 1.46],
  bar: [0, -270, 1.46],
  aside: [480, -520, 1.2],
  modes: [0, -440, 1.4],
  spin: [0, -700, 1.4],
})

const isUpright = (width: number, height: number) => height > 1.25 * width

/** Keeps the parts in their places when the window changes its shape. */
export class Arrange extends Component {
  constructor(private readonly parts: Readonly<Record<SlotPart, Node>>) {
    super()
  }

  protected override onLoad() {
    this.onResize(this.node.width, this.node.height)
  }

  override onResize(width: number, height: number) {
    const spots: Record<SlotPart, Spot> = isUpright(width, height) ? upright(height) : lying
    for (const [name, [x, y, scale = 1]] of Object.entries(spots))
      Object.assign(this.parts[name as SlotPart], { x, y, scale })
  }
}
