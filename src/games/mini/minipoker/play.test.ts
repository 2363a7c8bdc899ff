/*
 * Plays the real game and connection against a test portal, without a window. Two clocks are at
 * work: `loop.step` moves the game's own time, while `expect.poll` waits for answers that come in
 * their own time. As no columns turn here, the tests call `columnsStopped` themselves to end a
 * spin. They compare the game's state, the spins that the server got and the messages in `told`.
 */
import { expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { moneyOrderText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { loop } from '#engine/loop'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { cardsFrom } from '../kit/cards'
import { openGame } from '../kit/openGame'
import { miniPoker } from './rules'

const hub = 'xpokerHub'
const portal = useGamePortal()
const { told } = portal

/** Spins that have reached the server since the game was entered. */
const spins = (before = 0) => portal.control.calls({ target: `${hub}/Spin` }).length - before

async function enter() {
  const root = openRoot()
  const { game, connection: line } = openGame(miniPoker)
  root.attach(line)
  line.open()
  await expect.poll(() => game.canSpin).toBe(true)
  // Spins that are already in the portal's record are subtracted, so `sent` starts from 0.
  const before = spins()
  const leave = () => {
    game.end()
    root.destroy()
  }
  return { game, leave, sent: () => spins(before) }
}

it('sends one spin for many presses, and keeps room and mode until it has ended', async () => {
  const { game, leave, sent } = await enter()
  portal.control.force({ game: 'minipoker', result: cardsFrom('Kh Ks 9c Kd 9h') })
  game.spinClicked()
  game.spinClicked()
  game.autoClicked()
  // Mode and room must not change under a spin. The state below still has 1 for both.
  game.choose(3)
  game.chooseRoom(2)
  loop.step(0.3)
  await expect.poll(() => game.state.phase).toBe('turning')
  const ends = vi.fn()
  game.on('end', ends)
  game.autoClicked()
  game.columnsStopped()
  // The second call must not end the spin again: `ends` sees one event. Its prize is 5000, the
  // stake 100 times 50 for a full house.
  game.columnsStopped()
  expect(ends.mock.calls.map(([{ kind, prize }]) => [kind, prize])).toEqual([['win', 5000]])
  expect(game.state).toMatchObject({ phase: 'idle', choice: 1, room: 1, isAuto: false })
  // The run of spins was ended in the pause: nothing more goes out.
  loop.step(6)
  loop.step(1)
  expect(sent()).toBe(1)
  leave()
})

it('sends a spin that is pressed ten seconds after the last one', async () => {
  const { game, leave, sent } = await enter()
  for (const spins of [1, 2]) {
    game.spinClicked()
    // The two steps make 0.25 together, just more than `press` in the rules, 0.2.
    loop.step(0.15)
    loop.step(0.1)
    await expect.poll(() => game.state.phase).toBe('turning')
    expect(sent()).toBe(spins)
    game.columnsStopped()
    // The next press comes 10.05 seconds after this one. A time limit left over from the first
    // spin would run out during the second and disturb it.
    loop.step(9.8)
  }
  leave()
})

it.each([
  ['refuses', 'refuse', 'Đặt cược lỗi (-15)'],
  ['says nothing', 'ignore', moneyOrderText],
] as const)(
  'a server that %s leaves the player able to spin again, and nothing is sent twice',
  async (_, kind, text) => {
    const { game, leave, sent } = await enter()
    portal.control.fault({ target: `${hub}/Spin`, kind, code: -15, message: '' } as never)
    game.autoClicked()
    loop.step(0.3)
    await expect.poll(sent).toBe(1)
    // A refusal comes by itself, but silence counts as a failure only after the game's clock has
    // moved on.
    if (kind === 'ignore') loop.step(10.1)
    await expect.poll(() => game.canSpin).toBe(true)
    expect(told).toEqual([text])
    expect(game.state.isAuto).toBe(false)
    // Six seconds are longer than any pause in the rules, so a run that had not ended would send
    // its next spin here.
    loop.step(6)
    expect(sent()).toBe(1)
    leave()
  },
)

it('a connection that drops under a spin says that money is in doubt, and takes the room again', async () => {
  const { game, leave, sent } = await enter()
  // The answer is held back for long enough that the spin is still open when the connection drops.
  portal.control.fault({ target: `${hub}/Spin`, kind: 'delay', seconds: 30 } as never)
  game.autoClicked()
  loop.step(0.3)
  await expect.poll(sent).toBe(1)
  portal.control.drop({ hub, forget: true })
  await expect.poll(() => game.state.isInRoom).toBe(false)
  expect(told).toEqual([moneyOrderText])
  // Nothing is called here to enter again: the game has to get back into the room by itself.
  await expect.poll(() => game.canSpin).toBe(true)
  expect([sent(), game.state.isAuto]).toEqual([1, false])
  leave()
})

it('says so when a lost connection ends auto play between two spins', async () => {
  const { game, leave } = await enter()
  game.autoClicked()
  loop.step(0.3)
  await expect.poll(() => game.state.phase).toBe('turning')
  game.columnsStopped()
  // The last spin has ended, so no money is in doubt and the message speaks only of auto play.
  portal.control.drop({ hub, forget: true })
  await expect.poll(() => game.state.isInRoom).toBe(false)
  expect([told, game.state.isAuto]).toEqual([['Mất kết nối, đã dừng tự động quay.'], false])
  leave()
})

it('auto play ends when the player is told that he plays on another device', async () => {
  const { game, leave, sent } = await enter()
  game.autoClicked()
  loop.step(0.3)
  await expect.poll(() => game.state.phase).toBe('turning')
  const news = vi.spyOn(PopupController, 'isOtherDevice', 'get').mockReturnValue(true)
  game.columnsStopped()
  loop.step(6)
  // The news is taken back before the last step, to show that auto play has really ended and does
  // not go on later.
  news.mockRestore()
  loop.step(1)
  expect([sent(), game.state.isAuto]).toEqual([1, false])
  leave()
})

it('free spins cost nothing, deal one hand and last as long as the server says', async () => {
  const { game, leave } = await enter()
  portal.control.force({ game: 'minipoker', result: { freeSpins: 1 } })
  game.choose(3)
  const spin = async () => {
    game.spinClicked()
    loop.step(0.3)
    await expect.poll(() => game.state.phase).toBe('turning')
    game.columnsStopped()
  }
  await spin()
  // Mode 3 was chosen, but free spins are played with `freeChoice`, which is 1.
  expect(game.state).toMatchObject({ freeSpins: 1, choice: 1 })
  // With an empty balance only a spin that costs nothing can go out.
  BalanceController.updateRealBalance(0)
  await spin()
  expect(game.state.freeSpins).toBe(0)
  // One less than the lowest stake, 100: with no free spins left, the next spin has to be paid and
  // is refused.
  BalanceController.updateRealBalance(99)
  game.spinClicked()
  expect(told).toEqual(['Số dư không đủ để quay'])
  leave()
})
