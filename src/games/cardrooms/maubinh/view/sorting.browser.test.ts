/*
 * Plays the arranging of cards on a real stage, with the table view and its sorting view together.
 * The first test swipes over the canvas and records the orders that reach the listener; the second
 * feeds pushes by hand and steps the loop to pass the time of dealing.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { PopupController } from '#core/popups/PopupController'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { swipe } from '#engine/testing'
import { now } from '#engine/wallclock'
import { MB_SORT_CHI } from '../codes'
import type { Order } from '../hand/order'
import { sampleTable } from '../sampleTable'
import { ownSeat } from '../table'
import { MB_InfoView } from './MB_InfoView'
import { handPlace } from './places'

beforeAll(() => openStage('cards', 'table', 'maubinh'))

/** From place to place, or to a point from the middle of the screen, which is as large as the design. */
async function drag(...to: (number | readonly [x: number, y: number])[]) {
  // Fingers touch what is drawn.
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame)
  // Places count from the middle with y upwards, the canvas from its top left corner with y
  // downwards. The point [-600, 380] becomes (99, 13).
  const points = to.map(goal => {
    const { x, y } = typeof goal === 'number' ? handPlace(goal) : { x: goal[0], y: goal[1] }
    return [699 + x, 393 - y] as const
  })
  swipe(stage.canvas!, ...points)
}

it('a card changes places with the one on which it is let go, and the server hears of it', async () => {
  const told: Order[] = []
  const info = new MB_InfoView()
  info.sorting.listener = {
    checkChi: order => void told.push(order),
    finishGame: () => {},
    moved: () => info.redraw(),
  }
  stage.root.add(info)
  const table = sampleTable()
  const { cards } = ownSeat(table)!
  info.show(table, null)
  loop.step(0.1)
  await drag(1, 6, 11)
  // The finger passes place 6, but the place under it at the end decides. The first order told
  // comes from show, which asks for a check of a new hand.
  const swapped = Object.assign([...cards], { 1: cards[11], 11: cards[1] })
  expect(told).toEqual([cards, swapped])

  // Let go where no place is, it goes back.
  await drag(1, [-600, 380])
  expect(told).toHaveLength(2)

  // When the time is over, nothing moves any more.
  info.show({ ...table, layDownAt: now() + 500 }, 'updateConnectionStatus')
  await drag(1, 6)
  expect(told).toHaveLength(2)
})

it('what the server says of a dealt hand waits until the player sees all his cards', () => {
  const info = new MB_InfoView()
  stage.root.add(info)
  const message = vi.spyOn(PopupController, 'showMessageError')
  const table = sampleTable()
  const answered = { ...table, check: { ...table.check!, state: MB_SORT_CHI.BINH_LUNG } }
  info.show({ ...table, check: null }, 'startGame')
  info.show(answered, 'checkSortChi')
  // Dealing takes 13 * 0.045 + 0.4 = 0.985 seconds: the first half second ends before that, the
  // second one after it.
  loop.step(0.5)
  expect(message).not.toHaveBeenCalled()
  loop.step(0.5)
  // Showing the same answer again must not repeat the message, which appears only while the
  // misarranged sign is still off.
  info.show(answered, 'updateConnectionStatus')
  expect(message).toHaveBeenCalledExactlyOnceWith('Binh Lủng')
})
