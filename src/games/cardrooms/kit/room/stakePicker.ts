import { NameBoard } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { column, grid, row, stack } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { type Button, button } from '#engine/widgets/button'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { chipFrame } from '#games/kit/ChipFace'

const tile = { width: 300, height: 222 }
/** It stands below the lobby's top bar, which has the back button. */
const lineY = 232

export interface StakePickerProps {
  title: string
  stakes: readonly number[]
  pick(stake: number): void
  /** At the right edge, below those of the top bar. */
  tools: readonly Child[]
}

/** The first screen of a card room: one button for each stake. */
export function stakePicker({ pick, stakes, title, tools }: StakePickerProps) {
  const buttons: Button[] = []
  const tiles = stakes.map(stake => {
    const amount = Tool.formatNumber(stake)
    const enter = button({
      kind: 'jade',
      height: 62,
      width: 220,
      text: 'VÀO BÀN',
      caption: `Cược ${amount}`,
      press: () => pick(stake),
    })
    buttons.push(enter)
    return column({ ...tile, justify: 'center', gap: 18 }, [
      picture('panel', { pin: everywhere }),
      row({ gap: 12 }, [
        picture(chipFrame(stake), { width: 72, height: 72 }),
        numberLabel({ text: amount, size: 42, maxWidth: 176 }),
      ]),
      enter,
    ])
  })
  const node = stack({ pin: everywhere }, [
    new NameBoard(title, { y: lineY }),
    row({ gap: 12, pin: { right: 22, top: 125 } }, tools),
    grid({ columns: 4, gap: 18, y: -72 }, tiles),
  ])
  return { node, buttons }
}
