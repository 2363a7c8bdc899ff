import { beforeEach, expect, test, vi } from 'vitest'
import { LobbyController } from '#core/controllers/LobbyController'
import { type Answer, moneyOrderText, unanswered } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { submitOrder } from './form'

let told: string[]
let refreshed: number

beforeEach(() => {
  told = []
  refreshed = 0
  const popups = { alive: true, setBusy() {}, showMessageError: (text: string) => told.push(text) }
  PopupController.setPopupView(popups as never)
  LobbyController.setLobbyView({ alive: true, refreshAccountInfo: () => refreshed++ } as never)
})

test('an order is sent once, and the balance is loaded again even if the answer was lost', async () => {
  let lose = () => {}
  const send = vi.fn(() => new Promise<Answer<unknown>>(resolve => (lose = () => resolve(unanswered(moneyOrderText)))))
  const order = () => submitOrder({ checks: [], send })
  const first = order()
  expect(await order()).toBeNull()
  expect(send).toHaveBeenCalledTimes(1)
  lose()
  expect(await first).toBeNull()
  expect(told).toEqual([moneyOrderText])
  expect(refreshed).toBe(1)
})

test('a form with an empty field is not sent', async () => {
  const send = vi.fn()
  const checks = [
    [true, 'Vui lòng nhập số tiền'],
    ['', 'Vui lòng nhập mã OTP'],
    ['', 'Vui lòng nhập lý do'],
  ] as const
  expect(await submitOrder({ checks, send })).toBeNull()
  expect(told).toEqual(['Vui lòng nhập mã OTP'])
  expect(send).not.toHaveBeenCalled()
})
