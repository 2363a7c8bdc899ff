/*
 * Opens the windows of a slot, presses their buttons by caption, and checks which calls they send
 * and what can be pressed afterwards. Each test gets a new sample game with its popups on the
 * stage. The calls of that game collect in a list, and the test plays the server: it passes
 * results to the game or refuses a call through the connection. Windows change with time, so the
 * tests step the loop between a press and a check.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { PopupController } from '#core/popups/PopupController'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { button, press } from '#engine/testButtons'
import { PageView } from '#engine/widgets/pageView'
import { slotPopups } from '../../engine/popups/slotPopups'
import type { BonusGame, X2Result } from '../../engine/results'
import type { SlotGame } from '../../engine/SlotGame'
import { sampleBonus, sampleGame } from '../../engine/sampleGame'
import { haitac, load } from './haitac.game'

let game: SlotGame
let calls: unknown[][]
let connection: ReturnType<typeof sampleGame>['connection']
let told: string[]

beforeAll(async () => {
  await openStage()
  await load(() => {})
})
beforeEach(() => {
  ;({ game, connection, calls } = sampleGame())
  game.popups.setPopupView(stage.root, slotPopups(game, haitac))
  told = []
  // A plain object takes the place of the message view. It keeps the texts for the tests and
  // ignores wins.
  PopupController.setPopupSlotsView({
    alive: true,
    showSlotsMessage: text => void told.push(text),
    showSlotsWin: () => {},
  })
})
afterEach(() => stage.root.destroyChildren())

const pass = (seconds: number) => {
  for (let passed = 0; passed < seconds - 1e-9; passed += 0.1) loop.step(0.1)
}
/**
 * The button must exist in either case. This tells whether it can be pressed now.
 */
const answers = (caption: string) => !!button(caption).view.accessible

function openBonus(record: Partial<BonusGame> = {}) {
  const prizes: number[] = []
  // The list is returned while it is still empty, and the prize is added when the bonus game
  // closes.
  game.on('bonusClosed', prize => prizes.push(prize))
  game.openBonus({ ...sampleBonus, ...record })
  loop.step(0.01)
  return prizes
}

it('plays a bonus game: chests until one is empty, then a door, then the prize that the server has sent', () => {
  const prizes = openBonus()
  pass(2.1)
  for (const place of [4, 1, 9, 2]) {
    press(`Rương ${place}`)
    // While one chest opens, the others cannot be pressed. A second later they can, but the opened
    // one stays closed to the player.
    expect(answers('Rương 12')).toBe(false)
    pass(1)
    expect([answers('Rương 12'), answers(`Rương ${place}`), answers('CHƠI NHANH')]).toEqual([true, false, true])
  }
  press('Rương 12')
  game.onBonusOver(5_000_000)
  pass(1)
  expect([answers('Rương 7'), answers('CHƠI NHANH')]).toEqual([false, false])
  pass(0.7)
  press('Cửa 2')
  pass(4.3)
  // Picks are numbered from 1 in the order in which they are made, so chest 9, the third, is sent
  // as step 3 with place 9. The door is not sent at all.
  const picks = [4, 1, 9, 2, 12].map((place, at) => ['playBonus', at + 1, place])
  expect([calls, prizes, game.state.bonus]).toEqual([picks, [sampleBonus.PrizeValue], null])
})

it('continues a bonus game that the player has left, and asks the server to finish it after 15 s', () => {
  const prizes = openBonus({ CurrentStep: 2, Position: '2,5,' })
  expect([answers('Rương 2'), answers('Rương 5'), answers('Rương 6')]).toEqual([false, false, true])
  press('Rương 6')
  pass(14.8)
  // Two picks were made earlier, so this one is step 3. After 14.8 s nothing more has been sent.
  expect(calls).toEqual([['playBonus', 3, 6]])
  pass(0.4)
  // Now 15.2 s have passed since the pick. Step 12 is not a pick but asks the server to finish.
  expect(calls.at(-1)).toEqual(['playBonus', 12, 1])
  game.onBonusOver(5_000_000)
  press('Nhận thưởng')
  expect(prizes).toEqual([sampleBonus.PrizeValue])
})

it('opens nothing more when all picks are made, and asks the server only once to finish the bonus game', () => {
  openBonus({ CurrentStep: 5, Position: '1,2,3,4,5,' })
  expect(answers('Rương 6')).toBe(false)
  press('CHƠI NHANH')
  press('CHƠI NHANH')
  expect(calls).toEqual([['playBonus', 12, 1]])
})

