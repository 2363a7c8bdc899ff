import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { BalanceController } from '#core/balance/BalanceController'
import { AccountTab } from '#core/config/tabs'
import { AccountController } from '#core/controllers/AccountController'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import {
  answers,
  button,
  fill,
  leaveStage,
  openStage,
  press,
  sent,
  standInForPortal,
  textsIn,
  told,
} from '#core/testing'
import { Tool } from '#core/tool'
import { AccountTabs } from '#core/windows/AccountTabs'
import { Windows } from '#core/windows/Windows'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { AccountView } from './AccountView'
import { player } from './center.stage'
import * as updateUsername from './update-username.popup'

// The popup is registered under the name by which the user name test later looks it up in
// `Windows`.
beforeAll(async () => {
  await Promise.all([openStage(), loadSheet('flags')])
  Windows.include('update-username', updateUsername)
})
beforeEach(standInForPortal)
afterEach(leaveStage)

/**
 * The account and the start tab are set before the view exists, because pages read the account as
 * soon as they are enabled. `changes` replaces single fields of `player`.
 */
function open(tab: AccountTab, changes = {}) {
  LoginController.setLoginResponse({ ...player, ...changes })
  Tool.setItem('@startTab', tab)
  const popup = new AccountView()
  stage.root.add(popup)
  return popup
}

/**
 * The keys are the placeholders of the fields. Both new passwords are equal, so the form's own
 * checks let them through.
 */
const code = { 'Nhập mã OTP': '123456' }
const passwords = { 'Mật khẩu cũ': 'a', 'Mật khẩu mới': 'matkhau2', 'Nhập lại mật khẩu mới': 'matkhau2' }

// The columns are the start tab, changes to the player, buttons on the way, texts to fill in, the
// button that sends, the request, and the fields the account must hold afterwards. The first row,
// for instance, picks picture 7 for a player who has picture 3. An empty last column matches any
// account, so such a row tests only the request and the message.
test.each([
  [AccountTab.PROFILE, {}, ['Đổi ảnh', 'Ảnh 7'], {}, 'CẬP NHẬT', 'UpdateAvatar', { AvatarID: 7 }],
  [AccountTab.SECURITY, { IsFirstUseOtp: 0 }, [], code, 'XÁC NHẬN', 'register-otp', { IsFirstUseOtp: 1 }],
  [AccountTab.SECURITY, {}, ['Hủy số điện thoại'], code, 'HỦY SỐ', 'DeleteSecurity', { PhoneNumber: null }],
  [AccountTab.SECURITY, {}, ['Đăng nhập OTP'], {}, 'BẬT ĐĂNG NHẬP OTP', 'UpdateAuthenType', { AuthenType: 1 }],
  [AccountTab.CHANGE_PASS, {}, [], { ...passwords, 'Mã captcha': 'ABCD' }, 'ĐỔI MẬT KHẨU', 'ChangePassword', {}],
  [AccountTab.SAFE_PLUS, { PhoneSafeNo: '0987' }, ['Hủy liên kết'], code, 'Hủy liên kết', 'OtpSafeUnLinkAccount', {}],
])(
  '%s: a change that the portal has accepted is kept, even if the page was closed during the request',
  async (...row) => {
    const [tab, changes, ways, texts, action, path, kept] = row
    // The reply is held back until `agree` is called, which leaves time to destroy the popup while
    // the request is under way.
    let agree = (_reply: object) => {}
    answers[path] = () => new Promise(resolve => (agree = resolve))
    const popup = open(tab, changes)
    for (const way of ways) press(way)
    fill(texts)
    press(action)
    // `agree` gets its real function only when the request is sent. Called earlier, it would do
    // nothing and the reply would never come.
    await expect.poll(() => sent.at(-1)?.path).toBe(path)
    popup.node.destroy()
    // The reply has the fields of both kinds of request, since `register-otp` is a `restPost` and
    // the other rows use `portalPost`.
    agree({ ResponseCode: 1, Message: 'Xong', success: 1, message: 'Xong' })
    await expect.poll(() => told).toEqual(['Xong'])
    expect(LoginController.getLoginResponse()).toMatchObject(kept)
  },
)

// 'XX' matches none of the options, so the dropdown shows its placeholder after the caption.
test("if the client does not know the player's nation, he can choose another", () => {
  open(AccountTab.PROFILE, { NationCode: 'XX' })
  press('Quốc gia: Chọn quốc gia')
  expect(button('Hàn Quốc').activeInTree).toBe(true)
})

// The refusal leaves the account unchanged, and the profile page then writes the account's nation
// back into the dropdown.
test('when the portal refuses a nation, the player is told, and the old one is shown again', async () => {
  answers.UpdateNation = async () => ({ ResponseCode: -1, Message: 'Không được' })
  open(AccountTab.PROFILE)
  press('Quốc gia: Đài Loan')
  press('Hàn Quốc')
  await expect.poll(() => told).toEqual(['Không được'])
  expect(button('Quốc gia: Đài Loan').activeInTree).toBe(true)
})

