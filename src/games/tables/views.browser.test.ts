/*
 * Checks the looks of six tables and two views that must cope with a player who leaves and comes
 * back. The sheets are loaded once for all tests, and the stage is left after each. The last two
 * tests lead a LiveTable through its phases by hand over a sample connection, and move time on
 * with loop.step instead of waiting.
 */
import { afterEach, beforeAll, expect, it } from 'vitest'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { leaveStage, openStage, textsIn } from '#core/testing'
import { announce } from '#engine/announce'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { HandsView } from './baccarat/HandsView'
import { look as baccaratLook } from './baccarat/look'
import { BacaratMapGameState, baccarat } from './baccarat/rules'
import { look as bauCuaLook } from './baucua/look'
import { look as dragonTigerLook } from './dragontiger/look'
import { LiveTable } from './kit/LiveTable'
import { TableSeats } from './kit/TableSeats'
import { look as phiXeLook } from './phixe/look'
import { look as sicboLook } from './sicbo/look'
import { look as xocDiaLook } from './xocdia/look'

beforeAll(() =>
  openStage('table', 'tables', 'cardroom', 'cards', 'baccarat', 'baucua', 'dragontiger', 'sicbo', 'phixe', 'xocdia'),
)
afterEach(() => {
  // The loop is shared, so a test that fails while the page counts as hidden must not leave it
  // paused for the next one.
  loop.paused = false
  return leaveStage()
})

const looks = { baccaratLook, bauCuaLook, dragonTigerLook, phiXeLook, sicboLook, xocDiaLook }

it('a table that is opened again draws all its names again, as closing it has destroyed them', () => {
  const shared = Object.entries(looks).filter(([, look]) => {
    const first = new Set(look().gates.map(({ title }) => title))
    // Gates without a title are left out: undefined would be found in the first set, too, and
    // count as shared.
    return look().gates.some(({ title }) => title && first.has(title))
  })
  expect(shared).toEqual([])
})

it.each([
  ['arrives while the page is hidden', true],
  ['is being shown when the page is hidden', false],
])('Baccarat: who comes back to a result that %s sees all cards at once', (_, isHiddenBefore) => {
  const table = new LiveTable(baccarat, sampleConnection())
  stage.root.add(new HandsView(table).node)
  // Stands in for the browser: hiding only pauses the loop, and the event is sent on the return,
  // after the loop may run again.
  const hide = (hidden: boolean) => {
    loop.paused = hidden
    if (!hidden) document.dispatchEvent(new Event('visibilitychange'))
  }
  const result = {
    GateData: '2',
    PlayerCard1: 3,
    PlayerCard2: 5,
    PlayerCard3: 0,
    BankerCard1: 1,
    BankerCard2: 2,
    BankerCard3: 4,
  }
  const heard = () => document.querySelector('[role=status]')?.textContent
  // Empties the status line, as both cases wait for the same words and the first could answer for
  // the second.
  announce('')
  table.enter(BacaratMapGameState.BETTING, 1)
  if (isHiddenBefore) hide(true)
  table.enter(BacaratMapGameState.SHOW_RESULT, 1, { result, seconds: 18 })
  if (!isHiddenBefore) {
    // After 0.2 seconds the cards are still being shown, so nothing may have been announced yet.
    loop.step(0.2)
    expect(heard()).toBe('')
    hide(true)
  }
  // The check follows without a step of the loop, so the return alone must bring up the result.
  // The cards make 3 + 5 + 0 = 8 and 1 + 2 + 4 = 7.
  hide(false)
  expect(heard()).toBe('Player 8, Banker 7')
  table.end()
})

it('who comes back while the cards are turned over does not see his new balance yet', () => {
  const table = new LiveTable(baccarat, sampleConnection())
  stage.root.add(new TableSeats(table, baccaratLook().seats).node)
  const join = (Balance: number) => table.join({ NickName: 'An', Avatar: 1, Balance })
  // Each look moves the time on by four seconds. The first one therefore still falls within the 16
  // seconds of the result.
  const seen = () => {
    loop.step(4)
    return textsIn(stage.root)
  }
  join(1000)
  table.enter(BacaratMapGameState.SHOW_RESULT, 1, { seconds: 16 })
  table.connected(false)
  join(5000)
  expect(seen()).toContain('1.000')
  table.end()
  expect(seen()).toContain('5.000')
})
