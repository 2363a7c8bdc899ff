import { expect, test } from 'vitest'
import { parseMessage } from './parseMessage'

test.each([
  ['a list', '{"M":[{"A":[{"PrizeLines":null}]}]}', { M: [{ A: [{ PrizeLines: [] }] }] }],
  ['a record', '{"BetLogs": null}', { BetLogs: {} }],
  ['other fields stay null', '{"BonusData":null,"constructor":null}', { BonusData: null, constructor: null }],
  ['an amount as text', '{"BetValue":"1000","Name":"1000"}', { BetValue: 1000, Name: '1000' }],
  ['no message', 'null', null],
  ['half a message', '{"M":', null],
])('%s', (_, text, message) => {
  expect(parseMessage(text)).toEqual(message)
})
