/*
 * Plays through the wallet in a browser and checks it from two sides: what the player sees, and
 * what the sandbox behind `portal.control` has recorded. `enter` puts the current player into a
 * shared variable that the helpers use, so it has to run before them. The tests read the balances
 * first and then compare with differences, so they do not depend on the starting amounts of the
 * accounts.
 */
import { expect, test } from 'vitest'
import { HubName } from '#core/net/hubs'
import { type Player, usePortal } from './player'

const portal = usePortal()
let player: Player

async function enter(name: string) {
  player = await portal.enter({ as: name })
}

/**
 * Looks the account up anew on each call, so a later call gives the current amounts. An unknown
 * user name makes `balance` throw.
 */
const account = (userName: string) => portal.control.accounts().find(info => info.userName === userName)!
const balance = (userName: string) => account(userName).Balance
const calls = (target: string) => portal.control.calls({ target })
const giveCode = (userName: string) => player.fill('Nhập mã', portal.control.openBot({ account: userName }))

/** The lobby shows the new balance only when no window covers it. */
async function sees(amount: number, who = player) {
  // The title is compared as formatted text: 4500000 becomes "4.500.000". The default for `who` is
  // evaluated on each call, so it is the player who entered last.
  await expect.poll(() => who.titleOf('Hồ sơ')).toContain(amount.toLocaleString('vi-VN'))
}

test('deposits: the player copies the right data for a transfer, and is charged for the shown phone card', async () => {
  await enter('demo01')
  const before = balance('demo01')
  await player.press('Nạp ZOL')
  await player.press('NẠP TIỀN')
  await player.hears('Vui lòng nhập số tiền muốn nạp.')
  await player.press('Ngân hàng ACB')
  await player.fill('Nhập số tiền', '10000')
  await player.press('NẠP TIỀN')
  await player.hears('Số tiền nạp tối thiểu là 50.000')
  await player.fill('Nhập số tiền', '2000000')
  // The money of the sandbox comes so soon that it would end the data while they are copied. Here it comes before them.
  await player.page.route('**/get-deposit-bank-info', async route => {
    // The server gets the order at once, but its answer is held back until the money is there:
    // 2,000,000 ordered plus 100,000 extra.
    const response = await route.fetch()
    await expect.poll(() => balance('demo01')).toBe(before + 2_100_000)
    await route.fulfill({ response })
  })
  await player.press('NẠP TIỀN')
  // Without these permissions the page could not read the clipboard back below.
  await player.page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await player.press('Copy số tài khoản')
  await player.hears('Bạn đã copy số tài khoản!')
  expect(await player.page.evaluate(() => navigator.clipboard.readText())).toBe('012345678901')
  // The list must match in length too, so the refused 10.000 never became a request.
  expect(calls('get-deposit-bank-info')).toMatchObject([
    { method: 'POST', input: { bank_code: 'ACB', amount: 2_000_000, bank_id: 3 } },
  ])
  // The first payment came before the data were shown, so a second one is needed to end them.
  portal.control.topup({ account: 'demo01', amount: 2_000_000 })
  await player.missesSoon('Copy số tài khoản')

  await player.press('Thẻ cào')
  await player.press('500.000')
  await player.press('VINAPHONE')
  await player.press('NẠP TIỀN')
  await player.hears('Vui lòng nhập seri thẻ.')
  await player.fill('Nhập số seri', '10001')
  await player.fill('Nhập mã thẻ', '20002')
  await player.press('NẠP TIỀN')
  await player.hears('Gửi thẻ thành công')
  // The button says VINAPHONE, but the request carries "Vina", and "500.000" has become a number.
  expect(calls('send-card')[0]!.input).toMatchObject({ card_amount: 500_000, card_type: 'Vina' })
  // The same serial once more: the refusal must not add money to the sum below.
  await player.fill('Nhập số seri', '10001')
  await player.press('NẠP TIỀN')
  await player.hears('Thẻ đã được sử dụng')
  await player.press('Đóng')
  // 2,100,000 came from the first transfer; the second one and the single accepted card add the
  // other 2,400,000.
  await sees(before + 4_500_000)
})

