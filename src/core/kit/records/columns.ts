import { getServiceNameNoFormat } from '#core/config/services'
import { Tool } from '#core/tool'
import type { FrameName } from '#engine/frames'
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'
import type { ListRow } from '#engine/widgets/listView'

/** Describes one column of a record list. */
export interface Column<Item> {
  title: string
  /** Without it, the column gets a share of the rest. */
  width?: number
  align?: 'left' | 'center' | 'right'
  text?: (item: Item, index: number) => string | TextPiece
  /** An icon before the text. */
  icon?: (item: Item, index: number) => FrameName | null | undefined
  /** For cells that show something else than text, such as dice or a button. */
  cell?: () => ListRow<Item>
}

type Rest<Item> = Partial<Column<Item>>

/** A pale text, for less important values such as sessions and times. */
const quiet = (text: string): TextPiece => ({ text, colour: colour.mist })

export const sessionColumn = <Item>(id: (item: Item) => number | string, rest: Rest<Item> = {}): Column<Item> => ({
  title: 'Phiên',
  width: 150,
  text: item => quiet(`#${id(item)}`),
  ...rest,
})

/** Date and time, as the server has written them. */
export const timeColumn = <Item>(
  time: (item: Item) => string | null | undefined,
  rest: Rest<Item> = {},
): Column<Item> => ({
  title: 'Thời gian',
  width: 214,
  text: item => quiet(Tool.convertUTCTime(time(item))),
  ...rest,
})

/** Shows names in small letters. */
export const nameColumn = <Item>(
  name: (item: Item) => string | null | undefined,
  rest: Rest<Item> = {},
): Column<Item> => ({
  title: 'Người chơi',
  text: item => (name(item) ?? '').toLowerCase(),
  ...rest,
})

/** Shows names as they are. The mark of the player's edition stands before them, if it is known. */
export const markedNameColumn = <Item extends { ServiceID?: number }>(
  name: (item: Item) => string | null | undefined,
): Column<Item> => ({
  title: 'Người chơi',
  text: item => `${getServiceNameNoFormat(item.ServiceID ?? -1) ?? ''}${name(item) ?? ''}`,
})

export const moneyColumn = <Item>(
  title: string,
  amount: (item: Item) => number | string,
  rest: Rest<Item> = {},
): Column<Item> => ({
  title,
  width: 170,
  align: 'right',
  text: item => Tool.formatNumber(amount(item)),
  ...rest,
})

/** An amount that was won. It is gold, and a 0 is pale. */
export const winColumn = <Item>(
  title: string,
  amount: (item: Item) => number,
  rest: Rest<Item> = {},
): Column<Item> => ({
  title,
  width: 170,
  align: 'right',
  text: item => {
    const value = amount(item)
    return value > 0
      ? { text: `+${Tool.formatNumber(value)}`, colour: colour.jade300, bold: true }
      : { text: Tool.formatNumber(value), colour: colour.dim }
  },
  ...rest,
})

const medals = ['icon-1st-place-medal', 'icon-2nd-place-medal', 'icon-3rd-place-medal'] as const
const medalOf = (_item: unknown, index: number) => medals[index]

/** The index of the column with the medals. The next column has the names. It is -1 when the list is not a ranking. */
export const medalColumn = (columns: readonly Pick<Column<never>, 'icon'>[]) =>
  columns.findIndex(({ icon }) => icon === medalOf)

export const hasMedal = (index: number) => index in medals

/** Ranks of a top list: the first ones are medals, the others numbers. */
export const rankColumn = <Item>(rest: Rest<Item> = {}): Column<Item> => ({
  title: 'Hạng',
  width: 90,
  align: 'center',
  icon: medalOf,
  text: (_item, index) => (hasMedal(index) ? '' : quiet(String(index + 1))),
  ...rest,
})
