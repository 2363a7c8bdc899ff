import { beforeAll, expect, it } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { GameId } from '#core/config/games'
import { loadFirstPictures } from '#core/pictures'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { picturesOf } from '../pictures'
import type { AccumulateGame } from '../results'
import { sampleGame } from '../sampleGame'
import { AccumulateView } from './AccumulateView'

beforeAll(async () => {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), ...loadFirstPictures(), loadSheet('thantai')])
})

const pass = (seconds: number) => {
  for (let passed = 0; passed < seconds - 1e-9; passed += 0.1) loop.step(0.1)
}

it('shows the pieces that the server tells, through a new period and a prize', () => {
  const { game } = sampleGame(GameId.RUZA_DOR)
  const view = new AccumulateView(game, picturesOf('thantai'))
  stage.root.add(view.node)
  const period = { Kernel: 1, EndTime: 120, PrizeValue: 0, Accumulate: '5000', SpinID: 7 }
  const after = (record: Partial<AccumulateGame>) => {
    view.onUpdateAccumulate({ ...period, Antiquity: 0, ...record })
    pass(0.1)
    return view.pieces
  }
  expect(after({ Antiquity: '3' })).toBe(3)
  expect(after({ Antiquity: 5 })).toBe(5)
  // The next period has begun on the server before this one ended here.
  expect(after({ Antiquity: 1 })).toBe(1)
  expect(after({ Antiquity: 9, EndTime: 0, PrizeValue: '90000' })).toBe(9)
  pass(2.6)
  expect(view.pieces).toBe(0)
  expect(after({ Antiquity: 2 })).toBe(2)
})
