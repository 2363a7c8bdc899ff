/*
 * Tests which bet controls a player gets, whom he can ask for a side bet, and how stakes are
 * calculated and written. The table cases start from sampleTable, change a few fields and compare
 * the result with a plain list or text.
 */
import { expect, test } from 'vitest'
import { controlsOf, shortBet, sideButtonsOf, stakeAt, targetsOf } from './actions'
import { sampleTable } from './sampleTable'

const nothing = { receives: false, hasAskedAll: false }
/**
 * Keeps the names of the controls that are true, in the order of the object's fields, so the
 * expected lists must follow that order: stake, feed, askAll, receiveAll.
 */
const shown = (controls: object) =>
  Object.entries(controls)
    .filter(([, isShown]) => isShown)
    .map(([name]) => name)

// Having asked all also removes receiveAll, because controlsOf derives it from askAll.
test.each([
  ['before the own bet', { own: { bet: 0 } }, nothing, ['stake']],
  ['after it', {}, nothing, ['feed', 'askAll', 'receiveAll']],
  ['with the pot fed', { own: { hasFed: true } }, nothing, ['askAll', 'receiveAll']],
  ['accepting all', {}, { ...nothing, receives: true }, ['feed', 'askAll']],
  ['having asked all', {}, { ...nothing, hasAskedAll: true }, ['feed']],
  ['alone with the banker', { others: 1 }, nothing, ['feed']],
  ['with others who only watch', { onlyWatched: true }, nothing, ['feed']],
  ['as the banker', { ownerId: 1, own: { bet: 0 } }, nothing, ['feed']],
  ['while cards are dealt', { phase: 2 as const }, nothing, []],
  ['waiting for the next round', { own: { isPlaying: false } }, nothing, []],
])('%s', (_, more, wishes, expected) => {
  expect(shown(controlsOf(sampleTable(more), wishes))).toEqual(expected)
})

test('side bets are offered after the own bet, and asked ones stand out at any time', () => {
  const table = sampleTable()
  const [, banker, ...others] = table.seats
  // The own seat is cut off, so index 0 is the banker. Each text joins the button for one stake
  // and the button for two.
  const buttons = (of = table) => of.seats.slice(1).map(seat => seat && sideButtonsOf(of, seat, nothing).join())
  expect(buttons()).toEqual(['hidden,hidden', 'open,open', 'hidden,asked', 'asking,hidden', 'hidden,hidden'])
  expect(buttons(sampleTable({ own: { bet: 0 } }))[2]).toBe('hidden,asked')
  expect(buttons(sampleTable({ own: { bet: 0 } }))[1]).toBe('hidden,hidden')
  expect(targetsOf(table).map(({ id }) => id)).toEqual(others.slice(0, 3).map(seat => seat?.id))
  expect(banker?.id).toBe(table.ownerId)
})

// The slider snaps to tenths: 0.34 becomes 3 tenths, and 1000 * 1.3 is 1300. Fractions are cut
// off, so 15 * 1.1 = 16.5 gives 16.
test.each([
  [0.34, 1000, 1300],
  [0, 1000, 1000],
  [1, 2500, 5000],
  [0.1, 15, 16],
])('the slider at %f of a room bet of %i is %i', (progress, minimum, stake) => {
  expect(stakeAt(progress, minimum)).toBe(stake)
})

test.each([
  [500, '500'],
  [1500, '1.5K'],
  [20_000, '20K'],
])('%i is written as %s', (amount, words) => {
  expect(shortBet(amount)).toBe(words)
})
