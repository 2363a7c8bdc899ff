import type { TaiXiuBetSide } from '#games/taixiu/records'
import type { Bet } from './bets'

const names = [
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
const amounts = [10, 20, 50, 50, 100, 100, 200, 500, 500, 1_000, 2_000, 5_000, 10_000]

const any = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)]!

export const anyName = () => any(names)

/** This number of different names. */
export function someNames(count: number): string[] {
  const from = Math.floor(Math.random() * names.length)
  return Array.from({ length: Math.min(count, names.length) }, (_, at) => names[(from + at) % names.length]!)
}

/** A random bet of another player. */
export const anyBet = (time: string, side: TaiXiuBetSide = Math.random() < 0.5 ? 0 : 1): Bet => ({
  name: anyName(),
  account: null,
  side,
  amount: any(amounts) * 1_000 * (1 + Math.floor(Math.random() * 3)),
  refund: 0,
  time,
})
