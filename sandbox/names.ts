/*
 * Supplies invented player names, one at a time or as a run of neighbours in a fixed list.
 */
import { anyNumber, anyOf } from './chance'

/** The invented players. */
export const names = [
  'minhquan_68',
  'HoangYen88',
  'BaoTran99',
  'LongThan',
  'TieuLongNu',
  'phuquy1990',
  'MeoMeo',
  'VuaBip',
  'CaoThuTX',
  'anhba_saigon',
  'Linh.Xinh',
  'TrumCuoi',
  'hai_lua',
  'DaiGiaMienTay',
  'co3la',
  'PhatLoc79',
  'thanhnam_hp',
  'GauTruc',
  'ngocrong07',
  'BeNaTra',
  'quynhanh2k',
  'SongLong',
  'tuanhai_bg',
  'MuaDong',
]

export const anyName = () => anyOf(names)

/** This number of different names. */
export function someNames(count: number): string[] {
  const from = anyNumber(0, names.length - 1)
  // The run wraps round: from place 22, four names are places 22, 23, 0 and 1. The cap keeps names
  // from repeating.
  return Array.from({ length: Math.min(count, names.length) }, (_, at) => names[(from + at) % names.length]!)
}
