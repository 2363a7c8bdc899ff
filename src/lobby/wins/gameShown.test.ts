/*
 * Checks the names that are replaced, both spellings of Songoku, and one name without an entry,
 * which comes back unchanged.
 */
import { expect, test } from 'vitest'
import { gameShown } from './gameShown'

// "Thủy Cung" is both a server name and a shown name, so a name must be translated only once.
test.each([
  ['Thủy Cung', 'Na Tra'],
  ['Cao Bồi', 'Thần Tài'],
  ['Ai Cập', 'Hải Tặc'],
  ['Tam Quốc', 'Ruvadiru'],
  ['Songoku', 'Thủy Cung'],
  ['SonGoKu', 'Thủy Cung'],
  ['Candy', 'Kim Cương'],
  ['Mini Poker', 'Mini Poker'],
])("the server's game %s is %s for players", (serverName, shown) => {
  expect(gameShown(serverName)).toBe(shown)
})
