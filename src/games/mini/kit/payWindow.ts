import { popupWindow } from '#core/kit/PopupWindow'
import { column, grid, row, space } from '#engine/layout'
import { type Child, everywhere } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

export interface PayRow {
  /** A picture before the text. */
  sign?: Child
  name: string
  text: string
  pays: string
}

/** The width of a row in a table with one column, and with two. */
const widths = { 1: 900, 2: 570 } as const
const gap = 10

const payRow = ({ sign, name, text: words, pays }: PayRow, width: number) =>
  row({ width, height: 84, gap: 18, padding: [0, 22] }, [
    picture('row-light', { pin: everywhere }),
    sign,
    column({ gap: 2, align: 'start' }, [
      text(name, 'strong', { colour: colour.gold300 }),
      text(words, 'caption', { maxWidth: width - 230, align: 'left' }),
    ]),
    space(),
    text(pays, 'amount', { size: 30 }),
  ])

/** A table of what wins and how much it pays. `note` stands below it. */
export const payTable = (rows: readonly PayRow[], note: string, columns: 1 | 2 = 2) =>
  column({ gap: 18 }, [
    grid(
      { columns, gap, lineGap: gap },
      rows.map(each => payRow(each, widths[columns])),
    ),
    text(note, 'body', { wrap: columns * widths[columns], colour: colour.mist }),
  ])

/** A window with the rules of a mini game. */
export const payWindow = (rows: readonly PayRow[], note: string) =>
  popupWindow({ title: 'HƯỚNG DẪN', size: 'fit', content: payTable(rows, note) })
