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

/** A page that explains the special symbols. */
export const specialsPage = (title: string, pictures: SlotPictures, specials: readonly Explained[]) =>
  page(
    title,
    column(
      { gap: 10, y: -18 },
      specials.map(special =>
        row({ gap: 24, width: 960, height: 112, padding: [0, 20] }, [
          picture('row-light', { pin: everywhere }),
          symbol(pictures, special.symbol, 0.66),
          column({ gap: 4, align: 'start' }, [
            text(special.name, 'strong', { colour: colour.gold300 }),
            text(special.text, 'body', { wrap: 760, align: 'left', lineHeight: 30 }),
          ]),
        ]),
      ),
    ),
  )

/** Shows a symbol and what the player wins with several of them, such as "x400" for 5. */
export const symbolEntry = (pictures: SlotPictures, id: number, brings: readonly (readonly [string, Child])[]) =>
  column({ gap: 4, width: 230, height: 208, justify: 'center' }, [
    picture('row-light', { pin: everywhere }),
    symbol(pictures, id, 0.62),
    ...brings.map(([count, what]) => row({ gap: 14, height: 32 }, [text(count, 'caption', { width: 16 }), what])),
  ])

export const words = (what: string) => label({ text: what, style: 'amount', size: 26 })

/** A page with the prizes for equal symbols on a line. `others` are more entries for the same page. */
export function payTablePage(
  title: string,
  pictures: SlotPictures,
  { lines, jackpot }: PayTable,
  others: readonly Child[] = [],
) {
  const entries = Object.entries(lines).map(([id, pays]) =>
    symbolEntry(
      pictures,
      Number(id),
      [5, 4, 3].map(count => [
        `${count}`,
        Number(id) === jackpot && count === 5
          ? words('NỔ HŨ')
          : numberLabel({ text: `x${pays[count - 3]!}`, size: 28 }),
      ]),
    ),
  )
  const hint = text('Nhân với mức cược của một dòng. Tính từ cuộn đầu tiên bên trái.', 'caption', {
    pin: { bottom: 28 },
  })
  const all = [...entries, ...others]
  const half = Math.ceil(all.length / 2)
  // Each row is centred, so an odd number of entries leaves no gap.
  const rows = [all.slice(0, half), all.slice(half)].map(entries => row({ gap: 12 }, entries))
  return new Node({ children: [page(title, column({ gap: 12, y: -2 }, rows)), hint], ...helpPage })
}

/** A page with the pay lines and their numbers. */
export const linesPage = (title: string, count: number) => page(title, linesGrid(lineShapes(count), { y: -12 }))

/** A page with numbered instructions. Each should be one or two sentences. */
export const stepsPage = (title: string, steps: readonly string[]) =>
  page(
    title,
    column(
      { gap: 10, y: -18 },
      steps.map((step, i) =>
        row({ gap: 20, width: 960, height: 74, padding: [0, 20] }, [
          picture('row-light', { pin: everywhere }),
          numberLabel({ text: String(i + 1), size: 34, width: 30 }),
          text(step, 'body', { wrap: 850, align: 'left', lineHeight: 28 }),
        ]),
      ),
    ),
  )