// The first load fails and the second succeeds, so a failed load must not be remembered as the
// page's final state.
test('a page that could not be loaded can be opened again', async () => {
  const page = new Node()
  let tries = 0
  const arrive = async () => {
    tries += 1
    if (tries === 1) throw new Error('offline')
    return { create: () => page }
  }
  AccountTabs.provide({ vip: arrive })
  open(AccountTab.VIP)
  await expect.poll(() => told).toHaveLength(1)
  press('VIP')
  await expect.poll(() => page.activeInTree).toBe(true)
})

// The safe has no tab of its own. Going there from the security page therefore changes only the
// part that is shown, not the page.
test('the safe opens its part of the security page, even if that page is open already', () => {
  open(AccountTab.SECURITY)
  expect(button('Hủy số điện thoại').activeInTree).toBe(true)
  AccountController.activeTab(AccountTab.KETANTOAN)
  expect(button('MỞ KÉT').activeInTree).toBe(true)
})

test('the amounts change while the shop or a game lies over the account', () => {
  open(AccountTab.KETANTOAN)
  LoginController.setLoginResponse({ ...player, SafeBalance: 20_100_000 })
  expect(textsIn(stage.root)).toContain('20.100.000')
  AccountController.activeTab(AccountTab.PROFILE)
  BalanceController.updateBalance(7_300)
  // The loop is moved on by hand, so the new balance can appear without real waiting.
  loop.step(2)
  expect(textsIn(stage.root)).toEqual(['7.300', '20.100.000'])
})

test.each([
  ['closes the popup of a secured account', {}, null],
  ['tells a player without a phone to link one', { PhoneNumber: null, IsFirstUseOtp: 0 }, 'BẢO MẬT NGAY'],
])('setting a user name %s', async (_what, changes, next) => {
  answers.Captcha = async () => ['id', '']
  answers.ChangeFBInforPopup = async () => ({ ResponseCode: 1, Message: 'Đã cập nhật' })
  LoginController.setLoginResponse({ ...player, IsUpdatedFB: false, ...changes })
  LobbyController.createPopupUpdateUserPassView()
  fill({ 'Tên đăng nhập': 'yen88', 'Mật khẩu': 'matkhau1', 'Nhập lại mật khẩu': 'matkhau1' })
  // The name and both passwords are valid here, so the captcha is the one thing left to complain
  // about.
  press('CẬP NHẬT')
  expect(told).toEqual(['Vui lòng nhập mã xác nhận'])
  fill({ 'Mã captcha': 'ABCD' })
  press('CẬP NHẬT')
  await expect.poll(() => told.at(-1)).toBe('Đã cập nhật')
  // The request is looked up by its path, because `sent` can hold others as well.
  const order = sent.findLast(({ path }) => path === 'ChangeFBInforPopup')!
  expect(order.body).toMatchObject({ UserName: 'yen88', Password: 'matkhau1', Captcha: 'ABCD' })
  expect(LoginController.getLoginResponse()!.IsUpdatedFB).toBe(true)
  loop.step(0.2)
  if (next) expect(button(next).activeInTree).toBe(true)
  else expect(Windows.get('update-username')).toBeNull()
})

test('a change of password shows one error after another, and is sent only once', async () => {
  answers.Captcha = async () => ['id', '']
  let agree = (_reply: object) => {}
  answers.ChangePassword = () => new Promise(resolve => (agree = resolve))
  open(AccountTab.CHANGE_PASS)
  // Each row changes one field and the earlier texts stay, so the next check in the form's order
  // is the one that fails. In the fourth row 'matkhau3' differs from 'matkhau2'; the fifth row
  // corrects it, and the empty captcha comes next.
  const mistakes = [
    ['Mật khẩu cũ', '', 'Vui lòng nhập mật khẩu cũ'],
    ['Mật khẩu cũ', 'matkhau1', 'Vui lòng nhập mật khẩu mới'],
    ['Mật khẩu mới', 'matkhau2', 'Vui lòng nhập lại mật khẩu mới'],
    ['Nhập lại mật khẩu mới', 'matkhau3', 'Nhập lại mật khẩu không khớp'],
    ['Nhập lại mật khẩu mới', 'matkhau2', 'Vui lòng nhập mã xác nhận'],
  ] as const
  for (const [field, text, mistake] of mistakes) {
    fill({ [field]: text })
    press('ĐỔI MẬT KHẨU')
    expect(told.at(-1)).toBe(mistake)
  }
  fill({ 'Mã captcha': 'ABCD' })
  press('ĐỔI MẬT KHẨU')
  // The second press comes while the first request is still unanswered, and it must not send
  // another.
  press('ĐỔI MẬT KHẨU')
  await expect.poll(() => sent.some(one => one.path === 'ChangePassword')).toBe(true)
  agree({ ResponseCode: 1, Message: 'Đã đổi' })
  await expect.poll(() => told.at(-1)).toBe('Đã đổi')
  expect(sent.filter(({ path }) => path === 'ChangePassword')).toHaveLength(1)
})
