import { expect, test } from 'vitest'
import { type Player, usePortal } from './player'

const portal = usePortal()
let player: Player

async function enter(name = 'demo01') {
  player = await portal.enter()
  await player.signIn(name)
}

const account = (userName: string) => portal.control.accounts().find(info => info.userName === userName)!
const balance = (userName: string) => account(userName).Balance
const sent = (target: string) => portal.control.calls({ target }).length
const giveCode = (userName: string) => player.fill('Nhập mã', portal.control.openBot({ account: userName }))

/** The lobby tells it once nothing lies over it. */
async function sees(amount: number, who = player) {
  await expect.poll(() => who.titleOf('Hồ sơ')).toContain(amount.toLocaleString('vi-VN'))
}

test('a transfer is asked for once, copied as it came, and credited with its bonus', async () => {
  await enter()
  const before = balance('demo01')
  await player.press('Nạp ZOL')
  await player.press('NẠP TIỀN')
  await player.hears('Vui lòng nhập số tiền muốn nạp.')
  await player.fill('Nhập số tiền', '10000')
  await player.press('NẠP TIỀN')
  await player.hears('Số tiền nạp tối thiểu là 50.000')
  await player.press('Ngân hàng ACB')
  await player.fill('Nhập số tiền', '2000000')
  await player.press('NẠP TIỀN')
  await player.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await player.press('Copy số tài khoản')
  await player.hears('Bạn đã copy số tài khoản!')
  expect(await player.page.evaluate(() => navigator.clipboard.readText())).toBe('012345678901')
  await expect.poll(() => balance('demo01')).toBe(before + 2_100_000)
  expect(portal.control.calls({ target: 'get-deposit-bank-info' })[0]).toMatchObject({
    method: 'POST',
    input: { bank_code: 'ACB', amount: 2_000_000, bank_id: 3 },
  })
  await player.press('Đóng')
  await sees(before + 2_100_000)
})

test('a card of another operator is charged for what is seen, and a used one is refused', async () => {
  await enter()
  await player.press('Nạp ZOL')
  await player.press('Thẻ cào')
  await player.press('500.000')
  await player.press('VINAPHONE')
  await player.press('NẠP TIỀN')
  await player.hears('Vui lòng nhập seri thẻ.')
  await player.fill('Nhập số seri', '10001')
  await player.fill('Nhập mã thẻ', '20002')
  await player.press('NẠP TIỀN')
  await player.hears('Gửi thẻ thành công')
  expect(portal.control.calls({ target: 'send-card' })[0]!.input).toMatchObject({
    card_amount: 20_000,
    card_type: 'Vina',
  })
  await player.fill('Nhập số seri', '10001')
  await player.press('NẠP TIỀN')
  await player.hears('Thẻ đã được sử dụng')
})

test('cash leaves once for a code, and a lost answer is no failure', async () => {
  await enter()
  const before = balance('demo01')
  await player.press('Rút ZOL')
  await player.fill('Nhập số tài khoản', '0123 4567')
  await player.fill('Nhập tên tài khoản', 'NGUYEN VAN A & B')
  await player.fill('Nhập số ZOL', '1000000')
  await player.press('RÚT TIỀN')
  await player.hears('Vui lòng nhập mã OTP')
  await giveCode('demo01')
  // The order arrives, its answer does not.
  await player.page.route('**/send-withdraw-bank-info', async route => {
    await route.fetch()
    await route.abort()
  })
  await player.press('RÚT TIỀN')
  await player.hears('Chưa nhận được trả lời từ máy chủ. Vui lòng kiểm tra lịch sử giao dịch')
  await player.press('RÚT TIỀN')
  await player.hears('Vui lòng nhập mã OTP')
  expect(sent('send-withdraw-bank-info')).toBe(1)
  expect(balance('demo01')).toBe(before - 1_000_000)
  expect(portal.control.payments({ account: 'demo01' })[0]!.note).toBe('VCB 0123 4567 NGUYEN VAN A & B')
  await player.press('Đóng')
  await sees(before - 1_000_000)
})

test('an agency gets money by its name, and another player sees it arrive', async () => {
  const receiver = await portal.enter()
  await receiver.signIn('agency01')
  await enter()
  const before = balance('agency01')
  await player.press('Đại lý')
  await player.press('Chuyển cho DaiLyMinhAnh')
  await player.fill('Nhập số ZOL', '300000')
  await player.fill('Lý do chuyển', 'mua & bán')
  await giveCode('demo01')
  await player.press('CHUYỂN')
  await player.hears('Chuyển 300.000 cho DaiLyMinhAnh thành công')
  await receiver.hears('Bạn nhận được 300.000 từ DaiGia01')
  await sees(before + 300_000, receiver)
})

test('money rests in the safe, and comes out for a code', async () => {
  await enter('demo02')
  const before = balance('demo02')
  await player.press('Cài đặt')
  await player.press('Chuyển khoản')
  await player.press('Két')
  const amount = () => player.page.getByLabel('Nhập số tiền', { exact: true })
  await amount().first().fill('400000')
  await player.press('GỬI VÀO KÉT')
  await player.hears('Gửi két thành công')
  expect(account('demo02')).toMatchObject({ Balance: before - 400_000, SafeBalance: 400_000 })
  await amount().last().fill('400000')
  await player.press('RÚT KHỎI KÉT')
  await player.hears('Vui lòng nhập mã OTP')
  await giveCode('demo02')
  await player.press('RÚT KHỎI KÉT')
  await player.hears('Rút két thành công')
  expect(balance('demo02')).toBe(before)
})

test('every door of the lobby opens the page that it names', async () => {
  await enter('loan01')
  await player.press('Giftcode')
  await player.fill('Nhập Giftcode', 'CHAOMUNG')
  await player.press('NHẬN QUÀ')
  await player.hears('Bạn nhận được 20.000 từ Giftcode')
  await player.press('Đóng')

  await player.press('Cài đặt')
  await player.press('Đổi thưởng')
  await player.sees('ĐỔI THẺ')
  await player.press('Đóng')

  await player.press('VIP')
  await player.press('Thưởng quý & Vay')
  await player.press('Vay 1.000.000 ZOL')
  await player.sees('VAY NGAY')
})
