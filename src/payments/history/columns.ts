import { type Column, moneyColumn } from '#core/kit/records/columns'
import { Tool } from '#core/tool'
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'

/** An amount with a sign. Income is green, expenses are red. */
export function signed(amount: number, zero: TextPiece = { text: '0' }): TextPiece {
  if (amount === 0) return zero
  return amount > 0
    ? { text: `+${Tool.formatNumber(amount)}`, colour: colour.jade300, bold: true }
    : { text: Tool.formatNumber(amount), colour: colour.red300, bold: true }
}

/** "2026-12-23 20:14:05" is shown in two lines: the time above the date. */
export const stampColumn = <Item>(time: (item: Item) => string): Column<Item> => ({
  title: 'Thời gian',
  width: 140,
  text: item => {
    const [date = '', clock = ''] = time(item).split(' ')
    return { text: `${clock}\n${date}`, colour: colour.mist }
  },
})

/** How the balance has changed. */
export const changeColumn = <Item extends { Amount: number }>(): Column<Item> => ({
  title: 'Thay đổi',
  width: 180,
  align: 'right',
  text: ({ Amount }) => signed(Amount, { text: '+0', colour: colour.jade300, bold: true }),
})

export const goldColumn = <Item>(title: string, amount: (item: Item) => number): Column<Item> => {
  const plain = moneyColumn(title, amount)
  return { ...plain, text: (item, index) => ({ text: String(plain.text!(item, index)), colour: colour.gold300 }) }
}
