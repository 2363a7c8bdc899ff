/*
 * Plays whole spins against the sandbox portal with a forced result, and compares what was sent,
 * what was won and how the balance changed. The play helper drives the game through its phases by
 * hand, in the order that a round needs.
 */
import { expect, it, vi } from 'vitest'
import { loop } from '#engine/loop'
import { openRoot, useGamePortal } from '#sandbox/gameTesting'
import { dader77 } from '../dader77/rules'
import { openGame } from '../kit/openGame'
import type { SpinRules } from '../kit/SpinRules'
import { tq } from '../tq/rules'
import type { ReelResult } from './ReelView'

const portal = useGamePortal()

const balance = () => portal.control.accounts().find(({ userName }) => userName === 'demo01')!.Balance

/** One spin with this result. Gives what was sent, what it won, and what is left of the balance then. */
async function play<Choice, Result extends ReelResult>(rules: SpinRules<Choice, Result>, choice: Choice) {
  const root = openRoot()
  const { game, connection: line } = openGame(rules)
  root.attach(line)
  line.open()
  await expect.poll(() => game.canSpin).toBe(true)
  const before = balance()
  const ends = vi.fn()
  game.on('end', ends)
  game.choose(choice)
  game.spinClicked()
  await expect.poll(() => game.state.phase).toBe('turning')
  // The test itself reports the stopped columns, and does so only once the phase is turning.
  game.columnsStopped()
  loop.step(5)
  game.end()
  root.destroy()
  const [{ kind, prize }] = ends.mock.calls[0]!
  const sent = portal.control.calls({ target: `${rules.hub}/Spin` }).at(-1)?.input
  return { sent, kind, prize, paid: balance() - before }
}

it('plays the lines that were chosen, each for its stake', async () => {
  portal.control.force({ game: '777', result: [2, 2, 2, 3, 3, 3, 4, 5, 6] })
  expect(await play(dader77, [2, 3])).toMatchObject({ sent: [1, '2,3', 1], kind: 'win', prize: 6000, paid: 5800 })
})

it('plays all lines for one stake, and two equal symbols beside them multiply the win', async () => {
  portal.control.force({ game: 'tq', result: { grid: [1, 1, 1, 2, 3, 4, 5, 4, 2], kernel: [8, 8] } })
  // One stake of 100 covers all lines.
  expect(await play(tq, null)).toMatchObject({ sent: [1, 1], kind: 'win', prize: 2000, paid: 1900 })
})
