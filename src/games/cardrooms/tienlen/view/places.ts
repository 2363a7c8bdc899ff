import { type CardSpot, type Place, widthOf } from '#games/kit/cards/CardField'
import type { SeatProps } from '#games/kit/SeatView'
import { type Card, captionOf, faceOf, hiddenCard } from '../../kit/deck'
import type { Selection } from '../hand/selection'
import type { Seat, Table, TablePlay } from '../table'

/** The places of a player, of his hidden cards, and of the cards that he shows at the end. */
export interface SeatPlace {
  seat: readonly [x: number, y: number]
  held: Place
  /** `align` tells which card stands at this point: 0 the first, 0.5 the middle, 1 the last. */
  shown: readonly [x: number, y: number, align: 0 | 0.5 | 1]
  /** Where wins and losses are shown, measured from the face. */
  wonAt?: SeatProps['wonAt']
}

const held = (x: number, y: number): Place => ({ x, y, height: 78, angle: 6 })

const own: SeatPlace = { seat: [-579, -257], held: held(0, -283), shown: [0, -283, 0.5] }
const top: SeatPlace = { seat: [0, 301], held: held(142, 275), shown: [0, 145, 0.5], wonAt: { x: -70, y: 0, side: -1 } }

/** Clockwise from the own seat. */
const four: readonly SeatPlace[] = [
  own,
  { seat: [-503, 96], held: held(-356, 96), shown: [-375, 40, 0] },
  top,
  { seat: [503, 96], held: held(356, 96), shown: [375, 40, 1] },
]

export const placesOf = (seats: number): readonly SeatPlace[] => (seats === 2 ? [own, top] : four)

const deck: Place = { x: 0, y: 60, height: 84 }
const dealPause = 0.045
const handStyle = { y: -283, height: 187, step: 62, widest: 80, raised: 39 }
/** A long play is pushed together, so that the numbers of cards in the other hands stay visible. */
const playStyle = { y: 58, height: 148, older: 122, closed: 92, step: 66, widest: 500, turn: 7 }
const shownStyle = { height: 86, step: 25 }
/** The last play makes room for the hands that are shown. */
const endStyle = { y: -74, height: 108 }
const dimmed = '#9aa0c4'
const faceDown = '#6d74a6'

const nameOf = (card: Card) => `card-${card}`

/** Gives -1 to 1, always the same for the same cards. So a play lies in the same place for everybody. */
function scatter(cards: readonly Card[], salt: number) {
  const sum = cards.reduce((all, card) => (all * 31 + card + 7) % 9973, salt)
  return (2 * (sum % 101)) / 100 - 1
}

/** The player's own cards, the chosen ones raised. */
function handSpots({ hand }: Table, selection: Selection, isDealt: boolean, press: (card: Card) => void) {
  const { height, raised, step, widest, y } = handStyle
  const gap = Math.min(widest, (step * 12) / Math.max(hand.length - 1, 1))
  return hand.map((card, at): [string, CardSpot] => [
    nameOf(card),
    {
      x: (at - (hand.length - 1) / 2) * gap,
      y: y + (selection.includes(card) ? raised : 0),
      height,
      face: faceOf(card),
      isLit: selection.includes(card),
      touch: {
        caption: captionOf(card),
        press: () => press(card),
        free: at < hand.length - 1 ? gap / widthOf(height) : 1,
      },
      ...(isDealt && { from: deck, pause: at * dealPause }),
    },
  ])
}

/** The places of a play's cards. Newer plays lie on top. */
function playSpots({ id, cards, isClosed }: TablePlay, isNewest: boolean, isOver: boolean, from: Place) {
  const { closed, older, step, turn, widest } = playStyle
  const { height, y } = isOver ? endStyle : playStyle
  const tall = isClosed ? closed : isNewest ? height : older
  const gap = (Math.min(step, widest / cards.length) * tall) / playStyle.height
  const [x, angle] = [
    scatter(cards, 3) * (isNewest ? 24 : 110),
    (scatter(cards, 5) * turn * 3) / Math.max(cards.length, 3),
  ]
  const slope = Math.tan((-angle * Math.PI) / 180)
  return cards.map((card, at): [string, CardSpot] => {
    const along = (at - (cards.length - 1) / 2) * gap
    return [
      nameOf(card),
      {
        x: x + along,
        y: y + (isNewest ? 0 : scatter(cards, id % 97) * 34) + along * slope,
        height: tall,
        angle,
        face: isClosed ? faceOf(hiddenCard) : faceOf(card),
        tint: isClosed ? faceDown : isNewest ? undefined : dimmed,
        from,
      },
    ]
  })
}

/**
 * The cards that are left in a hand at the end. Those that cost money are highlighted, and the others are dark. A hand that
 * has won at once stays bright.
 */
function shownSpots({ cards, result }: Seat, { held: from, shown: [x, y, align] }: SeatPlace) {
  const hasWon = (result?.dealt ?? -1) >= 0
  const first = x - align * (cards.length - 1) * shownStyle.step
  return cards.map((card, at): [string, CardSpot] => {
    const isPenalty = result?.penalties.includes(card) ?? false
    const place = { x: first + at * shownStyle.step, y, height: shownStyle.height }
    return [
      nameOf(card),
      {
        ...place,
        face: faceOf(card),
        isLit: isPenalty,
        tint: isPenalty || hasWon ? undefined : dimmed,
        from,
        pause: at * 0.03,
      },
    ]
  })
}

/** Cards on their way from the deck to the other players. */
const dealtSpots = (seat: Seat, { held }: SeatPlace) =>
  Array.from({ length: seat.count }, (_, at): [string, CardSpot] => [
    `dealt-${seat.id}-${at}`,
    { ...held, face: faceOf(hiddenCard), isPiled: at > 0, from: deck, pause: at * dealPause },
  ])

/** Seconds until the last card lies. */
export const dealTime = 13 * dealPause + 0.3

export interface Touching {
  selection: Selection
  /** The cards have just been dealt. */
  isDealt: boolean
  press(card: Card): void
}

/** The place of each card on the table. */
export function spotsOf(table: Table, { isDealt, press, selection }: Touching): ReadonlyMap<string, CardSpot> {
  const places = placesOf(table.seats.length)
  const isOver = table.phase === 'result'
  const plays = isOver ? table.plays.slice(-1) : table.plays
  const heldBy = (id: number) => places[table.seats.findIndex(seat => seat?.id === id)]?.held ?? deck
  return new Map([
    ...plays.flatMap((play, at) => playSpots(play, at === plays.length - 1, isOver, heldBy(play.id))),
    ...table.seats.flatMap((seat, at) => (seat ? shownSpots(seat, places[at]!) : [])),
    ...(isDealt ? table.seats.flatMap((seat, at) => (seat && at > 0 ? dealtSpots(seat, places[at]!) : [])) : []),
    ...handSpots(table, selection, isDealt, press),
  ])
}
