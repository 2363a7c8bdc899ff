import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { AccountTab } from '#core/config/tabs'
import { AccountController } from '#core/controllers/AccountController'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Windows } from '#core/windows/Windows'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { loadFirstPictures } from '../../app/pictures'
import { AccountView } from './AccountView'
import { player } from './center.stage'
import * as updateUsername from './update-username.popup'

/** What the portal answers to each path, when the test lets it. */
const answers: Record<string, () => Promise<object>> = {}
const told: string[] = []
const sent: { path: string; body: unknown }[] = []

beforeAll(async () => {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
  Windows.include('update-username', updateUsername)
})
beforeEach(() => {
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const path = new URL(String(address)).pathname.split('/').at(-1)!
    sent.push({ path, body: JSON.parse(String(options?.body ?? 'null')) })
    return Response.json(await (answers[path]?.() ?? { ResponseCode: -1, Message: `No ${path}` }))
  })
  const tell = (text: string) => void told.push(text)
  PopupController.setPopupView({ alive: true, setBusy() {}, showMessage: tell, showMessageError: tell } as never)
  Windows.setParent(stage.root)
})
afterEach(() => {
  stage.root.destroyChildren()
  vi.restoreAllMocks()
  for (const list of [told, sent]) list.length = 0
})

function* within(node: Node): Generator<Node> {
  if (!node.live) return
  yield node
  for (const child of node.children) yield* within(child)
}

const button = (caption: string) => {
  const found = [...within(stage.root)].findLast(({ view }) => view.accessibleTitle === caption)
  if (!found) throw new Error(`No button "${caption}"`)
  return found
}
const press = (caption: string) => button(caption).call('press')

function fill(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts))
    document.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`)!.value = text
}

function open(tab: AccountTab, changes = {}) {
  LoginController.setLoginResponse({ ...player, ...changes })
  Tool.setItem('@startTab', tab)
  const popup = new AccountView()
  stage.root.add(popup)
  return popup
}

test('a popup closed during its request keeps what the portal agreed to, and touches nothing', async () => {
  let agree = (_reply: object) => {}
  answers.UpdateAvatar = () => new Promise(resolve => (agree = resolve))
  const popup = open(AccountTab.PROFILE)
  press('Đổi ảnh')
  press('Ảnh 7')
  press('CẬP NHẬT')
  await expect.poll(() => sent).toEqual([{ path: 'UpdateAvatar', body: { Avatar: 7 } }])
  popup.node.destroy()
  agree({ ResponseCode: 1, Message: 'Xong' })
  await expect.poll(() => told).toEqual(['Xong'])
  expect(LoginController.getLoginResponse()!.AvatarID).toBe(7)
})

test('a refused nation is told, and the old one shown again', async () => {
  answers.UpdateNation = async () => ({ ResponseCode: -1, Message: 'Không được' })
  open(AccountTab.PROFILE)
  press('Quốc gia: Đài Loan')
  press('Hàn Quốc')
  await expect.poll(() => told).toEqual(['Không được'])
  expect(button('Quốc gia: Đài Loan').live).toBe(true)
})

test('the safe opens on its own part of the security page, also when that page is open', () => {
  open(AccountTab.SECURITY)
  expect(button('Hủy số điện thoại').live).toBe(true)
  AccountController.activeTab(AccountTab.KETANTOAN)
  expect(button('MỞ KÉT').live).toBe(true)
})

test.each([
  ['closes the popup of a secured account', {}, null],
  ['tells a player without a phone to link one', { PhoneNumber: null, IsFirstUseOtp: 0 }, 'BẢO MẬT NGAY'],
])('a user name of their own %s', async (_what, changes, next) => {
  answers.Captcha = async () => ['id', '']
  answers.ChangeFBInforPopup = async () => ({ ResponseCode: 1, Message: 'Đã cập nhật' })
  LoginController.setLoginResponse({ ...player, IsUpdatedFB: false, ...changes })
  LobbyController.createPopupUpdateUserPassView()
  fill({ 'Tên đăng nhập': 'yen88', 'Mật khẩu': 'matkhau1', 'Nhập lại mật khẩu': 'matkhau1' })
  press('CẬP NHẬT')
  expect(told).toEqual(['Vui lòng nhập mã xác nhận'])
  fill({ 'Mã captcha': 'ABCD' })
  press('CẬP NHẬT')
  await expect.poll(() => told.at(-1)).toBe('Đã cập nhật')
  expect(sent.at(-1)!.body).toMatchObject({ UserName: 'yen88', Password: 'matkhau1', Captcha: 'ABCD' })
  expect(LoginController.getLoginResponse()!.IsUpdatedFB).toBe(true)
  loop.step(0.2)
  if (next) expect(button(next).live).toBe(true)
  else expect(Windows.get('update-username')).toBeNull()
})
