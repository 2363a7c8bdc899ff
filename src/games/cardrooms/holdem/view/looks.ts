/*
 * Turns a seat, its table and the last actions into what a seat view displays, without keeping any
 * state. The tag shows the result of a finished hand if there is one, and otherwise the player's
 * last action.
 */
import type { SeatLook } from '../../kit/RoomSeat'
import type { TagColour } from '../../kit/Tag'
import { handName, PKAction, PKActionName, PKPhrase } from '../codes'
import { isOver, type Seat, type Table } from '../table'

/** The last action of each player in this round, by account id. */
export type Words = ReadonlyMap<number, PKAction>

/**
 * Actions without an entry, such as check and call, get jade.
 */
const colours: Partial<Record<PKAction, TagColour>> = {
  [PKAction.FOLD]: 'red',
  [PKAction.BET]: 'gold',
  [PKAction.RAISE]: 'gold',
  [PKAction.ALL_IN]: 'gold',
}

const tagOf = (action: PKAction) => [colours[action] ?? 'jade', PKActionName[action].trim()] as const

/** Giving up and all-in stay until the hand ends. Other actions are shown until the round ends. */
function wordOf(seat: Seat, words: Words): PKAction | undefined {
  // Folding is tested first, so a folded player with no chips left is not shown as all-in.
  if (seat.isFolded) return PKAction.FOLD
  return seat.isPlaying && seat.balance === 0 ? PKAction.ALL_IN : words.get(seat.id)
}

function tag(seat: Seat, table: Table, words: Words): SeatLook['tag'] {
  if (isOver(table.phase) && !seat.isFolded) {
    const hand = seat.result?.hand ?? 0
    // A winner whose opponents all folded has hand 0 but a positive change. If both are 0, as
    // while the winnings are covered, the last action is shown instead.
    if (hand > 0 || seat.change > 0) return [seat.change > 0 ? 'gold' : 'violet', handName(hand)]
  }
  const word = wordOf(seat, words)
  return word === undefined ? null : tagOf(word)
}

export function seatLook(seat: Seat | null, table: Table, words: Words): SeatLook {
  if (!seat) return { player: null }
  // While waiting, seats are not marked as playing, so without the phase check everyone would
  // count as away.
  return {
    player: seat,
    isAway: table.phase !== PKPhrase.WAITING && (!seat.isPlaying || seat.isFolded),
    isLeaving: seat.isLeaving,
    turn: table.turn?.id === seat.id ? table.turn : null,
    tag: tag(seat, table, words),
    change: seat.change,
  }
}
