/*
 * Follows a player's session: signing in and out, tokens, changes of the balance, lost
 * connections, a second device and files that do not load. A test enters as a guest or as an
 * account that is already signed in, causes trouble through `portal.control` or the browser's
 * network, and waits for captions and messages. The accounts are kept by the sandbox for the whole
 * file, so what one test does to a balance is still there in the next.
 */
import { expect, test } from 'vitest'
import { HubName } from '#core/net/hubs'
import { type Player, usePortal } from './player'

const portal = usePortal()
let player: Player

test('a player signs in, plays and signs out', async () => {
  player = await portal.enter()
  await player.signIn()
  expect(await player.titleOf('Hồ sơ')).toContain('DaiGia01')

  await player.press('Cài đặt')
  await player.press('Đăng xuất')
  await player.hears('Bạn có chắc chắn muốn đăng xuất?')
  await player.press('OK')
  await player.sees('Đăng nhập')
})

test('after a wrong password the player gets a message and a new captcha', async () => {
  player = await portal.enter()
  await player.press('Đăng nhập')
  await player.fillSignIn('demo01', 'wrong-password')
  await player.press('ĐĂNG NHẬP')
  await player.hears('mật khẩu')
  // The whole form is filled again, and this waits for the new captcha before its digits are
  // entered.
  await player.fillSignIn('demo01', 'demo123456')
  await player.press('ĐĂNG NHẬP')
  await player.sees('Hồ sơ')
})

test('a token from another page signs the player in and is removed from the address', async () => {
  player = await portal.enter()
  const token = portal.control.handover({ account: 'demo02' })
  // `player.open` would not do here: it rewrites the address itself and would hide whether the
  // client has removed the token.
  await player.page.goto(`${portal.address}/?tk=${token}`)
  await expect.poll(() => player.page.url()).toBe(`${portal.address}/`)
  // Buttons get their names when the first key is pressed.
  await player.page.keyboard.press('Tab')
  await player.sees('Hồ sơ')
})

test('a player without money cannot enter a card room; others can enter and come back', async () => {
  player = await portal.enter({ as: 'poor01' })
  await player.press('MẬU BINH')
  await player.hears('Bạn không đủ tiền để vào phòng. Tối thiểu cần 30.000')
  // This is exactly the minimum, so the limit itself must be enough to enter.
  await expect.poll(() => portal.control.topup({ account: 'poor01', amount: 30_000 })).toBe(1)
  // The next press must not come before the page knows the new balance.
  await expect.poll(() => player.titleOf('Hồ sơ')).toContain('30.000 ZOL')
  await player.press('MẬU BINH')
  await player.press('Quay lại')
  await player.sees('MẬU BINH')
})

test('money that nobody has told opens the way into a card room', async () => {
  player = await portal.enter({ as: 'new01' })
  await player.press('Lô Đề')
  await player.press('Lô')
  await player.press('05')
  await player.fill('Tiền cược', '50000')
  await player.press('ĐẶT CƯỢC')
  await player.press('XÁC NHẬN')
  await player.hears('ĐẶT CỬA THÀNH CÔNG')
  await player.press('Quay lại')
  // The space before the zero matters, because "50.000 ZOL" also ends with "0 ZOL".
  await expect.poll(() => player.titleOf('Hồ sơ')).toContain(' 0 ZOL')
  // The number ends with 05, so the bet on 05 wins once enough time has passed for the draw.
  portal.control.force({ game: 'lode', result: ['00005'] })
  portal.control.pass({ seconds: 300 })
  // Nothing waits for a new balance on the page here. The room must open although the page last
  // showed 0.
  await player.press('MẬU BINH')
  await player.sees('Cược 1.000')
})

