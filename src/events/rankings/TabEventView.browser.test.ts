/*
 * Runs ranking views on a real stage, with the portal's replies taken from `answers`. The first
 * test follows the menus of the jackpot race through its requests; the second opens three windows
 * whose replies contain null entries.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { answers, leaveStage, openStage, press, standInForPortal, textsIn, told } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { treasureTop } from '../treasure/windows/treasureTop'
import { jackpotRace } from './centre/races'
import { streaks } from './centre/streaks'
import { rankingWindow } from './rankingWindow'
import { TabEventView } from './TabEventView'
import { vpRace } from './vp'

/**
 * Lists the ranking requests as "game/jackpot". The request that fills the menus has no sbGameId
 * and so drops out.
 */
const requests = () =>
  (fetch as unknown as { mock: { calls: [unknown][] } }).mock.calls
    .map(([address]) => new URL(String(address)).searchParams)
    .filter(query => query.has('sbGameId'))
    .map(query => `${query.get('sbGameId')}/${query.get('sbJackpotId')}`)

beforeAll(() => openStage())
beforeEach(standInForPortal)
afterEach(leaveStage)

test('another game starts with its first jackpot, and a ranking that fails leaves no old one behind', async () => {
  const offered = (GameID: number) =>
    [1, 2].map(SBJackpotID => ({ GameID, SBJackpotID, SearchCode: `${GameID}.${SBJackpotID}` }))
  // Game 4 comes first here, yet the first request is for game 1: the menu takes its order from
  // the list of racing games, not from the reply.
  answers.GetSbSearchBox = async () => [...offered(4), ...offered(1)]
  answers.GetSbRanking = async () => [{ Username: 'An', GameID: 1, AwardValue: 5, EndDate: '' }]
  const view = new TabEventView(jackpotRace, { width: 930, height: 586 })
  stage.root.add(view)
  await expect.poll(() => textsIn(view.node)).toContain('An')

  press('Hũ: 1.1')
  press('1.2')
  await expect.poll(requests).toEqual(['1/1', '1/2'])
  await expect.poll(() => textsIn(view.node)).toContain('An')

  // From here the ranking fails while the menus keep their options, so the next choice still sends
  // a request.
  answers.GetSbRanking = async () => ({ ResponseCode: -1, Message: 'Hệ thống bận' })
  press('Trò chơi: Na Tra')
  press('Hải Tặc')
  await expect.poll(() => told).toEqual(['Hệ thống bận'])
  // Jackpot 2 was chosen before. The new game refills the second menu, which goes back to jackpot
  // 1.
  expect(requests().at(-1)).toBe('4/1')
  expect(textsIn(view.node)).not.toContain('An')
})

test.each([
  ['GetHonors', () => rankingWindow(vpRace)],
  ['GetEventHonors', () => rankingWindow({ ...streaks, rulesFirst: false })],
  ['GetCarrotUserHonor', treasureTop],
])('%s: the ranking is shown also when the server writes null among its entries', async (path, open) => {
  const entry = { Type: 1, UserName: 'An', GameAccountName: 'An', DisplayName: 'An' }
  const list = [null, entry, null]
  // One reply serves all three paths, as each window reads its entries from a different field.
  answers[path] = async () => ({ LstQuayHonors: list, LstEventHonors: list, List: list, CarrotUserHonorInfo: {} })
  // Without periods the streaks still load, because their request then falls back to recall code
  // 1.
  answers.GetEventSearchBox = async () => []
  const window = open()
  stage.root.add(window)
  loop.step(0.25)
  await expect.poll(() => textsIn(window.node).map(text => text.toLowerCase())).toContain('an')
})
