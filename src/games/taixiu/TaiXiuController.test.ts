/*
 * Checks what the controller tells its listeners when records are incomplete, the connection
 * breaks or the player changes, and how pastOf adds up dice. open registers a listener that notes
 * the latest stakes and every award, so the tests judge by what was heard. The sessions are in the
 * betting state unless a test says otherwise.
 */
import { afterEach, expect, it } from 'vitest'
import { TaiXiuState } from '#core/config/taixiu'
import type { SessionInfo } from './records'
import { pastOf, type Stakes } from './session'
import { DiceController } from './TaiXiuController'
import { taiXiu } from './table'

const { BETTING, RESULT } = TaiXiuState
const session = (SessionID: number, more: Partial<SessionInfo> = {}): SessionInfo => ({
  SessionID,
  CurrentState: BETTING,
  Ellapsed: 20,
  TotalBetTai: 900_000,
  TotalBetXiu: 700_000,
  ...more,
})

/**
 * Does nothing at first, so that the cleanup can also run after a test that has opened no
 * controller.
 */
let leave = () => {}
afterEach(() => leave())

function open() {
  const controller = new DiceController(taiXiu)
  const seen: { own?: Stakes['own']; awards: number[] } = { awards: [] }
  leave = controller.add({
    updateStakes: ({ own }) => void (seen.own = own),
    playEffectWin: award => void seen.awards.push(award),
  })
  return { controller, seen }
}

it("keeps the player's stake when the table's record does not contain it, until the next session", () => {
  const { controller, seen } = open()
  controller.updateInfo(session(1))
  controller.updateBetInfo(0, 50_000)
  // The first record has no stakes of the player and the second has zeros. Neither may wipe out
  // the 50,000.
  controller.updateInfo(session(1))
  controller.updateInfo(session(1, { TotalTai: 0, TotalXiu: 0 }))
  expect(seen.own).toEqual([50_000, 0])
  controller.updateConnection(false)
  controller.updateInfo(session(1))
  expect(seen.own).toEqual([50_000, 0])
  // The new session number, and not the lost connection before it, sets the stake back to 0.
  controller.updateInfo(session(2))
  expect(seen.own).toEqual([0, 0])
})

it('does not tell the next player a win that the last one has not uncovered', () => {
  const { controller, seen } = open()
  controller.updateInfo(session(1))
  controller.updateBetInfo(0, 50_000)
  controller.updateInfo(session(1, { CurrentState: RESULT }))
  controller.cover()
  // The win comes while the result is covered, so it is held back. Logging out has to drop it, or
  // uncover() would tell it to whoever plays next.
  controller.playEffectWin(990_000)
  controller.disconnectAndLogout()
  controller.uncover()
  expect(seen).toEqual({ own: [0, 0], awards: [] })
})

it('adds up dice that the server writes as text', () => {
  // Adding text would join the digits instead of giving 1 + 2 + 3 = 6. The cast lets the text pass
  // where the type asks for numbers.
  const Result = { Dice1: '1', Dice2: '2', Dice3: '3' } as never
  expect(pastOf(session(1, { Result }))).toMatchObject({ DiceSum: 6, FirstDice: 1 })
})
