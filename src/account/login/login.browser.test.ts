import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { configure, settings } from '#core/config/settings'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import { isRemembering, recall } from '#core/session/remembered'
import { answers, button, fill, leaveStage, openStage, press, sent, standInForPortal, told } from '#core/testing'
import { Tool } from '#core/tool'
import type { StorageKey } from '#core/tool/storageKeys'
import { Windows } from '#core/windows/Windows'
import { useDevice } from '#engine/device'
import type { Credentials } from '#engine/device/credentials'
import { openField } from '#engine/testing'
import { player } from '../center/center.stage'
import { LoginView } from './LoginView'

const accept = (changes = {}) => ({ ResponseCode: 1, AccountInfo: { ...player, ...changes }, NextVIP: null })
const bodyOf = (path: string) => sent.findLast(request => request.path === path)?.body

let kept: Credentials | null
let restoreDevice = () => {}

beforeAll(async () => {
  await openStage()
  Windows.include('login', { create: () => new LoginView() })
})
beforeEach(() => {
  kept = null
  const credentials = {
    load: async () => kept,
    save: async (credentials: Credentials | null) => {
      kept = credentials
      return true
    },
  }
  restoreDevice = useDevice({ credentials })
  standInForPortal()
  answers.Captcha = async () => ['captcha-7', '']
  answers.GetAccountInfo = async () => accept()
  LobbyController.createLoginView()
})
afterEach(() => {
  restoreDevice()
  leaveStage()
  LoginController.clear()
  localStorage.clear()
})

const signIn = (password: string) => {
  fill({ 'Tên đăng nhập': 'yen88', 'Mật khẩu': password, 'Mã captcha': 'ABCD' })
  press('ĐĂNG NHẬP')
}

test('a sign-in is remembered only when it has succeeded and the player wants it', async () => {
  answers.Login = async () => ({ ResponseCode: -1, Message: 'Sai mật khẩu' })
  signIn('wrong')
  await expect.poll(() => told).toEqual(['Sai mật khẩu'])
  expect(kept).toBeNull()

  answers.Login = async () => accept()
  signIn('matkhau1')
  await expect.poll(() => kept).toEqual({ name: 'yen88', password: 'matkhau1' })
  expect(Windows.get('login')).toBeNull()

  kept = null
  LobbyController.createLoginView()
  press('Nhớ mật khẩu')
  signIn('matkhau2')
  await expect.poll(() => Windows.get('login')).toBeNull()
  expect([kept, isRemembering()]).toEqual([null, false])
})

test('a remembered password can be sent but not read, and the player can type another one', async () => {
  const eye = () => button('Hiện mật khẩu')
  const field = () => document.querySelector<HTMLInputElement>('[aria-label="Mật khẩu"]')!
  kept = { name: 'yen88', password: 'matkhau1' }
  Tool.setItem('@username', 'yen88')
  Windows.close('login')
  LobbyController.createLoginView()
  await expect.poll(() => field().value).toBe('matkhau1')
  expect(field().type).toBe('password')
  expect(eye).toThrow()
  answers.Login = async () => ({ ResponseCode: -1, Message: 'Bảo trì' })
  fill({ 'Mã captcha': 'ABCD' })
  press('ĐĂNG NHẬP')
  await expect.poll(() => told).toEqual(['Bảo trì'])
  expect(bodyOf('Login')).toMatchObject({ Password: 'matkhau1' })

  await openField(field())
  expect(field().value).toBe('')
  field().blur()
  expect(field().value).toBe('matkhau1')
  await openField(field())
  await userEvent.keyboard('2')
  expect(eye()).toBeTruthy()
  field().blur()
  expect(field().value).toBe('2')
})

test('a password that an earlier version left in the usual storage is deleted when none is remembered', async () => {
  Tool.setItem('@password', 'matkhau1')
  expect(await recall()).toBeNull()
  expect([kept, Tool.getItem('@password')]).toEqual([null, null])
})

