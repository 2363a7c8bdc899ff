/*
 * Checks how CardField times the turning of a card when show is called again before it is done.
 * loop.step moves the time, so the sums of the steps decide what has happened.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { loadSheets } from '#assets/sheets'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { CardView } from '../CardView'
import { CardField, type CardSpot } from './CardField'

beforeAll(async () => {
  const element = document.body.appendChild(document.createElement('main'))
  await Promise.all([stage.open({ element }), loadSheets('cards', 'table')])
})

it('a dealt card is turned over on its way, even if the table is shown again before', () => {
  const flip = vi.spyOn(CardView.prototype, 'flip')
  const field = new CardField()
  stage.root.add(field)
  const lying: CardSpot = { x: 200, y: 0, height: 120, face: 'card-A-spades' }
  field.show(new Map([['card', { ...lying, from: { x: 0, y: 0, height: 80 }, pause: 0.5 }]]))
  loop.step(0.1)
  // Place and face are unchanged, so neither the flight nor the waiting flip is stopped.
  field.show(new Map([['card', lying]]))
  loop.step(0.1)
  expect(flip).not.toHaveBeenCalled()
  // The flip is due at 0.5 + 0.22 / 2 = 0.61 seconds. This step goes from 0.2 to 0.7.
  loop.step(0.5)
  expect(flip).toHaveBeenCalledOnce()

  // A card that must go elsewhere before it was turned over is turned on the new way.
  const next: CardSpot = { ...lying, face: 'card-K-hearts', pause: 0.5 }
  field.show(new Map([['card', next]]))
  // The new x stops the flip that waits for 0.5 seconds. Another is planned after 0.11.
  field.show(new Map([['card', { ...next, x: -200, pause: 0 }]]))
  loop.step(0.3)
  expect(flip).toHaveBeenLastCalledWith('card-K-hearts')
})
