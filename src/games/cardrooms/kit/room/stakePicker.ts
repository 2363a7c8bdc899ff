import { NameBoard } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import type { FrameName } from '#engine/frames'
import { column, grid, row, stack } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { chipFrame } from '#games/kit/ChipFace'

/** Each stake with two colours for its tile: the ground, and the light behind the chip. */
const stakes = [
  [1000, '#3b43a2', '#6f80ff'],
  [5000, '#2f55a6', '#38c0ff'],
  [10_000, '#2c5f8e', '#2fd69a'],
  [50_000, '#62407c', '#ff8a3c'],
  [100_000, '#61347f', '#ff4f66'],
  [500_000, '#4f3aa6', '#b85cff'],
  [1_000_000, '#5d4a78', '#ffc23c'],
  [5_000_000, '#5056a0', '#dfe3ff'],
] as const

const size = { width: 300, height: 244 }
/** It stands below the lobby's top bar, which has the back button. */
const boardY = 232

/** A chip and its amount. The whole tile can be pressed. */
class StakeTile extends Pressable {
  constructor([stake, ground, light]: (typeof stakes)[number], press: () => void) {
    super()
    const amount = Tool.formatNumber(stake)
    stack(size, [
      picture('stake-ground', { pin: everywhere, tint: ground }),
      picture('stake-edge', { pin: everywhere }),
      picture('glow', { width: 290, height: 290, y: 26, tint: light, opacity: 105 }),
      column({ gap: 8, y: -3 }, [
        picture(chipFrame(stake), { width: 112, height: 112 }),
        numberLabel({ text: amount, size: 46, maxWidth: size.width - 36 }),
      ]),
    ]).attach(this)
    this.onPress = press
    this.listen(`Cược ${amount}`)
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.96 : 1
  }
}

export interface StakePickerProps {
  title: string
  /** The game's own picture. */
  emblem: FrameName
  pick(stake: number): void
  /** At the right edge, below those of the top bar. */
  tools: readonly Child[]
}

/** The first screen of a card room: one tile for each stake. */
export function stakePicker({ emblem, pick, title, tools }: StakePickerProps) {
  const board = new NameBoard(title, { y: boardY })
  const tiles = stakes.map(stake => new StakeTile(stake, () => pick(stake[0])))
  return stack({ pin: everywhere }, [
    board,
    picture(emblem, { x: -board.node.width / 2 - 78, y: boardY - 6 }),
    row({ gap: 12, pin: { right: 22, top: 125 } }, tools),
    grid({ columns: 4, gap: 18, y: -108 }, tiles),
  ])
}
