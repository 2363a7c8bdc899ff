/*
 * Checks how `BetNews` combines answers and messages, using a sample connection whose calls are
 * ended by their index.
 */
import { expect, it } from 'vitest'
import { BetNews } from './BetNews'
import { sampleConnection } from './sampleConnection'

function play() {
  const connection = sampleConnection()
  const news = new BetNews()
  const ends: string[] = []
  const bet = () =>
    news.send(
      connection,
      hub => hub.bet(1000, 1),
      ({ is }) => void ends.push(is),
    )
  return { connection, news, ends, bet }
}

// The one message belongs to the oldest bet, so only the first silence becomes 'taken'.
it('counts a bet as taken when only its answer was lost', () => {
  const { connection, news, ends, bet } = play()
  bet()
  bet()
  news.arrived()
  connection.giveUp(0)
  connection.giveUp(1)
  expect(ends).toEqual(['taken', 'silent'])
})

// A message with no bet waiting is not saved up. The later one goes to the answered second bet, so
// the third stays 'cut'.
it('still reports a lost bet after a bet in another window, and after a message that came later than its answer', () => {
  const { connection, news, ends, bet } = play()
  news.arrived()
  bet()
  connection.giveUp(0)
  bet()
  connection.answer(1, 0)
  bet()
  news.arrived()
  connection.cut()
  expect(ends).toEqual(['silent', 'taken', 'cut'])
})