it('opens the bonus game again with the state of the server after a refused pick', () => {
  openBonus()
  pass(2.1)
  press('Rương 4')
  connection.answer(0, -99)
  const joined = { AccountID: 1, RoomID: 2, BetValue: 1000, IsPlayTry: false, Account: { TotalStar: 1 } }
  const SpinData = { Jackpot: 1, PaylinePrize: 0, TotalFreeSpin: 0 }
  const BonusGame = { ...sampleBonus, CurrentStep: 2, Position: '5,6,' }
  game.onJoinGame({ ...joined, SpinData, BonusGame })
  loop.step(0.01)
  // Chest 4 was refused and can be chosen again. Chests 5 and 6 are open because the server names
  // them in Position.
  expect(['Rương 4', 'Rương 5', 'Rương 6'].map(answers)).toEqual([true, false, false])
})

const turn = (result: Partial<X2Result>): X2Result => ({
  Balance: 1,
  Step: 1,
  RoundPrize: 2000,
  TotalPrize: 2000,
  IsStop: false,
  ...result,
})

function openX2() {
  game.offerX2(1000, null)
  game.x2Clicked()
  loop.step(0.01)
}

// The columns after the result are the seconds until the window must be closed, whether the
// double-up goes on, and the message. A RoundPrize of 0 means that the turn is lost. Step 3 is the
// last of three turns, and IsStop at an earlier step with a prize means that the player has
// stopped.
it.each([
  ['a turn won', turn({}), 0, true, ''],
  ['the last turn won', turn({ Step: 3, IsStop: true }), 2, false, 'Bạn đã thắng cược'],
  ['a turn lost', turn({ RoundPrize: 0, TotalPrize: 0, IsStop: true }), 2, false, 'Bạn đã thua cược'],
  ['the player stops', turn({ IsStop: true }), 0, false, ''],
])('the double-up: %s', (_, result, closesAfter, goesOn, message) => {
  openX2()
  press('Lá 3')
  // A second card before the answer must do nothing, so there is a single call below.
  press('Lá 4')
  expect([calls, answers('DỪNG LẠI')]).toEqual([[['playX2Game']], false])
  const balance = vi.fn()
  const label = { updateBalance: balance }
  BalanceController.addBalanceView(label)
  game.onX2Result(result)
  // The new balance must not reveal the result before the card is turned over.
  expect(balance).not.toHaveBeenCalled()
  pass(0.9)
  // By now the card has been turned over, and the balance may be shown.
  expect(balance).toHaveBeenCalledWith(result.Balance)
  BalanceController.removeBalanceView(label)
  expect(told.join()).toBe(message)
  pass(closesAfter)
  expect(game.state.doubleUp !== null).toBe(goesOn)
  if (!goesOn) return
  press('CHƠI TIẾP')
  expect(answers('Lá 3')).toBe(true)
  press('DỪNG LẠI')
  expect(calls.at(-1)).toEqual(['finishX2Game'])
})

it('continues the double-up with the state of the server after a refused turn', () => {
  openX2()
  press('Lá 1')
  connection.answer(0, -1008)
  const joined = { AccountID: 1, RoomID: 2, BetValue: 1000, IsPlayTry: false, Account: { TotalStar: 1 } }
  const SpinData = { Jackpot: 1, PaylinePrize: 0, TotalFreeSpin: 0 }
  // The answer to joining contains the unfinished double-up, and that makes the cards playable
  // again.
  game.onJoinGame({ ...joined, SpinData, X2Game: { Step: 1, RoundPrize: 2000 } })
  expect(answers('Lá 1')).toBe(true)
  press('DỪNG LẠI')
  expect(calls.at(-1)).toEqual(['finishX2Game'])
})

it('uses each new choice of lines at once', () => {
  game.popups.createBetLinesView()
  loop.step(0.01)
  const chosen = (caption: string) => {
    press(caption)
    return game.state.lines.join()
  }
  expect(chosen('Dòng lẻ')).toBe('1,3,5,7,9,11,13,15,17,19,21,23,25')
  expect(chosen('Dòng chẵn')).toBe('2,4,6,8,10,12,14,16,18,20,22,24')
  expect(['Bỏ chọn', 'Dòng 7', 'Dòng 1', 'Dòng 7'].map(chosen)).toEqual(['1', '1,7', '7', ''])
  expect(chosen('Tất cả').split(',').length).toBe(25)
})

it('turns from the first page of the rules back to the last one, and from the last one to the first', () => {
  game.popups.createHelpView()
  loop.step(0.01)
  const pageNow = () => {
    // Searches the tree in depth and keeps the first page view that it finds.
    const find = (node = stage.root): PageView | null =>
      node.get(PageView) ?? node.children.reduce<PageView | null>((found, child) => found ?? find(child), null)
    return find()!.index
  }
  press('Trang trước')
  const last = pageNow()
  press('Trang sau')
  // The pages are counted from 0, so 3 is the last of four.
  expect([last, pageNow()]).toEqual([3, 0])
})
