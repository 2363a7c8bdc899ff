import type { SeatLook } from '../../kit/RoomSeat'
import type { TagColour, TagWords } from '../../kit/Tag'
import { MB_RESULT_TYPES as Type } from '../codes'
import { MB_RESULT_NAME_UI, MB_PLAYER_STATE_UI as State } from '../names'
import type { Seat, Table } from '../table'

/** How a player's hand looks while lines are compared. */
export interface HandLook {
  /** Lines that are compared now are bright, the others are dark. */
  lit: readonly [boolean, boolean, boolean]
  /** The name of the compared line, such as a flush. */
  mark: { line: number; colour: TagColour; text: string } | null
}

const [all, none] = [[true, true, true] as const, [false, false, false] as const]
/** The step that compares all three lines together, and the code for the whole result. */
const [wholeStep, over] = [4, 0]

const wins = ({ isMisarranged, special }: Seat) =>
  !isMisarranged && special !== Type.NORMAL && special !== Type.BINH_LUNG

/** A step can have several entries for one player. The last one counts. */
const entryOf = ({ comparison }: Table, step: number, id: number) =>
  comparison?.steps.findLast(({ AccountID, Index }) => Index === step && Number(AccountID) === id)

export function handLook(table: Table, seat: Seat, step: number): HandLook {
  const entry = entryOf(table, step, seat.id)
  const text = entry ? MB_RESULT_NAME_UI[entry.ResultFamily] : ''
  const isLine = step !== over && step !== wholeStep
  return {
    lit: seat.isMisarranged ? none : wins(seat) || !isLine ? all : ([step === 1, step === 2, step === 3] as const),
    mark: entry && isLine && text ? { line: step - 1, colour: entry.Money > 0 ? 'jade' : 'violet', text } : null,
  }
}

export function seatLook(table: Table, seat: Seat | null, step: number): SeatLook {
  if (!seat) return { player: null }
  const { comparison, phase, turn } = table
  const look: SeatLook = {
    player: seat,
    isAway: phase !== 'waiting' && !seat.isPlaying,
    isLeaving: seat.isLeaving,
    turn: turn?.id === seat.id ? turn : null,
  }
  if (phase === 'arranging' && seat.isPlaying) return { ...look, tag: seat.isReady ? State.SAN_SANG : State.DANG_XEP }
  if (!comparison || !seat.isPlaying) return look
  if (step === over) return { ...look, step, change: seat.change, tag: endOf(seat) }
  const entry = entryOf(table, step, seat.id)
  if (!entry) return look
  const name = step === wholeStep ? MB_RESULT_NAME_UI[entry.ResultFamily] : ''
  const tag: TagWords | null = name ? [entry.Money > 0 ? 'jade' : 'red', name] : entry.Money === 0 ? State.HOA : null
  return { ...look, step, change: entry.Money, tag }
}

function endOf({ change, isMisarranged, special }: Seat): TagWords {
  const name = MB_RESULT_NAME_UI[special]
  if (name) return [isMisarranged ? 'red' : 'gold', name]
  return change > 0 ? State.THANG : change < 0 ? State.THUA : State.HOA
}

/** The player whose dealt hand wins at once. The strongest hand counts, then the lowest account id. */
export const instantWinner = ({ seats }: Table): Seat | null =>
  seats.filter(seat => seat?.isPlaying && wins(seat)).sort((a, b) => b!.special - a!.special || a!.id - b!.id)[0] ??
  null
