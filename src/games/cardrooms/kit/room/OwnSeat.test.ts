/*
 * Checks which wish to leave remains when the server refuses one of two quick presses.
 */
import { expect, it } from 'vitest'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { OwnSeat } from './OwnSeat'

const refused = -10

it.each([
  ['the first', refused, 0, false],
  ['the second', 0, refused, true],
  ['none', 0, 0, false],
])(
  'after two quick presses of which the server refuses %s, the mark shows what the server knows',
  (_, first, second, leaves) => {
    const connection = sampleConnection()
    const marks: boolean[] = []
    const seat = new OwnSeat(connection, { wished: wish => void marks.push(wish), lost: () => {} })
    seat.given(false)
    // Call 0 comes from given itself, so the presses are calls 1 and 2.
    connection.answer(0, 0)
    seat.toggle()
    seat.toggle()
    // A refused first press changes nothing, because the second has already turned the wish back.
    connection.answer(1, first)
    connection.answer(2, second)
    expect([seat.isLeaving, marks.at(-1)]).toEqual([leaves, leaves])
  },
)
