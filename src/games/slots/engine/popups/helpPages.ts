import { helpPage } from '#core/kit/play/pagedHelpLayout'
import { column, row } from '#engine/layout'
import { type Child, everywhere, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { linesGrid } from '#games/kit/lines/linesGrid'
import { lineShapes, type PayTable } from '../lines/payTable'
import { cell, type SlotPictures } from '../pictures'

/** The picture of a symbol. With a scale of 1 it is as large as on the reels. */
const symbol = (pictures: SlotPictures, id: number, scale: number) =>
  new Node({
    width: cell.width * scale,
    height: cell.height * scale,
    children: [new Node({ scale, children: [picture(pictures.symbol(id))] })],
  })

const page = (title: string, content: Child) =>
  new Node({
    ...helpPage,
    children: [label({ text: title, style: 'heading', size: 32, pin: { top: 4 } }), content],
  })

export interface Explained {
  symbol: number
  name: string
  text: string
}

/** The size of a row, and the space at its sides. */
const width = 990
const side = 20
/** The height that the rows of a page share. */
const height = 478
const gap = 10
const rowHeight = (count: number, highest: number) => Math.min((height + gap) / count - gap, highest)

/** A page that explains the special symbols. */
export function specialsPage(title: string, pictures: SlotPictures, specials: readonly Explained[]) {
  const height = rowHeight(specials.length, 150)
  const scale = (height - 14) / cell.height
  const wrap = width - 2 * side - 24 - scale * cell.width
  const explained = specials.map(special =>
    row({ gap: 24, width, height, padding: [0, side] }, [
      picture('row-light', { pin: everywhere }),
      symbol(pictures, special.symbol, scale),
      column({ gap: 4, align: 'start' }, [
        text(special.name, 'strong', { size: 24, colour: colour.gold300 }),
        text(special.text, 'body', { size: 24, wrap, align: 'left', lineHeight: 32 }),
      ]),
    ]),
  )
  return page(title, column({ gap, y: -18 }, explained))
}

/** With few symbols the entries are wide, and the prizes stand beside the symbol. */
const entries = {
  narrow: { width: 230, symbol: 0.62, size: 28, line: 32, count: 20 },
  wide: { width: 318, symbol: 0.8, size: 36, line: 48, count: 26 },
} as const
type Width = keyof typeof entries

/** Shows a symbol and what the player wins with several of them, such as "x400" for 5. */
export function symbolEntry(
  pictures: SlotPictures,
  id: number,
  brings: readonly (readonly [string, Child])[],
  width: Width = 'narrow',
) {
  const look = entries[width]
  const lines = brings.map(([count, what]) =>
    row({ gap: 14, height: look.line }, [text(count, 'caption', { size: look.count, width: 18 }), what]),
  )
  const place = width === 'wide' ? row : column
  return place({ gap: width === 'wide' ? 18 : 4, width: look.width, height: 208, justify: 'center' }, [
    picture('row-light', { pin: everywhere }),
    symbol(pictures, id, look.symbol),
    column({ gap: 4, align: 'start' }, lines),
  ])
}

export const words = (what: string, size = 26) => label({ text: what, style: 'amount', size })

/** A page with the prizes for equal symbols on a line. `others` are more entries for the same page. */
export function payTablePage(
  title: string,
  pictures: SlotPictures,
  { lines, jackpot }: PayTable,
  others: readonly Child[] = [],
) {
  const width = Object.keys(lines).length + others.length > 6 ? 'narrow' : 'wide'
  const { size } = entries[width]
  const prizes = Object.entries(lines).map(([id, pays]) =>
    symbolEntry(
      pictures,
      Number(id),
      [5, 4, 3].map(count => [
        `${count}`,
        Number(id) === jackpot && count === 5
          ? words('NỔ HŨ', size - 2)
          : numberLabel({ text: `x${pays[count - 3]!}`, size }),
      ]),
      width,
    ),
  )
  const hint = text('Nhân với mức cược của một dòng. Tính từ cuộn đầu tiên bên trái.', 'caption', {
    pin: { bottom: 28 },
  })
  const all = [...prizes, ...others]
  const half = Math.ceil(all.length / 2)
  // Each row is centred, so an odd number of entries leaves no gap.
  const rows = [all.slice(0, half), all.slice(half)].map(entries => row({ gap: 12 }, entries))
  return new Node({ children: [page(title, column({ gap: 12, y: -2 }, rows)), hint], ...helpPage })
}

/** A page with the pay lines and their numbers. */
export const linesPage = (title: string, count: number) => page(title, linesGrid(lineShapes(count), { y: -12 }))

/** A page with numbered instructions. Each should be one or two sentences. */
export function stepsPage(title: string, steps: readonly string[]) {
  const height = rowHeight(steps.length, 100)
  const numbered = steps.map((step, i) =>
    row({ gap: 20, width, height, padding: [0, side] }, [
      picture('row-light', { pin: everywhere }),
      numberLabel({ text: String(i + 1), size: 38, width: 32 }),
      text(step, 'body', { size: 24, wrap: width - 2 * side - 52, align: 'left', lineHeight: 32 }),
    ]),
  )
  return page(title, column({ gap, y: -18 }, numbered))
}
