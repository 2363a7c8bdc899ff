/*
 * Tests two collecting views on a real stage. The first test feeds records straight into
 * `AccumulateView` and moves time on by stepping the loop by hand; the second sends a spin through
 * the game's own calls and reads the bar before and after the reels stop.
 */
import { beforeAll, expect, it } from 'vitest'
import { GameId } from '#core/config/games'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { picturesOf } from '../pictures'
import { type AccumulateGame, fullPoints, type SpinResult } from '../results'
import { sampleGame } from '../sampleGame'
import { AccumulateView } from './AccumulateView'
import { PointsView } from './PointsView'

beforeAll(() => openStage('thantai'))

const pass = (seconds: number) => {
  // Sums of 0.1 are inexact. The small margin avoids one step too many when the sum ends just
  // below `seconds`; `pass(2.6)` makes 26 steps.
  for (let passed = 0; passed < seconds - 1e-9; passed += 0.1) loop.step(0.1)
}

it('shows the pieces that the server sends, also in a new period and after a prize', () => {
  const { game } = sampleGame(GameId.RUZA_DOR)
  const view = new AccumulateView(game, picturesOf('thantai'))
  stage.root.add(view.node)
  const period = { Kernel: 1, EndTime: 120, PrizeValue: 0, Accumulate: '5000', SpinID: 7 }
  const after = (record: Partial<AccumulateGame>) => {
    view.onUpdateAccumulate({ ...period, Antiquity: 0, ...record })
    pass(0.1)
    return view.pieces
  }
  // The number can arrive as a string, which the view has to convert.
  expect(after({ Antiquity: '3' })).toBe(3)
  expect(after({ Antiquity: 5 })).toBe(5)
  // The server has begun a new period before the old one has ended here.
  expect(after({ Antiquity: 1 })).toBe(1)
  expect(after({ Antiquity: 9, EndTime: 0, PrizeValue: '90000' })).toBe(9)
  // With the 0.1 s inside `after`, 2.7 s have passed since the prize: more than the 2.5 s until
  // the win is shown, which clears the pieces, but less than the 2 s more until it ends.
  pass(2.6)
  expect(view.pieces).toBe(0)
  // This record arrives while the win is still shown, and must end it and show its own pieces.
  expect(after({ Antiquity: 2 })).toBe(2)
})

it('fills the bar of points when the reels have stopped, and never beyond its end', () => {
  const { game } = sampleGame(GameId.RUVO_RAZO)
  const view = new PointsView(game, 'coin')
  stage.root.add(view.node)
  const SpinData = { PointAccumulation: 0 }
  const result = { AccountID: 1, RoomID: 2, BetValue: 1000, Account: { TotalStar: 5_000_000 }, SpinData } as SpinResult
  // The first value of each pair equals the share after the previous spin, because a result alone
  // must not move the bar.
  const shares = [fullPoints / 2, fullPoints + 900, 0].map(PointAccumulation => {
    game.spinClicked()
    game.onResult({ ...result, SpinData: { ...result.SpinData, PointAccumulation } })
    const before = view.share
    game.reelsStopped()
    game.ready()
    return [before, view.share]
  })
  expect(shares).toEqual([
    [0, 0.5],
    [0.5, 1],
    [1, 0],
  ])
})
