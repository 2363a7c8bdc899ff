/*
 * Checks that only listed amounts become numbers, and that null or broken JSON gives null instead
 * of an exception.
 */
import { expect, test } from 'vitest'
import { parseMessage } from './parseMessage'

test.each([
  ['an amount as text', '{"BetValue":"1000","Name":"1000"}', { BetValue: 1000, Name: '1000' }],
  ['no message', 'null', null],
  ['half a message', '{"M":', null],
])('%s', (_, text, message) => {
  expect(parseMessage(text)).toEqual(message)
})
