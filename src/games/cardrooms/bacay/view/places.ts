import type { Point } from '#games/kit/ChipLayer'
import type { CardSpot, CardSpots, Place } from '#games/kit/cards/CardField'
import { faceOf, hiddenCard } from '../../kit/deck'
import { inward, seatSpots as usualSpots } from '../../kit/sevenSeats'
import { BCState } from '../codes'
import type { Table } from '../table'

/**
 * The two players at the sides sit a little lower, because there are buttons above them. Their bets leave space for three
 * open cards.
 */
export const seatSpots = usualSpots.map((spot, at) =>
  at === 1 || at === 6 ? { ...spot, y: spot.y - 18, bet: { x: inward(spot) * -300, y: spot.bet.y } } : spot,
)

export const potSpot = { x: 0, y: 49 }

const dealer: Place = { x: 0, y: 180, height: 84 }
const dealPause = 0.05
const closed = { x: 98, y: 6, height: 72, step: 22, angle: 6 }
/** Between the face, the name, the points above and the next player's cards, there is no space for larger ones. */
const open = { x: 106, y: 1, height: 84, step: 24, angle: 3 }

function placeOf(at: number, card: number, isOpen: boolean): Place {
  if (at === 0) return { x: -413 + card * 118, y: -297, height: 150 }
  const spot = seatSpots[at]!
  const { angle, height, step, x, y } = isOpen ? open : closed
  const which = card - 1
  return { x: spot.x + inward(spot) * x + which * step, y: spot.y + y, height, angle: which * angle }
}

/** The points of a hand are shown above its cards, beside the longest words above the face. */
export function pointsSpot(at: number): Point {
  if (at === 0) return { x: -295, y: -205 }
  const { x, y } = seatSpots[at]!
  return { x: x + inward({ x, y }) * 122, y: y + 62 }
}

/** Bets lie beside the face. When cards are dealt there, the bets move away. */
export function betSpot(at: number, { phase }: Table) {
  const spot = seatSpots[at]!
  return at === 0 || phase >= BCState.DEALER ? spot.bet : { x: spot.x + inward(spot) * 108, y: spot.y + 4 }
}

/** The place of each card. The player's own cards stay face down until he has looked at them. */
export function spotsOf(table: Table, isDealt: boolean, isCovered: boolean): CardSpots {
  const order = table.seats
    .map((seat, at) => (seat?.cards.length ? at : -1))
    .filter(at => at >= 0)
    .reverse()
  return new Map(
    table.seats.flatMap((seat, at) =>
      (seat?.cards ?? []).map((card, i): [string, CardSpot] => {
        const shown = at === 0 && isCovered ? hiddenCard : card
        const pause = (i * order.length + order.indexOf(at)) * dealPause
        return [
          `${seat!.id}-${i}`,
          { ...placeOf(at, i, shown >= 0), face: faceOf(shown), ...(isDealt && { from: dealer, pause }) },
        ]
      }),
    ),
  )
}

/** Seconds until the player may look: the cards fly, and lie for a moment. */
export const dealTime = ({ seats }: Table) =>
  seats.filter(seat => seat?.cards.length).length * 3 * dealPause + 0.3 + 1.5
