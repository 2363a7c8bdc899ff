import { PagedHelp } from '#core/kit/play/PagedHelp'
import { freeSpinsFor, type PayTable } from '../lines/payTable'
import type { SlotPictures } from '../pictures'
import { payTablePage, symbolEntry, words } from './helpPages'

/** Rules with a single page: all symbols and what the player wins with them. */
export function onePageHelp(pictures: SlotPictures, payTable: PayTable) {
  const { freeSpin, bonus } = payTable
  const spins = [5, 4, 3].map(count => [`${count}`, words(`${freeSpinsFor[count - 3]} LƯỢT`)] as const)
  return new PagedHelp([
    payTablePage('Bảng trả thưởng', pictures, payTable, [
      symbolEntry(pictures, freeSpin, spins),
      symbolEntry(pictures, bonus, [['3+', words('RƯƠNG BÁU')]]),
    ]),
  ])
}