test('a second device leaves the game on the first one alone, until the player enters the same game there', async () => {
  // The phone begins with another account, so that demo01 is at first signed in on the computer
  // alone.
  const [computer, phone] = [await portal.enter({ as: 'demo01' }), await portal.enter({ as: 'demo02' })]
  // Lists the connections that demo01 has to the hub of the dice game, on both devices together.
  const atDice = () =>
    portal.control.state().windows.filter(({ hub, account }) => hub === HubName.LuckyDiceHub && account === 'demo01')
  await computer.press('Sicbo')
  await computer.sees('Quay lại')
  await phone.open('demo01')
  await expect.poll(atDice).toHaveLength(2)
  portal.control.drop({ hub: HubName.LuckyDiceHub })
  // The loss must be seen first. Otherwise the next line could count the two old connections and
  // say nothing about new ones.
  await expect.poll(() => atDice().length).toBeLessThan(2)
  await expect.poll(atDice).toHaveLength(2)
  // Coming back to the hub must not make the computer show the message about another device.
  expect(await computer.page.getByTitle('Đồng ý').count()).toBe(0)

  await phone.press('Sicbo')
  await computer.hears('Tài khoản đăng nhập trên thiết bị khác')
  // The server refuses the logout, and yet the computer must get back to the sign-in.
  portal.control.fault({ target: 'api/Account/Logout', kind: 'refuse', code: -1001, message: '' })
  await computer.press('Đồng ý')
  await computer.sees('Đăng nhập')
  expect(await phone.page.getByTitle('Đồng ý').count()).toBe(0)
})

test('the switches for sound and music keep their state', async () => {
  player = await portal.enter()
  const switches = () => player.page.evaluate(() => ['@Sound', '@onAudioBg'].map(key => localStorage.getItem(key)))
  await player.press('Cài đặt')
  await player.press('Âm thanh')
  await player.press('Nhạc nền')
  await player.page.reload()
  await player.press('Cài đặt')
  // The storage is read only after the reloaded page has started, so a start that wrote default
  // values over the choice would be noticed. The values are strings, not booleans.
  expect(await switches()).toEqual(['false', 'false'])
  await player.press('Âm thanh')
  expect(await switches()).toEqual(['true', 'false'])
})

/**
 * After a sign-in or a lost connection it takes a moment until the portal can reach the player, so this tries several
 * times.
 */
const topUp = (amount: number, text: string) =>
  expect.poll(() => portal.control.topup({ account: 'demo02', amount, text })).toBe(1)

test('pushes arrive, also after a lost connection', async () => {
  player = await portal.enter({ as: 'demo02' })
  await topUp(50_000, 'Nạp thành công 50.000')
  await player.hears('Nạp thành công 50.000')

  expect(portal.control.drop({ hub: HubName.PortalHub, account: 'demo02', forget: true })).toBe(1)
  // Amount and text differ from the first push, so the old message cannot pass for the new one.
  await topUp(70_000, 'Nạp thành công 70.000')
  await player.hears('Nạp thành công 70.000')
})

test('when the server does not answer, the player gets a message and can go on', async () => {
  player = await portal.enter()
  await player.press('Đăng nhập')
  await player.fillSignIn('demo01', 'demo123456')
  portal.control.fault({ target: 'api/Account/Login', kind: 'fail' })
  await player.press('ĐĂNG NHẬP')
  await player.hears('Không kết nối được máy chủ')
  await player.press('Đóng')
  // Captions are matched with their case, so this is the button in the lobby and not the one that
  // sends the form.
  await player.sees('Đăng nhập')
})

test('a window that could not be loaded opens when the connection is back', async () => {
  player = await portal.enter({ as: 'demo01' })
  await player.page.context().setOffline(true)
  await player.press('Hồ sơ')
  await player.hears('Không tải được dữ liệu')
  await player.page.context().setOffline(false)
  // The second press must load the window anew and not repeat the failure of the first.
  await player.press('Hồ sơ')
  await player.sees('Đóng')
})

test('when the script of a window is missing after an update, the player can reload the page', async () => {
  player = await portal.enter({ as: 'demo01' })
  const scripts = '**/assets/*.js'
  await player.page.route(scripts, route => route.abort())
  await player.press('Hồ sơ')
  await player.sees('Thử lại')
  // The block must end before the reload, or the page could not load its own scripts.
  await player.page.unroute(scripts)
  await player.press('Thử lại')
  await player.sees('Cài đặt')
  await player.open('demo01')
  await player.press('Hồ sơ')
  await player.sees('Đóng')
})
