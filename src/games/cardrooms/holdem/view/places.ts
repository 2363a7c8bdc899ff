import type { Point } from '#games/kit/ChipLayer'
import type { CardSpot, CardSpots, Place } from '#games/kit/cards/CardField'
import { type Card, faceOf } from '../../kit/deck'
import { inward, seatSpots } from '../../kit/sevenSeats'
import { isOver, type Seat, type Table } from '../table'

/** Here even the highest pile of chips keeps clear of the common cards. */
export const potSpot: Point = { x: 0, y: -66 }
export const commonSpots: readonly Point[] = [0, 1, 2, 3, 4].map(at => ({ x: -228 + at * 114, y: 59 }))

const deck: Place = { x: 0, y: 180, height: 84 }
/** Where the cards of a player who gives up fly to. */
const muck: Place = { x: 0, y: 160, height: 40, angle: 40 }
/** Seconds between two cards. */
const pace = { deal: 0.2, common: 0.3 }
const dimmed = '#9aa0c4'
/** Shown cards lie between the face and the next player's cards, above the name. */
const shown = { x: 106, y: 5, height: 94, step: 38 }

function heldPlace(at: number, card: number, isShown: boolean): Place {
  const which = card === 0 ? -1 : 1
  if (at === 0) return { x: -356 + which * 49, y: -280 - card * 2, height: 187, angle: which * 6 }
  const { x, y } = seatSpots[at]!
  const side = inward({ x, y })
  return isShown
    ? { x: x + side * shown.x + (which * shown.step) / 2, y: y + shown.y, height: shown.height, angle: which * 3 }
    : { x: x + side * 92 + which * 13, y: y + 7 - card * 2, height: 72, angle: which * 7.5 }
}

/** In which order cards are dealt: the dealer's neighbour gets the first. */
function turnsOf({ seats }: Table) {
  const dealer = seats.findIndex(seat => seat?.isDealer)
  const order = seats.map((_, at) => (Math.max(dealer, 0) + at) % seats.length).filter(at => seats[at]?.isPlaying)
  return (at: number, card: number) => card * order.length + order.indexOf(at)
}

export interface Moment {
  /** The cards have just been dealt. */
  isDealt?: boolean
  /** The number of common cards that have just been opened. */
  opened?: number
  /** The cards of a player who has just given up. */
  thrown?: { at: number; cards: readonly Card[] } | null
}

function heldSpots(table: Table, seat: Seat, at: number, isDealt: boolean) {
  const turn = turnsOf(table)
  return seat.cards.map((card, i): [string, CardSpot] => {
    const isShown = at > 0 && card >= 0
    const hasWon = isOver(table.phase) && seat.change > 0
    return [
      `${seat.id}-${i}`,
      {
        ...heldPlace(at, i, isShown),
        face: faceOf(card),
        isLit: hasWon && (seat.result?.cards.includes(card) ?? false),
        ...(isDealt && { from: deck, pause: turn(at, i) * pace.deal }),
      },
    ]
  })
}

/** Where each card of the table lies. */
export function spotsOf(table: Table, { isDealt = false, opened = 0, thrown }: Moment = {}): CardSpots {
  const { community, lit } = table
  const firstNew = community.length - opened
  return new Map([
    ...community.map((card, at): [string, CardSpot] => [
      `common-${at}`,
      {
        ...commonSpots[at]!,
        height: 145,
        face: faceOf(card),
        isLit: lit.includes(card),
        tint: lit.length > 0 && !lit.includes(card) ? dimmed : undefined,
        ...(at >= firstNew && { from: deck, pause: (at - firstNew) * pace.common }),
      },
    ]),
    ...table.seats.flatMap((seat, at) => (seat ? heldSpots(table, seat, at, isDealt) : [])),
    ...(thrown?.cards ?? []).map((_, i): [string, CardSpot] => [
      `${table.seats[thrown!.at]?.id}-${i}`,
      { ...muck, face: 'card-back' },
    ]),
  ])
}

/** Seconds until all cards are dealt. */
export const dealTime = ({ seats }: Table) => seats.filter(seat => seat?.isPlaying).length * 2 * pace.deal + 0.1
