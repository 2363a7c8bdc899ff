/*
 * Plays whole games against the sandbox portal. `enter` joins a room and gives each test the game,
 * the list of sent calls and a way to wait for a phase; `next` fixes the coming cards beforehand.
 * Time limits are passed by stepping the engine's loop, while answers are awaited by polling. Each
 * test calls `leave` at its end, so that the next one starts with no open window.
 */
import { expect, it } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { moneyOrderText } from '#core/net/answer'
import { loop } from '#engine/loop'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { cardsFrom } from '../kit/cards'
import { openCaoThap } from './openCaoThap'
import { Guess } from './rules'

const hub = 'hiLoHub'
const portal = useGamePortal()
const { told } = portal

async function enter() {
  const root = openRoot()
  const { game, connection: line } = openCaoThap()
  // As the picture of a card would tell it.
  game.on('deal', () => setTimeout(game.cardShown))
  // The root gets the connection before it is opened, and nothing else happens until the game
  // reports that it is in the room.
  root.attach(line)
  line.open()
  await expect.poll(() => game.state.isInRoom).toBe(true)
  // Drops the calls made while joining, so `sent` lists only what the test itself causes.
  portal.control.clearCalls()
  const sent = () =>
    portal.control
      .calls({})
      .filter(({ path }) => path.includes(hub))
      .map(({ path }) => path.split('/').at(-1))
  const leave = () => {
    game.end()
    root.destroy()
  }
  // Waits for both values together: the phase alone does not tell whether a request is still
  // waiting for its answer.
  const reaches = (phase: string) => expect.poll(() => [game.state.phase, game.state.isAsked]).toEqual([phase, false])
  return { game, sent, leave, reaches }
}

const next = (cards: string) => {
  for (const card of cardsFrom(cards)) portal.control.force({ game: 'caothap', result: card })
}

it('allows what the cards allow, sends each press once, and pays what stands on the table', async () => {
  const { game, sent, leave, reaches } = await enter()
  next('As 2h 9c')
  game.startClicked()
  // The second press must send nothing; the list of calls at the end holds a single `StartGame`.
  // The room change after it must be refused with a message.
  game.startClicked()
  game.chooseRoom(2)
  await reaches('choosing')
  // The first card is an ace, so "higher" is impossible, and one card is not yet enough to
  // collect.
  expect([game.canGuess(Guess.HIGHER), game.canGuess(Guess.LOWER), game.canCollect]).toEqual([false, true, false])
  game.guessClicked(Guess.LOWER)
  game.guessClicked(Guess.LOWER)
  await reaches('choosing')
  // After the two only "higher" is left, and the second card allows collecting.
  expect([game.canGuess(Guess.HIGHER), game.canGuess(Guess.LOWER), game.canCollect]).toEqual([true, false, true])
  game.guessClicked(Guess.HIGHER)
  await expect.poll(() => game.state.cards.length).toBe(3)
  const { MoneyCenter } = game.state.offer!
  const balance = BalanceController.getBalance()
  game.collectClicked()
  await reaches('over')
  expect([game.state.end, BalanceController.getBalance()]).toEqual([
    { isLost: false, prize: MoneyCenter },
    balance + MoneyCenter,
  ])
  // The finished game stays in `over` for a while before it returns to `idle`; 2.1 seconds are
  // enough to pass that.
  loop.step(2.1)
  expect([game.state.phase, sent()]).toEqual(['idle', ['StartGame', 'Spin', 'Spin', 'NewGame']])
  expect(told).toEqual(['Không thể đổi mức cược khi ván chơi chưa kết thúc!'])
  leave()
})

it('a refused or unheard guess can be made again; a game goes on after a lost connection and in a new window', async () => {
  const first = await enter()
  const { game, reaches } = first
  next('9s Jh')
  game.startClicked()
  await reaches('choosing')
  portal.control.fault({ target: `${hub}/Spin`, kind: 'refuse', code: -1003, message: '' })
  game.guessClicked(Guess.HIGHER)
  await reaches('choosing')
  portal.control.fault({ target: `${hub}/Spin`, kind: 'ignore' })
  game.guessClicked(Guess.HIGHER)
  // The three calls are `StartGame`, the refused `Spin` and the ignored `Spin`. Waiting for them
  // makes sure that the last guess has left before time is moved on.
  await expect.poll(() => first.sent().length).toBe(3)
  // Moves past the time that the game waits for an answer, after which the guess must be possible
  // again.
  loop.step(10.1)
  await expect.poll(() => game.canGuess(Guess.HIGHER)).toBe(true)
  game.guessClicked(Guess.HIGHER)
  await expect.poll(() => game.state.cards.length).toBe(2)
  first.leave()

  const again = await enter()
  await again.reaches('choosing')
  expect(again.game.state.cards).toEqual(cardsFrom('9s Jh'))
  next('Kd')
  // The forced king is higher than the jack on the table, so "lower" loses and the prize is 0.
  again.game.guessClicked(Guess.LOWER)
  await again.reaches('over')
  expect(again.game.state.end).toEqual({ isLost: true, prize: 0 })
  again.leave()
})

it('tells that a game may have been paid when PLAY has no answer', async () => {
  const { game, leave, sent } = await enter()
  portal.control.fault({ target: `${hub}/StartGame`, kind: 'ignore' })
  game.startClicked()
  await expect.poll(() => sent().length).toBe(1)
  loop.step(10.1)
  await expect.poll(() => game.canStart).toBe(true)
  expect(told).toEqual([moneyOrderText])
  leave()
})

it('keeps an open game when the room is told once more, and pays its first card after a return', async () => {
  const first = await enter()
  next('9s')
  first.game.startClicked()
  await first.reaches('choosing')
  first.leave()

  const { game, leave, reaches } = await enter()
  await reaches('choosing')
  // A second join message must neither reset the phase nor drop the card on the table.
  game.onJoinGame({ Jackpot: 7_000_000 })
  loop.step(3)
  // Here a single card can be collected, unlike in the first test, because the game was resumed
  // after a return.
  expect([game.state.phase, game.canCollect]).toEqual(['choosing', true])
  game.collectClicked()
  await reaches('over')
  expect([game.state.end, told]).toEqual([{ isLost: false, prize: 1000 }, []])
  leave()
})
