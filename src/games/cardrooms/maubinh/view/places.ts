import { type CardSpot, widthOf } from '#games/kit/cards/CardField'
import { faceOf } from '../../kit/deck'
import { type Order, spotOf } from '../hand/order'
import type { Seat, Table } from '../table'
import type { HandLook } from './looks'

/** From the middle of the screen. */
export type Point = readonly [x: number, y: number]

/** While hands are arranged: the player at the right, the others at the left. */
export const sideSeats: readonly Point[] = [
  [579, 209],
  [-581, 209],
  [-581, -9],
  [-581, -227],
]

const tray = { x: -206, across: 142, y: 158, down: 198, height: 184 }
const cardWidth = widthOf(tray.height)

export const lineY = (line: number) => tray.y - line * tray.down

/** A place in the player's own tray. */
export function handPlace(place: number) {
  const { at, line } = spotOf(place)
  return { x: tray.x + at * tray.across, y: lineY(line), width: cardWidth, height: tray.height }
}

/** The place under the finger, or null. The gaps between two places belong to the nearer one. */
export function placeUnder(x: number, y: number): number | null {
  const found = Array.from({ length: 13 }, (_, place) => handPlace(place)).findIndex(
    place => Math.abs(place.x - x) <= tray.across / 2 && Math.abs(place.y - y) <= tray.down / 2,
  )
  return found < 0 ? null : found
}

/** While hands are compared: a column for each player, side by side in the middle. */
const column = { width: 331, seatY: 216, cardX: 50, cardsY: 21, line: 148, height: 120 }
const dimmed = '#7f86b0'

export const columnX = (at: number, count: number) => (at - (count - 1) / 2) * column.width

export const topSeat = (at: number, count: number): Point => [columnX(at, count) - 50, column.seatY]
export const markAt = (at: number, count: number, line: number): Point => [
  columnX(at, count),
  column.cardsY - line * column.line - 57,
]

/** The card that follows the finger, and the place where it would go. */
export interface Drag {
  from: number
  to: number | null
  x: number
  y: number
}

const deck = { x: 0, y: 0, height: 120 }
const dealPause = 0.045
/** Seconds until all of the player's own cards lie open. */
export const dealTime = 13 * dealPause + 0.4

/** The player's own cards, laid out to be arranged. */
export const traySpots = (order: Order, lit: readonly number[] | null, drag: Drag | null, isDealt: boolean) =>
  new Map(
    order.map((card, place): [string, CardSpot] => {
      const { height, x, y } = handPlace(place)
      const face = faceOf(card)
      if (drag?.from === place)
        return [`card-${card}`, { x: drag.x, y: drag.y, height: height * 1.1, angle: 6, face, isHeld: true }]
      const spot = { x, y, height, face, isLit: drag?.to === place }
      const tint = lit === null || lit.includes(card) ? undefined : '#e4e7f6'
      return [`card-${card}`, { ...spot, tint, ...(isDealt && { from: deck, pause: place * dealPause }) }]
    }),
  )

/** The places of all cards when the hands are compared. */
export function comparedSpots(seats: readonly Seat[], lookOf: (seat: Seat) => HandLook): ReadonlyMap<string, CardSpot> {
  return new Map(
    seats.flatMap((seat, at) => {
      const { lit } = lookOf(seat)
      const [fromX, fromY] = topSeat(at, seats.length)
      return seat.cards.map((card, place): [string, CardSpot] => {
        const { at: inLine, line } = spotOf(place)
        return [
          card < 0 ? `hidden-${seat.id}-${place}` : `card-${card}`,
          {
            x: columnX(at, seats.length) + (inLine - 2) * column.cardX,
            y: column.cardsY - line * column.line,
            height: column.height,
            face: faceOf(card),
            tint: lit[line] ? undefined : dimmed,
            from: { x: fromX, y: fromY, height: 60 },
            pause: place * 0.02,
          },
        ]
      })
    }),
  )
}

/** The players whose hands are compared, in the order of their seats. */
export const comparedSeats = ({ seats }: Table) =>
  seats.filter(seat => seat !== null && seat.cards.length > 0) as Seat[]
