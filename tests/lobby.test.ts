/*
 * Drives the lobby in a real browser as a player would: opening windows, filtering games, watching
 * jackpots, reading mail and moving money to games of other makers. A test calls `enter` first,
 * which puts a fresh page into the shared `player`, and the other helpers then act on that page.
 * Events of the server are set off through `portal.control`, and the test waits until the page
 * shows them. The sandbox with its accounts and recorded calls lives as long as the file, so
 * balances are compared with an earlier reading.
 */
import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

/**
 * `address` and `control` are getters on a portal that starts in `beforeAll`, so they can be read
 * inside a test but not while this module loads.
 */
const portal = usePortal()
let player: Player

async function enter(as = 'demo01') {
  player = await portal.enter({ as })
}

async function openOutsideGames() {
  await player.press('Menu mini game')
  await player.press('Game đối tác')
  // Some games in this window have a tile with the same name in the lobby, so the test waits for one that has none.
  await player.sees('Live Casino')
}

/** A row of a list whose text begins like this. */
const row = (text: string) => player.page.getByTitle(new RegExp(`^${text} `))

/** The value that a button shows after its caption. */
const shownOn = async (caption: string) => (await player.titleOf(caption))?.split(': ').at(-1) ?? ''
/**
 * Dots and letters are dropped, so "1.234.567" gives 1234567. A caption without a value leaves no
 * digits and gives 0.
 */
const numberOn = async (caption: string) => Number((await shownOn(caption)).replace(/\D/g, ''))

test('a player finds mini games, top lists, rules and news, and filters the games', async () => {
  await enter()
  await player.press('Menu mini game')
  await player.sees('Cao Thấp')
  await player.press('Bảng TOP')
  await player.missesSoon('Cao Thấp')
  await player.press('Hũ thưởng')
  await row('Cao Thấp').waitFor()
  await player.press('Đóng')
  await player.press('Hỗ trợ')
  await player.press('Luật chơi')
  await player.missesSoon('Chat với CSKH')
  await player.press('Đóng')

  await player.press('Tin tức')
  await player.sees('Thư của bạn')
  await player.press('Tin tức')
  await row('Ra mắt phòng chơi mới').click()
  await row('Ra mắt phòng chơi mới').waitFor({ state: 'detached' })
  await player.press('Đóng')
  await player.press('Đóng')

  // This must be seen before the filter is used, because `missesSoon` passes at once for a tile
  // that has not appeared yet.
  await player.sees('TIẾN LÊN MN')
  await player.press('Slots')
  await player.missesSoon('TIẾN LÊN MN')
  await player.sees('Hải Tặc')
  await player.press('Tất cả')
  await player.sees('TIẾN LÊN MN')
})

test('after a logout all games are shown, even if the player had filtered them', async () => {
  await enter()
  await player.press('Game bài')
  await player.missesSoon('Hải Tặc')
  await player.press('Cài đặt')
  await player.press('Đăng xuất')
  await player.press('OK')
  await player.sees('Hải Tặc')
  // The buttons of the filter go away with the logout, so a guest could not undo a filter that
  // stayed.
  await player.missesSoon('Game bài')
})

test('jackpots grow, and everybody is told when one is won', async () => {
  await enter()
  // Until the first value has arrived, the button counts as 0, and `before` would be no real
  // starting point.
  await expect.poll(() => numberOn('Hải Tặc')).toBeGreaterThan(0)
  const before = await numberOn('Hải Tặc')
  portal.control.feed({ game: '4', room: 4, amount: 1_000_000 })
  // At least this much, since the jackpot can also grow in other ways meanwhile.
  await expect.poll(() => numberOn('Hải Tặc')).toBeGreaterThanOrEqual(before + 1_000_000)
  portal.control.jackpot({ NickName: 'MinhQuan_68', JackpotValue: 52_400_000, GameName: 'Ai Cập' })
  // The game goes by its caption in the lobby, not by the name in the event, and 52400000 gets
  // dots. `hasText` ignores case, so the spelling of the player's name is not checked here.
  await player.hears('minhquan_68 nổ hũ Hải Tặc 52.400.000')
  portal.control.notice({ text: 'Bảo trì lúc 2 giờ' })
  await expect.poll(() => shownOn('Bảng TOP')).toBe('Bảo trì lúc 2 giờ')
})

