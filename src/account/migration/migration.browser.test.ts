import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { answers, button, fill, leaveStage, openStage, press, sent, standInForPortal, told } from '#core/testing'
import { Windows } from '#core/windows/Windows'
import { loop } from '#engine/loop'
import { player } from '../center/center.stage'
import * as moveDulm from './move-dulm.popup'
import * as updateAccount from './update-account.popup'

beforeAll(async () => {
  await openStage()
  Windows.include('move-dulm', moveDulm)
  Windows.include('update-account', updateAccount)
})
beforeEach(() => {
  standInForPortal()
  LoginController.setLoginResponse(player)
  LoginController.setLoginState(true)
})
afterEach(() => {
  LobbyController.setDulmOffCheckData(null)
  LoginController.setLoginState(false)
  leaveStage()
})

test('a player who has to move gets from the notice to the form, and moves only once', async () => {
  answers.DulmOffCheck = async () => ({ ResponseCode: 1, CutOffType: 1, UserType: 0, OtpNeed: false })
  let agree = (_reply: object) => {}
  answers.DulmOffUpdate = () => new Promise(resolve => (agree = resolve))
  LobbyController.createMoveDulmView()
  await expect.poll(() => button('CẬP NHẬT TÀI KHOẢN').activeInTree).toBe(true)
  press('CẬP NHẬT TÀI KHOẢN')
  loop.step(0.2)
  expect(Windows.get('move-dulm')).toBeNull()

  fill({ 'Tên đăng nhập mới': 'yen88', 'Tên nhân vật mới': 'HoangYen' })
  press('CẬP NHẬT')
  press('CẬP NHẬT')
  await expect.poll(() => sent.some(one => one.path === 'DulmOffUpdate')).toBe(true)
  agree({ ResponseCode: 1, Message: 'Xong' })
  await expect.poll(() => told).toEqual(['Xong'])
  const moves = sent.filter(({ path }) => path === 'DulmOffUpdate')
  expect(moves.map(({ body }) => body)).toEqual([{ UserName: 'yen88', NickName: 'HoangYen', Otp: '', Password: '' }])
  loop.step(0.2)
  expect(Windows.get('update-account')).toBeNull()
})

test('when the check fails, the notice can still be closed', async () => {
  answers.DulmOffCheck = async () => ({ ResponseCode: -1, Message: 'Để sau' })
  LobbyController.createMoveDulmView()
  await expect.poll(() => told).toEqual(['Để sau'])
  press('Đóng')
  loop.step(0.2)
  expect(Windows.get('move-dulm')).toBeNull()
})
