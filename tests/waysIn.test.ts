/*
 * Checks the ways to become a signed-in player: registration, sign-in with a code or a missing
 * display name, and sign-in by touch. Each test starts from a page without a player and ends in
 * `isSignedInAs`, which looks for the name in the profile title. `startSignIn` returns right after
 * sending the form, so each caller decides which form or message it expects next.
 */
import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const portal = usePortal()
let player: Player

async function startSignIn(name: string) {
  player = await portal.enter()
  await player.press('Đăng nhập')
  await player.fillSignIn(name, 'demo123456')
  await player.press('ĐĂNG NHẬP')
}

async function giveCode(account: string) {
  await player.press('LẤY OTP')
  // The code is read only after this message, because before it there may be none to read.
  await player.hears('Mã OTP đã được gửi')
  await player.fill('Nhập mã OTP', portal.control.codes({ account })[0]!.text)
  await player.press('XÁC NHẬN')
}

async function isSignedInAs(name: string) {
  await player.sees('Hồ sơ')
  expect(await player.titleOf('Hồ sơ')).toContain(name)
}

test('a new player registers, sees one error after another, and is signed in', async () => {
  player = await portal.enter()
  await player.press('Đăng ký')
  // The entries add up: each row mends the previous mistake and meets the next one, so the order
  // matters. A code of 9 characters is refused before the missing display name is mentioned; with
  // 10 the form asks for the name again.
  const mistakes = [
    ['Tên đăng nhập', '', 'Vui lòng nhập tên đăng nhập'],
    ['Tên đăng nhập', 'tanthu2026', 'Vui lòng nhập mật khẩu'],
    ['Mật khẩu', 'matkhau1', 'Nhập lại mật khẩu không khớp'],
    ['Nhập lại', 'matkhau1', 'Vui lòng nhập tên hiển thị'],
    ['Mã giới thiệu', '123456789', 'Mã giới thiệu phải có 10 ký tự!'],
    ['Mã giới thiệu', '1234567890', 'Vui lòng nhập tên hiển thị'],
    ['Tên hiển thị', 'DaiGia01', 'Vui lòng nhập mã captcha'],
  ] as const
  for (const [field, text, told] of mistakes) {
    await player.fill(field, text)
    await player.press('ĐĂNG KÝ')
    await player.hears(told)
  }
  // None of the seven attempts may have reached the server. This must stand before the first
  // answered captcha, which lets the form be sent.
  expect(portal.control.calls({ target: 'api/Account/CreateAccount' })).toEqual([])

  await player.answerCaptcha()
  await player.press('ĐĂNG KÝ')
  await player.hears('Tên hiển thị đã tồn tại')
  await player.fill('Tên hiển thị', 'TanThu88')
  await player.answerCaptcha()
  await player.press('ĐĂNG KÝ')
  await isSignedInAs('TanThu88')
})

test('a player whose account needs a code and a display name gets both forms and is signed in', async () => {
  await startSignIn('otp03')
  await giveCode('otp03')
  await player.fill('Tên hiển thị', 'DaiGia01')
  await player.press('VÀO CHƠI')
  await player.hears('Tên hiển thị đã tồn tại')
  await player.fill('Tên hiển thị', 'MaSo03')
  await player.press('VÀO CHƠI')
  await isSignedInAs('MaSo03')
})

test('while a sign-in waits for its code, no token is stored', async () => {
  await startSignIn('otp02')
  await player.press('XÁC NHẬN')
  await player.hears('Vui lòng nhập mã OTP')
  // Must be read before `giveCode`, since the sign-in is complete after that.
  expect(await player.page.evaluate(() => localStorage.getItem('@atn'))).toBeNull()
  await giveCode('otp02')
  await isSignedInAs('otp02')
})

test.each([
  ['upright', 390, 844],
  ['lying', 844, 390],
] as const)('on a phone (%s), a player opens each field of the form with his finger', async (way, width, height) => {
  player = await portal.enter({ width, height, touch: true })
  const { page } = player
  const opened = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'))
  const tapIconOf = async (label: string) => {
    const field = page.getByLabel(label, { exact: true })
    // Waits until the window has stopped moving.
    await field.click({ trial: true })
    // Upright, the form lies turned by 90 degrees, so "in front of the text" means above the box.
    // A box at (100, 300), 40 wide and 200 high, gives a tap at (120, 280).
    const box = (await field.boundingBox())!
    // The icon stands in front of the text, half a line away.
    const [x, y] =
      way === 'upright'
        ? [box.x + box.width / 2, box.y - box.width / 2]
        : [box.x - box.height / 2, box.y + box.height / 2]
    await page.touchscreen.tap(x, y)
  }
  const next = () => page.getByRole('button', { name: 'TIẾP' }).tap()

  await player.press('Đăng nhập')
  for (const [label, text] of [
    ['Tên đăng nhập', 'demo01'],
    ['Mật khẩu', 'demo123456'],
    ['Mã captcha', ''],
  ] as const) {
    // On an upright phone, the open field covers the others.
    await (way === 'upright' && text !== 'demo01' ? next() : tapIconOf(label))
    // The keyboard types into whichever field has the focus, so typing earlier would put the text
    // into the previous one.
    await expect.poll(opened, { timeout: 5000 }).toBe(label)
    await page.keyboard.type(text)
  }
  // The loop only opened the captcha field, as its text is empty. The answer is filled in here,
  // and Enter then sends the form.
  await player.answerCaptcha()
  await page.keyboard.press('Enter')
  await isSignedInAs('DaiGia01')
})
