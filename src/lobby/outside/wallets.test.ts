/*
 * Checks that a listed game gets its group's wallet, and an unlisted one, such as QK, its own
 * name.
 */
import { expect, test } from 'vitest'
import { walletOf } from './wallets'

test.each([
  ['QK', 'QK'],
  ['happy_fruit', 'YL'],
  ['rich_lion', 'DS'],
  ['phom', 'V8'],
])('the game %s uses the wallet %s', (game, wallet) => {
  expect(walletOf(game)).toBe(wallet)
})
