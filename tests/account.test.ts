/*
 * Plays through the account window as a player would, pressing controls by their visible text and
 * waiting for the portal's messages. Most outcomes are then checked in the portal's own record of
 * the account, not only on the screen. The tests share the `player` variable, so each one enters
 * before it does anything else, and each uses an account of its own, so that a change in one does
 * not disturb another.
 */
import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const portal = usePortal()
let player: Player

/**
 * Looks the account up anew at each call, so calls before and after an action can be compared. The
 * name must exist.
 */
const account = (userName: string) => portal.control.accounts().find(info => info.userName === userName)!
/**
 * Takes the first code in the account's list, so at least one must have been sent.
 */
const newestCode = (userName: string) => portal.control.codes({ account: userName })[0]!.text

/**
 * Waits for the button that changes the picture before it presses a tab, because the window must
 * be open by then.
 */
async function openAccount(userName: string, tab?: string) {
  player = await portal.enter({ as: userName })
  await player.press('Hồ sơ')
  await player.sees('Đổi ảnh')
  if (tab) await player.press(tab)
}

/**
 * Needs a form with a code field on the screen. The message must come before the code is read, or
 * the list could still be empty or hold only an older code.
 */
async function giveCode(userName: string) {
  await player.press('LẤY OTP')
  await player.hears('Mã OTP đã được gửi')
  await player.fill('Nhập mã OTP', newestCode(userName))
}

test('a new picture and a new nation are saved', async () => {
  await openAccount('demo02')
  await player.press('Đổi ảnh')
  await player.press('Ảnh 9')
  await player.press('CẬP NHẬT')
  await player.hears('Cập nhật ảnh đại diện thành công')
  await player.press('Quốc gia')
  await player.press('Nhật Bản')
  await player.hears('Cập nhật quốc gia thành công')
  expect(account('demo02')).toMatchObject({ AvatarID: 9, NationCode: 'JA' })
})

// The steps build on each other: the sign-in code is refused without a phone, the phone is linked,
// the setting is switched on, a new visit signs in with a code, and at last the phone is removed.
test('with a linked phone, signing in can need a code, until the phone is removed', async () => {
  await openAccount('new01', 'Bảo mật')
  await player.press('Đăng nhập OTP')
  await player.press('BẬT ĐĂNG NHẬP OTP')
  // A code for the sign-in needs a linked phone first.
  await player.press('ĐĂNG KÝ')
  // The phone field is still empty at the first press, so the form asks for the number.
  await player.hears('Vui lòng nhập số điện thoại')
  await player.fill('Số điện thoại', '0911222333')
  await player.press('ĐĂNG KÝ')
  await player.press('XÁC NHẬN')
  // The number alone is not enough. Confirming without a code brings this message, and only then
  // is a code fetched.
  await player.hears('Vui lòng nhập mã OTP')
  await player.press('Nhận mã qua')
  await player.press('SMS')
  await giveCode('new01')
  await player.press('XÁC NHẬN')
  await player.hears('Xác thực số điện thoại thành công')

  await player.press('Hồ sơ')
  await player.press('Bảo mật')
  await player.sees('Hủy số điện thoại')
  await player.press('Đăng nhập OTP')
  await player.press('BẬT ĐĂNG NHẬP OTP')
  await player.hears('Đã bật đăng nhập OTP')
  await player.leave()

  // Enters without an account this time, so that the sign-in form itself is used and has to ask
  // for the code.
  player = await portal.enter()
  await player.press('Đăng nhập')
  await player.fillSignIn('new01', 'demo123456')
  await player.press('ĐĂNG NHẬP')
  await giveCode('new01')
  await player.press('XÁC NHẬN')
  await player.press('Hồ sơ')
  await player.press('Bảo mật')
  await player.press('Hủy số điện thoại')
  await player.press('HỦY SỐ')
  await player.hears('Vui lòng nhập mã OTP')
  await giveCode('new01')
  await player.press('HỦY SỐ')
  await player.hears('Hủy số điện thoại thành công')
  // The sign-in code was on until here. Removing the phone must switch it off as well, since
  // `AuthenType` is 0 again.
  expect(account('new01')).toMatchObject({ PhoneNumber: null, AuthenType: 0 })
})