test('a mail is read and deleted, and its code fills the form for gift codes', async () => {
  await enter('loan01')
  const statuses = () => portal.control.calls({ target: 'api/System/UpdateStatus' }).length
  await player.press('Hộp thư')
  await player.press('Mở thư: Quà tặng tân thủ')
  await expect.poll(statuses).toBe(1)
  await player.press('Đóng thư: Quà tặng tân thủ')
  await player.press('Mở thư: Quà tặng tân thủ')
  await player.press('NHẬP GIFTCODE')
  await player.missesSoon('Đóng thư')
  expect(await player.page.evaluate(() => localStorage.getItem('@GC'))).toBe('TANTHU88')
  // Opening the mail a second time has sent no further status.
  expect(statuses()).toBe(1)

  await player.press('Đóng')
  await player.press('Hộp thư')
  for (const title of ['Quà tặng tân thủ', 'Chào mừng bạn đến với cổng game']) {
    await player.press(`Mở thư: ${title}`)
    await player.press('Xóa thư')
    await player.missesSoon(`Đóng thư: ${title}`)
  }
  // Without a title, the caption matches the button of any mail, so this waits until the list is
  // empty.
  await player.missesSoon('Mở thư')
})

test("money goes to the wallet of another maker's game and back, and the game opens", async () => {
  await enter('demo02')
  const balance = () => portal.control.accounts().find(({ userName }) => userName === 'demo02')!.Balance
  const before = balance()
  await openOutsideGames()
  await player.press('Baccarat')
  await player.press('CHUYỂN TIỀN')
  await player.hears('Vui lòng nhập số tiền cần chuyển.')
  await player.fill('Số ZOL cần chuyển', '100000')
  await player.press('CHUYỂN TIỀN')
  await player.hears('Chuyển tiền thành công')
  // The balance is read from the sandbox, not from the page, so it shows what was really booked.
  expect(balance()).toBe(before - 100_000)
  await player.press('Rút về')
  // 83000 VNĐ must bring back the whole 100000 ZOL, a rate of 0.83, or the last balance would
  // differ from the first.
  await player.fill('Số tiền cần rút (VNĐ)', '83000')
  await player.press('RÚT TIỀN')
  await player.hears('Rút tiền thành công')
  expect(balance()).toBe(before)

  // The wait begins before the click, because the new page could otherwise open unnoticed.
  const opening = player.page.context().waitForEvent('page')
  await player.press('CHƠI NGAY')
  const game = await opening
  await game.getByRole('heading', { name: 'baccarat' }).waitFor()
  // The page of the game must have no way to reach the lobby's window.
  expect(await game.evaluate(() => window.opener)).toBeNull()
})

test('a package of another maker replaces the lobby, gets no token of ours, and leads back', async () => {
  await enter()
  await openOutsideGames()
  await player.press('Live Casino')
  const { page } = player
  const told = page.getByText('Người chơi: DaiGia01')
  await told.waitFor()
  const token = await page.evaluate(() => localStorage.getItem('@atn'))
  // Without a token in the storage, the next check would prove nothing.
  expect(token).toBeTruthy()
  expect(await told.getAttribute('title')).not.toContain(token)
  await page.getByRole('button', { name: 'Thắng 1.000' }).click()
  expect(await page.locator('output').textContent()).toBe('1000')
  await page.getByRole('button', { name: 'Về sảnh' }).click()
  await player.sees('Hồ sơ')
  expect(await player.titleOf('Hồ sơ')).toContain('DaiGia01')
  expect(await told.count()).toBe(0)
})