test('a withdrawal is sent once, a lost answer does not count as failure, and every button opens its page', async () => {
  await enter('loan01')
  const before = balance('loan01')
  await player.press('Rút ZOL')
  await player.fill('Nhập số tài khoản', '0123 4567')
  await player.fill('Nhập tên tài khoản', 'NGUYEN VAN A & B')
  await player.fill('Nhập số ZOL', '1000000')
  await player.press('RÚT TIỀN')
  await player.hears('Vui lòng nhập mã OTP')
  await giveCode('loan01')
  // The order arrives at the server, but its answer is lost.
  await player.page.route('**/send-withdraw-bank-info', async route => {
    await route.fetch()
    await route.abort()
  })
  await player.press('RÚT TIỀN')
  await player.hears('Chưa nhận được trả lời từ máy chủ. Vui lòng kiểm tra lịch sử giao dịch')
  await player.press('RÚT TIỀN')
  await player.hears('Vui lòng nhập mã OTP')
  // The second press stops at the question for a new code, so the order that the server already
  // has is not sent twice.
  expect(calls('send-withdraw-bank-info')).toHaveLength(1)
  // The spaces in the number and the "&" in the name must arrive unchanged.
  expect(portal.control.payments({ account: 'loan01' })[0]!.note).toBe('VCB 0123 4567 NGUYEN VAN A & B')
  await player.press('Đóng')
  await sees(before - 1_000_000)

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

test('a player sends money to an agency and puts the rest into the safe', async () => {
  // Enters through `portal` directly, so that `player` stays free for demo02, whom `giveCode` and
  // `press` act on.
  const agency = await portal.enter({ as: 'agency01' })
  await enter('demo02')
  const [own, other] = [balance('demo02'), balance('agency01')]
  await player.press('Đại lý')
  await player.press('Chuyển cho DaiLyMinhAnh')
  await player.fill('Nhập số ZOL', '300000')
  await player.fill('Lý do chuyển', 'mua & bán')
  await giveCode('demo02')
  await player.press('CHUYỂN')
  await player.hears('Chuyển 300.000 cho DaiLyMinhAnh thành công')
  await sees(other + 300_000, agency)
  await player.press('Lịch sử')
  // Opening the history sends two requests, type 1 before type 2. They may arrive after the press,
  // hence the poll.
  await expect
    .poll(() => calls('UserTranfer/GetHistory'))
    .toMatchObject([{ input: { type: '1' } }, { input: { type: '2' } }])
  await player.press('Đóng')

  await player.press('Két')
  // Two fields share this label: the first puts money into the safe, the last takes it out.
  const amount = () => player.page.getByLabel('Nhập số tiền', { exact: true })
  await amount().first().fill('400000')
  await player.press('GỬI VÀO KÉT')
  await player.hears('Gửi két thành công')
  // 300,000 went to the agency and 400,000 into the safe, so 700,000 are missing from the balance.
  expect(account('demo02')).toMatchObject({ Balance: own - 700_000, SafeBalance: 400_000 })
  await amount().last().fill('400000')
  await player.press('RÚT KHỎI KÉT')
  await player.hears('Vui lòng nhập mã OTP')
  await giveCode('demo02')
  await player.press('RÚT KHỎI KÉT')
  await player.hears('Rút két thành công')
  expect(balance('demo02')).toBe(own - 300_000)
})

test('a deposit that arrived without a connection is shown when the connection is back', async () => {
  await enter('vip02')
  // Repeated until one connection has been cut. The deposit follows directly, before the client
  // can connect again, and so reaches 0 connections.
  await expect.poll(() => portal.control.drop({ hub: HubName.PortalHub, account: 'vip02', forget: true })).toBe(1)
  expect(portal.control.topup({ account: 'vip02', amount: 70_000 })).toBe(0)
  // The balance is read after the deposit and already contains the 70,000, so the old title cannot
  // match.
  await sees(balance('vip02'))
})
