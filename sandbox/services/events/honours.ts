import type { Account } from '../../accounts'
import { someNames } from '../../names'

const main = 1
const daily = 2
const prizes = ['Xe máy SH', 'iPhone', 'Máy tính bảng', 'Tai nghe', 'Đồng hồ'] as const

const written = (amount: number) => amount.toLocaleString('vi-VN')

/** Each row has the same values under several names, because an older ranking uses other names. */
const named = (name: string, vp: number) => ({ DisplayName: name, VPStr: written(vp), NickName: name, Q1: vp })

function places(type: number, count: number, best: number, prize: number, names: readonly string[]) {
  return Array.from({ length: count }, (_, at) => ({
    ...named(names[at % names.length]! + (at < names.length ? '' : at), Math.round(best / (1 + at * 0.35))),
    PrizeName: (type === main && prizes[at]) || 'Thưởng',
    PrizeValue: Math.round(prize / (at + 1) / 1000) * 1000,
    Position: at + 1,
    Type: type,
  }))
}

/** The ranking of VIP points, for the whole event and for one day. Future days have no list. */
export function honoursOf(day: string, account: Account | undefined) {
  const age = Math.floor((Date.now() - Date.parse(day)) / 86_400_000)
  if (!(age >= -1)) return { LstQuayHonors: [], UserVP: 0, UserPosition: 0, UserPositionDaily: 0, UserVPDaily: 0 }
  const names = someNames(24)
  const VP = account?.info.VP ?? 0
  return {
    LstQuayHonors: [...places(main, 50, 98_500, 50_000_000, names), ...places(daily, 20, 4_200, 2_000_000, names)],
    UserVP: VP,
    UserPosition: VP && Math.max(Math.round(120_000 / VP), 1),
    UserPositionDaily: VP && 1_500,
    UserVPDaily: VP && Math.round(VP / 10) - age,
  }
}
