/*
 * Feeds damaged spin results to the three games, each with its view on the stage, and checks that
 * every round still ends. For each record, variants makes the damaged copies, and playAll plays
 * them one after another in the same game. It returns the copies after which no new spin was
 * possible, so a failure shows the records that blocked the game.
 */
import { afterEach, beforeAll, expect, it } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { leaveStage, openStage, standInForPortal } from '#core/testing'
import type { Component } from '#engine/component'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { Dader77View } from './dader77/Dader77View'
import { dader77 } from './dader77/rules'
import { SpinGame } from './kit/SpinGame'
import type { SpinResult, SpinRules } from './kit/SpinRules'
import { MiniPokerView } from './minipoker/MiniPokerView'
import { miniPoker } from './minipoker/rules'
import { BombRace } from './tq/BombRace'
import { tq } from './tq/rules'
import { TQView } from './tq/TQView'

beforeAll(() => openStage('minigames', 'cards', 'table'))
afterEach(leaveStage)

const common = { Balance: 5000, SpinID: 7, TotalBet: 100, IsJackpot: false, Jackpot: 900_000, EventFreeSpin: 0 }
const reels = { SlotsData: [1, 1, 1, 2, 3, 4, 5, 4, 2], PrizeLines: [{ LineID: 1 }], PaylinePrize: 600 }
const hand = { CardID1: 1, CardID2: 14, CardID3: 27, CardID4: 5, CardID5: 9 }

/** The same record again and again, each time with another field missing, null or written as text. */
const variants = (record: object) =>
  Object.entries(record).flatMap(([name, value]) => {
    // The computed key takes the field out, and the rest is the record without it.
    const { [name as never]: _, ...missing } = record
    // Only numbers get a text copy. The six fields of common, five of them numbers, give 5 x 3 + 2
    // = 17 variants.
    const text = typeof value === 'number' ? [{ ...record, [name]: String(value) }] : []
    return [missing, { ...record, [name]: null }, ...text]
  })

function playAll<Choice, Result extends SpinResult>(
  rules: SpinRules<Choice, Result>,
  open: (game: SpinGame<Choice, Result>) => Component,
  record: object,
) {
  const game = new SpinGame(rules, sampleConnection())
  stage.root.add(open(game).node)
  BalanceController.updateRealBalance(1_000_000)
  game.onJoinGame({ Jackpot: 1 })
  return variants(record).filter(result => {
    game.spinClicked()
    loop.step(0.3)
    game.onResult(result as Result)
    // Time passes in small steps, about five seconds in all, so that the steps of the round can
    // follow one another.
    for (let passed = 0; passed < 5; passed += 0.1) loop.step(0.1)
    return !game.canSpin
  })
}

it('a spin ends and the next one can begin, whatever the server leaves out of the result', () => {
  standInForPortal()
  expect([
    playAll(miniPoker, game => new MiniPokerView(game), {
      ...common,
      TotalPrize: 250,
      SlotData: [hand],
      PrizeData: [{ LineID: 1, PrizeID: 9, PrizeValue: 250 }],
    }),
    playAll(dader77, game => new Dader77View(game), { ...common, ...reels }),
    playAll(tq, game => new TQView(game, new BombRace()), { ...common, ...reels, KernelData: [8, 7], FreeSpin: 0 }),
  ]).toEqual([[], [], []])
})