test('the code app is linked and unlinked, each time with a code', async () => {
  await openAccount('demo01', 'App OTP')
  await player.press('LẤY OTP')
  // The app's account has to be filled in before a code can be requested.
  await player.hears('Vui lòng nhập tài khoản App OTP')
  await player.fill('Số điện thoại App OTP', '0987654321')
  await player.press('LIÊN KẾT')
  await player.hears('Vui lòng nhập mã OTP')
  await giveCode('demo01')
  await player.press('LIÊN KẾT')
  await player.hears('Liên kết App OTP thành công')
  expect(account('demo01').PhoneSafeNo).toBe('0987654321')

  await player.press('Hủy liên kết')
  // This code comes from the portal's bot, not from `giveCode`, because the app is linked by now.
  await player.fill('Nhập mã OTP', portal.control.openBot({ account: 'demo01' }))
  await player.press('Hủy liên kết')
  await player.hears('Hủy liên kết App OTP thành công')
  expect(account('demo01').PhoneSafeNo).toBeNull()
})

test('after a change of password, the next start signs in with the new one', async () => {
  player = await portal.enter()
  await player.signIn('app01')
  await player.press('Hồ sơ')
  await player.press('Mật khẩu')
  await player.fill('Mật khẩu cũ', 'wrong-password')
  await player.fill('Mật khẩu mới', 'matkhau2')
  await player.fill('Nhập lại mật khẩu mới', 'matkhau2')
  await player.answerCaptcha()
  await player.press('ĐỔI MẬT KHẨU')
  await player.hears('Mật khẩu cũ không đúng')
  await player.fill('Mật khẩu cũ', 'demo123456')
  // The captcha is answered again for the second try, after the first was refused for the wrong
  // old password.
  await player.answerCaptcha()
  await player.press('ĐỔI MẬT KHẨU')
  await player.hears('Đổi mật khẩu thành công')

  // No sign-in follows the reload, so the player must come back signed in on his own, after the
  // password has changed.
  await player.page.reload()
  await player.sees('Hồ sơ')
  expect(await player.titleOf('Hồ sơ')).toContain('app01')
})

test('VIP rewards can be taken, and the balance grows', async () => {
  const before = account('vip01').Balance
  await openAccount('vip01', 'VIP')
  await player.press('Nhận: VIP 5')
  await player.hears('Nhận thưởng VIP thành công')
  // Checked before the other rewards are taken, so the growth can only come from the VIP reward.
  expect(account('vip01').Balance).toBeGreaterThan(before)
  await player.press('Thẻ cào')
  await player.press('5 thẻ cào')
  await player.hears('Nhận khuyến mại thẻ cào thành công')
  await player.press('Thưởng quý & Vay')
  await player.press('150.000.000 ZOL')
  await player.hears('Nhận thưởng quý thành công')
})

test('a loan needs a code, and can be paid back', async () => {
  const before = account('loan01').Balance
  await openAccount('loan01', 'VIP')
  await player.press('Thưởng quý & Vay')
  await player.press('Vay nhanh bằng mã OTP')
  await player.press('Đồng ý')
  // The first try is made without a code and must be refused before the loan is granted.
  await player.hears('Bạn chưa nhập mã OTP.')
  await giveCode('loan01')
  await player.press('Đồng ý')
  await player.hears('Vay tiền thành công')
  expect(account('loan01').Balance).toBe(before + 1_000_000)
  await player.press('Hoàn trả ngay')
  await player.press('Hoàn Trả')
  await player.hears('Hoàn trả thành công')
  // Paying back takes exactly the 1,000,000 that the loan added, so the balance ends where it
  // began.
  expect(account('loan01').Balance).toBe(before)
})
