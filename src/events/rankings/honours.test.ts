/*
 * Checks how a player's standing is written, above all at the limit of 1000 and when numbers are
 * missing.
 */
import { expect, test } from 'vitest'
import { standingOf, type VPHonours } from './honours'

const entry = { DisplayName: 'a', VPStr: '1', PrizeName: '', PrizeValue: 0, Position: 1, Type: 1 }
/**
 * An empty list hides even a place that the reply does contain.
 */
const nobody = ['0', '0', '0']

test.each<[string, VPHonours, string[]]>([
  ['within the first thousand', { UserPosition: 1000, UserVP: 12_500 }, ['1.000', '12.500', '0']],
  ['far behind', { UserPosition: 1001, UserPositionDaily: 1500, UserVPDaily: 2500 }, ['>1000', '0', '>1000(2.500)']],
  ['without points of the day', { UserPositionDaily: 12 }, ['0', '0', '12()']],
  ['without a list', { LstQuayHonors: [], UserPosition: 3, UserVP: 9 }, nobody],
])('a player %s', (_, reply, shown) => {
  // The reply is spread last, so that the row with an empty list can replace the usual one. The
  // order of the fields counts too: place, points, then the day.
  expect(Object.values(standingOf({ LstQuayHonors: [entry], ...reply }))).toEqual(shown)
})
