import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest'
import { GameId } from '#core/config/games'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { button, press } from '#engine/testButtons'
import { BonusPrizeId } from '../../engine/bonus/BonusPrizeId'
import { slotPopups } from '../../engine/popups/slotPopups'
import type { SlotGame } from '../../engine/SlotGame'
import { sampleBonus, sampleGame } from '../../engine/sampleGame'
import { load, ruvadiru } from './ruvadiru.game'

let game: SlotGame
let calls: unknown[][]

beforeAll(async () => {
  await openStage()
  await load(() => {})
})
beforeEach(() => {
  ;({ game, calls } = sampleGame(GameId.RUVADIRU))
  game.popups.setPopupView(stage.root, slotPopups(game, ruvadiru))
  const { P_KEY, P_LUCK } = BonusPrizeId
  const BonusData = [P_KEY, P_LUCK, P_LUCK].map(PrizeID => ({ PrizeID, PrizeValue: 1000, Multiplier: 1 }))
  // The player comes back to a bonus game in which he has already found a key.
  game.openBonus({ ...sampleBonus, BonusData, TotalStep: 3, CurrentStep: 1, Position: '5,' })
  loop.step(0.01)
})
afterEach(() => stage.root.destroyChildren())

const pass = (seconds: number) => {
  for (let passed = 0; passed < seconds - 1e-9; passed += 0.1) loop.step(0.1)
}
const answers = (caption: string) => !!button(caption).view.accessible

it('shows the chests after a lucky seal, sends the pick when one is opened, and shows the seals again', () => {
  press('Ấn 9')
  pass(3)
  expect(calls).toEqual([])
  press('Rương 2')
  press('Rương 4')
  pass(1.6)
  expect([answers('Ấn 5'), answers('Ấn 9'), answers('Ấn 1')]).toEqual([false, false, true])
  press('Ấn 1')
  loop.step(0.01)
  press('Rương 1')
  expect(calls).toEqual([
    ['playBonus', 2, 9],
    ['playBonus', 3, 1],
  ])
  // The game must notice when the last pick was lost, because the server would refuse all spins after that.
  expect(game.isWaiting).toBe(true)
  // The seals come back after 1.5 s. The result follows 2 s later, and closes by itself after 2 more seconds.
  pass(5.3)
  expect(game.state.bonus).not.toBeNull()
  pass(0.5)
  expect(game.state.bonus).toBeNull()
})

it('opens no chest without a connection, but lets the player try again', () => {
  press('Ấn 9')
  loop.step(0.01)
  const { playBonus } = game
  game.playBonus = () => false
  press('Rương 2')
  game.playBonus = playBonus
  press('Rương 2')
  expect(calls).toEqual([['playBonus', 2, 9]])
})

it('keeps the result in sight when the player presses a seal after he has asked the server to make the remaining picks', () => {
  press('CHƠI NHANH')
  press('Ấn 9')
  loop.step(0.01)
  game.onBonusOver(5_000_000)
  press('Ấn 9')
  pass(1.7)
  press('Nhận thưởng')
  expect(game.state.bonus).toBeNull()
  expect(calls).toEqual([['playBonus', 20, 1]])
})
