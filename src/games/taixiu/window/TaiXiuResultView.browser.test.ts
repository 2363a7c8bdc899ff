/*
 * Checks when a result becomes known to the player, with a real controller and a loop that is
 * stepped by hand. Three things must wait for the dice to be revealed: the entry in the history,
 * the prize and the refresh of the account. They are observed through isSeen, won and refreshed,
 * which start afresh for each test.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest'
import { loadSheets } from '#assets/sheets'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyController, type LobbyRoot } from '#core/controllers/LobbyController'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import type { SessionInfo } from '../records'
import { DiceController } from '../TaiXiuController'
import { taiXiu, taiXiuMd5 } from '../table'
import { TaiXiuInfoView } from './TaiXiuInfoView'
import { TaiXiuMd5ResultView } from './TaiXiuMd5ResultView'
import { TaiXiuResultView } from './TaiXiuResultView'

const { BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION } = TaiXiuState
const root = new Node()
Node.plant(root)

let controller: DiceController
let view: TaiXiuResultView
let refreshed: number
let won: number[]

/**
 * Sends one session update. As from the server, the dice are present only in the last two phases
 * and null before.
 */
const tell = (CurrentState: TaiXiuState, SessionID = 7) => {
  const isOver = CurrentState === RESULT || CurrentState === PREPARE_NEW_SESSION
  const Result = isOver ? { Dice1: 5, Dice2: 5, Dice3: 1 } : null
  controller.updateInfo({ SessionID, CurrentState, Ellapsed: 9, TotalBetTai: 0, TotalBetXiu: 0, Result } as SessionInfo)
}

function open() {
  view = new TaiXiuResultView(controller)
  root.add(view)
}

/**
 * The dice are 5 + 5 + 1 = 11, and the newest session stands first in the history. An empty
 * history gives false.
 */
const isSeen = () => controller.getGameHistory()[0]?.DiceSum === 11
const bowl = () => view.node.find('bat')!

beforeAll(() => loadSheets('ui', 'taixiu'))
beforeEach(() => {
  root.destroyChildren()
  refreshed = 0
  won = []
  LobbyController.setLobbyView({
    alive: true,
    refreshAccountInfo: async () => void refreshed++,
  } as Partial<LobbyRoot> as LobbyRoot)
  controller = new DiceController(taiXiu)
  // A view with a single handler. It records an award when the controller passes it on, which can
  // be later than the call of playEffectWin.
  controller.add({ playEffectWin: award => void won.push(award) })
})

it('the dice roll for a player who has waited for them, and the result counts once', () => {
  open()
  // The second RESULT repeats a session whose dice are already rolling, and must not throw them
  // again.
  for (const state of [BETTING, END_BETTING, RESULT, RESULT]) tell(state)
  controller.playEffectWin(9800)
  // The dice are revealed 2.5 seconds after the result: at 2.4 nothing is known yet, and the next
  // step leads to 2.6.
  loop.step(2.4)
  expect([isSeen(), won]).toEqual([false, []])
  loop.step(0.2)
  expect([isSeen(), won]).toEqual([true, [9800]])
  for (const state of [RESULT, PREPARE_NEW_SESSION]) tell(state)
  expect([refreshed, controller.getGameHistory().length]).toEqual([1, 1])
})

it('shows the dice of the MD5 table even if the server has sent null for some texts', () => {
  controller = new DiceController(taiXiuMd5)
  root.add(new TaiXiuMd5ResultView(controller))
  // The texts are null, not missing, and no prize or bowl is involved. The result must still be
  // revealed after the usual 2.5 seconds.
  const session = { SessionID: 7, Ellapsed: 9, TotalBetTai: 0, TotalBetXiu: 0, Md5Encript: null, Md5Decript: null }
  controller.updateInfo({ ...session, CurrentState: BETTING })
  controller.updateInfo({ ...session, CurrentState: RESULT, Result: { Dice1: 5, Dice2: 5, Dice3: 1 } })
  loop.step(2.6)
  expect(isSeen()).toBe(true)
})

it.each([RESULT, PREPARE_NEW_SESSION])(
  'shows the result at once to a player who opens the window in phase %i',
  phase => {
    tell(phase)
    open()
    // No step of the loop is needed: this view did not see the betting phase, so it lays the dice
    // down and reveals them in the same call.
    expect([isSeen(), refreshed]).toEqual([true, 1])
    // Opens a second window.
    view.node.destroy()
    open()
    // The second window reveals the same session again, yet it is neither added to the history nor
    // refreshed twice.
    expect([refreshed, controller.getGameHistory().length]).toEqual([1, 1])
  },
)

it('covers the dice for a player who wants to uncover them, until the session is over', () => {
  open()
  root.add(new TaiXiuInfoView(controller))
  tell(BETTING)
  controller.setIsNan(true)
  tell(RESULT)
  // Passes second 2, when the bowl is put over the dice. The next step passes 2.5, where the
  // reveal is skipped because the bowl is there.
  loop.step(2.1)
  loop.step(6)
  controller.playEffectWin(9800)
  // Second 3 is the one at which TaiXiuInfoView asks for the account. While the dice are covered
  // this must not lead to a refresh, as the new balance would tell the result.
  for (const seconds of [4, 3, 2]) controller.updateTimerInfo(seconds)
  expect([bowl().active, isSeen(), won, refreshed]).toEqual([true, false, [], 0])
  tell(PREPARE_NEW_SESSION)
  expect([bowl().active, isSeen(), won, refreshed]).toEqual([false, true, [9800], 1])
})

it('shows the result even if the player switches the bowl on too late', () => {
  open()
  tell(BETTING)
  tell(RESULT)
  // The bowl is asked for only once, at second 2. Switched on at 2.2 it no longer comes, and the
  // reveal at 2.5 takes place as usual.
  loop.step(2.2)
  controller.setIsNan(true)
  loop.step(0.4)
  expect(isSeen()).toBe(true)
})

it('drops dice that the player has not seen when the next session begins', () => {
  open()
  tell(BETTING)
  tell(RESULT)
  controller.playEffectWin(9800)
  // Clearing the table releases the prize that was held back, but the unseen dice do not enter the
  // history.
  tell(BETTING, 8)
  loop.step(3)
  expect([isSeen(), won]).toEqual([false, [9800]])
  // The view was waiting for session 8, so the dice of session 9 are laid down at once.
  tell(RESULT, 9)
  expect(isSeen()).toBe(true)
})
