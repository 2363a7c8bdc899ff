import type { SeatLook } from '../../kit/RoomSeat'
import type { TagWords } from '../../kit/Tag'
import { shortBet } from '../actions'
import { BCOwnerState, BCState } from '../codes'
import type { Seat, Table } from '../table'

/** The word above the banker. When the player himself has won as the banker, it is shown in the middle of the table. */
function ownerWords({ id, prize }: Seat, ownId: number): string {
  if (prize?.owner === BCOwnerState.WIN_ALL && id !== ownId) return 'THẮNG CẢ BÀN'
  return prize?.owner === BCOwnerState.LOSE_ALL ? 'THUA CẢ BÀN' : 'CHƯƠNG'
}

function tag(seat: Seat, { ownId, ownerId, phase }: Table): TagWords | null {
  if (seat.id === ownerId)
    return [seat.prize?.owner === BCOwnerState.LOSE_ALL ? 'red' : 'gold', ownerWords(seat, ownId)]
  if (seat.sideBet?.state === 'accepted') return ['jade', `Biên ${shortBet(seat.sideBet.amount)}`]
  const isWaiting = seat.id === ownId && !seat.isPlaying && phase !== BCState.WAITING
  return isWaiting ? ['violet', 'CHỜ VÁN MỚI'] : null
}

export function seatLook(seat: Seat | null, table: Table): SeatLook {
  if (!seat) return { player: null }
  return {
    player: seat,
    isAway: !seat.isConnected || (table.phase !== BCState.WAITING && !seat.isPlaying),
    isLeaving: seat.isLeaving,
    turn: seat.id === table.ownerId ? table.timer : null,
    tag: tag(seat, table),
    // Other players have paid their stakes already, so only the banker's loss is shown.
    change: seat.id === table.ownerId ? seat.change : Math.max(seat.change, 0),
  }
}

/** The points of a hand. They are shown with the result. */
export const pointsOf = ({ change, prize }: Seat): TagWords | null =>
  prize && [change > 0 ? 'gold' : 'violet', Number.isNaN(Number(prize.sum)) ? prize.sum : `${prize.sum} điểm`]
