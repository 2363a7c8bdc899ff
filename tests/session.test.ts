import { afterAll, afterEach, beforeAll, expect, test } from 'vitest'
import { closeBrowser, openPortal, Player, type Portal } from './player'

let portal: Portal
let player: Player

beforeAll(async () => {
  portal = await openPortal()
})
afterEach(async () => {
  expect(player.errors).toEqual([])
  await player.leave()
})
afterAll(async () => {
  await closeBrowser()
  await portal.close()
})

test('a player signs in, plays and signs out', async () => {
  player = await Player.enter(portal)
  await player.signIn()
  expect(await player.titleOf('Hồ sơ')).toContain('DaiGia01')

  await player.press('Cài đặt')
  await player.press('Đăng xuất')
  await player.hears('Bạn có chắc chắn muốn đăng xuất?')
  await player.press('OK')
  await player.sees('Đăng nhập')
})

test('a wrong password is told, and the spent captcha replaced', async () => {
  player = await Player.enter(portal)
  await player.press('Đăng nhập')
  await player.fillSignIn('demo01', 'wrong-password')
  await player.press('ĐĂNG NHẬP')
  await player.hears('mật khẩu')
  await player.fillSignIn('demo01', 'demo123456')
  await player.press('ĐĂNG NHẬP')
  await player.sees('Hồ sơ')
})

/** The portal's connection opens a moment after the sign-in, and after a drop. */
const topUp = (amount: number, text: string) =>
  expect.poll(() => portal.control.topup({ account: 'demo02', amount, text }), { timeout: 15_000 }).toBe(1)

test('pushes arrive, also after the connection was lost', async () => {
  player = await Player.enter(portal)
  await player.signIn('demo02')
  await topUp(50_000, 'Nạp thành công 50.000')
  await player.hears('Nạp thành công 50.000')

  expect(portal.control.drop({ account: 'demo02', forget: true })).toBe(1)
  await topUp(70_000, 'Nạp thành công 70.000')
  await player.hears('Nạp thành công 70.000')
})

test('a silent server ends in an error and not in a frozen screen', async () => {
  player = await Player.enter(portal)
  await player.press('Đăng nhập')
  await player.fillSignIn('demo01', 'demo123456')
  portal.control.fault({ target: 'api/Account/Login', kind: 'fail' })
  await player.press('ĐĂNG NHẬP')
  await player.hears('Không kết nối được máy chủ')
  await player.press('Đóng')
  await player.sees('Đăng nhập')
})