test('a prepared registration fills the form, and its password does not stay in the usual storage', async () => {
  for (const [key, value] of Object.entries({
    '@isLanding': 'true',
    '@usernameRegis': 'tanthu',
    '@passwordRegis': 'matkhau1',
    '@rePasswordRegis': 'matkhau1',
  }))
    Tool.setItem(key as StorageKey, value)
  LoginController.showRegister(true)
  expect(Object.values(localStorage)).not.toContain('matkhau1')
  // Opens the form again in a new popup.
  Windows.close('login')
  LobbyController.createLoginView()
  LoginController.showRegister(true)
  fill({ 'Tên hiển thị': 'TanThu88', 'Mã captcha': 'ABCD' })
  answers.CreateAccount = async () => Promise.reject(new Error('offline'))
  press('ĐĂNG KÝ')
  await expect.poll(() => told.join()).toContain('Tài khoản có thể đã được tạo')
  fill({ 'Mã captcha': 'ABCD' })
  answers.CreateAccount = async () => accept()
  press('ĐĂNG KÝ')
  await expect.poll(() => kept).toEqual({ name: 'tanthu', password: 'matkhau1' })
  expect(bodyOf('CreateAccount')).toMatchObject({ IsLanding: true, ReferUrl: location.href, NickName: 'TanThu88' })
  expect(Tool.getItem('@isLanding')).toBe('false')
})

test('after a Facebook sign-in the code is sent with the token, and never with a password', async () => {
  restoreDevice()
  const session = { userId: '1', accessToken: 'fb-token' }
  restoreDevice = useDevice({ facebook: { session: () => session, logIn: async () => null, logOut() {} } })
  Windows.close('login')
  LoginController.setUsername('yen88')
  LoginController.setPassword('matkhau1')
  LobbyController.createLoginView()
  answers.Login = async () => ({ ResponseCode: -3, Message: '' })
  press('Facebook')
  expect(told).toEqual(['Vui lòng nhập mã captcha'])
  fill({ 'Mã captcha': 'ABCD' })
  press('Facebook')
  await expect.poll(() => button('LẤY OTP')).toBeTruthy()
  press('LẤY OTP')
  fill({ 'Nhập mã OTP': '123456' })
  answers.LoginV2 = async () => accept({ AuthenType: 1 })
  press('XÁC NHẬN')
  await expect.poll(() => Windows.get('login')).toBeNull()
  for (const path of ['Login', 'GetLoginOtp', 'LoginV2']) {
    expect(bodyOf(path)).toMatchObject({ LoginType: 2, AccessToken: 'fb-token' })
    expect(bodyOf(path)).not.toHaveProperty('Password')
  }
})

test('a sign-in still succeeds when its popup is closed in the meantime', async () => {
  LoginController.setLoginType(LoginType.Type1)
  LoginController.setUsername('yen88')
  LoginController.setPassword('matkhau1')
  LoginController.showOTP(true)
  fill({ 'Nhập mã OTP': '123456' })
  let agree = (_reply: object) => {}
  answers.LoginV2 = () => new Promise(resolve => (agree = resolve))
  press('XÁC NHẬN')
  await expect.poll(() => sent.at(-1)?.path).toBe('LoginV2')
  Windows.close('login')
  agree(accept({ AuthenType: 1 }))
  await expect.poll(() => kept).toEqual({ name: 'yen88', password: 'matkhau1' })
})

test('a player sets a new password with a code from the bot, and signs in with it', async () => {
  press('Quên mật khẩu?')
  const form = { 'Tên tài khoản': 'yen88', 'Số điện thoại': '0912345678', 'Nhập mã OTP': '123456' }
  fill({ ...form, 'Mật khẩu mới': 'matkhau2', 'Nhập lại mật khẩu mới': 'matkhau2' })
  press('ĐỔI MẬT KHẨU')
  expect(told).toEqual(['Vui lòng nhập mã xác nhận'])
  fill({ 'Mã captcha': 'ABCD' })
  answers['reset-pass'] = async () => ({ success: 1, message: 'Đã đổi' })
  press('ĐỔI MẬT KHẨU')
  await expect.poll(() => told.at(-1)).toBe('Đã đổi')
  expect(bodyOf('reset-pass')).toMatchObject({ user_name: 'yen88', phone: '0912345678', otp: '123456', cp: 'ABCD' })
  press('ĐĂNG NHẬP')
})

test('the alternate edition asks for the nation together with the display name', async () => {
  const { host, alternateEditionHosts } = settings()
  configure({ host: alternateEditionHosts[0]! })
  LoginController.showNickname(true)
  fill({ 'Tên hiển thị': 'TanThu88' })
  press('VÀO CHƠI')
  expect(told).toEqual(['Vui lòng chọn quốc gia'])
  press('Quốc gia: Chọn quốc gia')
  press('Hàn Quốc')
  answers.UpdateInfo = async () => accept({ AccountName: 'tanthu88' })
  press('VÀO CHƠI')
  await expect.poll(() => bodyOf('UpdateInfo')).toEqual({ AccountName: 'TanThu88', NationCode: 'KS' })
  await expect.poll(() => LoginController.getNickname()).toBe('TanThu88')
  configure({ host })
})
