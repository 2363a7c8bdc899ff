import type { SeatLook } from '../../kit/RoomSeat'
import type { TagWords } from '../../kit/Tag'
import { TLMN_TOI_TRANG_TYPE as Dealt, TLMNResultFamily as Family, TLMNResultTypes as Type } from '../codes'
import type { Seat, Table, TablePlay } from '../table'

/** How a player finished. The winner's plate is gold already. */
const endings: Partial<Record<Family, TagWords>> = {
  [Family.CONG_VA_THOI]: ['red', 'CÓNG + THỐI'],
  [Family.CONG]: ['red', 'CÓNG'],
  [Family.THOI_BAI]: ['red', 'THỐI'],
  [Family.BET]: ['violet', 'BÉT'],
  [Family.NHAT]: ['gold', 'NHẤT'],
  [Family.TOI_TRANG]: ['gold', 'TỚI TRẮNG'],
  [Family.BO_LUOT]: ['violet', 'BỎ LƯỢT'],
}

export function seatLook(seat: Seat | null, { phase, turn }: Table): SeatLook {
  if (!seat) return { player: null }
  const family = seat.result?.family ?? (seat.hasPassed ? Family.BO_LUOT : null)
  return {
    player: seat,
    isAway: !seat.isConnected || (phase !== 'waiting' && !seat.isPlaying),
    isLeaving: seat.isLeaving,
    turn: turn?.id === seat.id ? turn : null,
    tag: family === null ? null : (endings[family] ?? null),
    change: seat.change,
  }
}

/** A strong play is called out for everybody. */
const calls: Partial<Record<Type, string>> = {
  [Type.BA_HEO]: 'BA HEO!',
  [Type.TU_QUY]: 'TỨ QUÝ!',
  [Type.BA_DOI_THONG]: 'BA ĐÔI THÔNG!',
  [Type.BON_DOI_THONG]: 'BỐN ĐÔI THÔNG!',
}
const twoOfHearts = 51

export const callOf = ({ cards, type }: TablePlay): string | null =>
  type === Type.HEO && cards[0] === twoOfHearts ? 'HEO CƠ!' : (calls[type] ?? null)

const dealtNames: Readonly<Record<number, string>> = {
  [Dealt.NONE]: '',
  [Dealt.TU_QUY_BA]: 'TỨ QUÝ BA',
  [Dealt.BA_DOI_THONG_CHUA_BA_BICH]: 'BA ĐÔI THÔNG CÓ BA BÍCH',
  [Dealt.SANH_RONG]: 'SẢNH RỒNG',
  [Dealt.NAM_DOI_THONG]: 'NĂM ĐÔI THÔNG',
  [Dealt.SAU_DOI_BAT_KY]: 'SÁU ĐÔI',
  [Dealt.TU_QUY_HAI]: 'TỨ QUÝ HAI',
}

/** The name of a hand that has won at once. For codes that the client does not know it is empty. */
export const dealtName = (dealt: number) => dealtNames[dealt] ?? ''
