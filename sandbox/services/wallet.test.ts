/*
 * Checks deposits, phone cards and transfers from the client's side, against a running sandbox.
 * Each test signs in, sends requests to the payment host, and compares balances, pushes or
 * histories before and after. Expected balances are differences from the starting value, so the
 * tests don't depend on how much the accounts hold.
 */
import { expect, test } from 'vitest'
import { CardOperatorCode } from '#core/config/cards'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import { getLocalDateNow } from '#core/tool/times'
import { TestClient, useSandbox } from '../testing'

const portal = useSandbox()
const payments = 'pm./api/v1/payments'

/**
 * Reads the balance from the sandbox itself and not from a reply. An unknown name throws.
 */
const balanceOf = (userName: string) => portal.control.accounts().find(info => info.userName === userName)!.Balance
const code = (account: string) => portal.control.openBot({ account })

test("a transfer arrives later with its bonus, and the portal's hub tells the player", async () => {
  const client = await new TestClient(portal.address).signIn('demo01')
  // The hub is opened before the order, so that the push cannot arrive while nobody listens.
  const window = await client.open('velq.', HubName.PortalHub)
  const before = balanceOf('demo01')
  const order = { bank_code: 'ACB', bank_id: 3, amount: 1_000_000 }
  expect((await client.post(`${payments}/get-deposit-bank-info`, order)).data.bankName).toBe('Ngân hàng ACB')
  // The order alone must not change the balance. The money comes with the push below.
  expect(balanceOf('demo01')).toBe(before)
  // A bank deposit has a bonus of 5 percent: 1,000,000 becomes 1,050,000.
  expect(await window.push(MethodHubOnName.TOPUP_CARD)).toEqual([0, 'Bạn đã nạp thành công 1.050.000', 1_050_000, 1])
  expect(balanceOf('demo01')).toBe(before + 1_050_000)
  await window.close()
})

test('a paid phone card counts for the reward for deposits by card', async () => {
  const client = await new TestClient(portal.address).signIn('demo02')
  const window = await client.open('velq.', HubName.PortalHub)
  const offer = async () => (await client.get('api./api/v1/events/nld-x3')).data.card
  expect(await offer()).toMatchObject({ deposit: 0, status: 0 })
  const card = { card_amount: 500_000, card_type: CardOperatorCode.VIETTEL, card_seri: '900100', card_code: '123456' }
  expect(await client.post(`${payments}/send-card`, card)).toMatchObject({ success: 1 })
  // The amount is taken from the push, because a card pays less than its value: 500,000 from
  // Viettel gives 425,000.
  const [, , paid] = await window.push(MethodHubOnName.TOPUP_CARD)
  expect(await offer()).toMatchObject({ deposit: paid, status: 1 })
  await window.close()
})

test('money reaches another player once, and only then the code is used up', async () => {
  const client = await new TestClient(portal.address).signIn('demo01')
  const before = balanceOf('demo02')
  // The name is in small letters on purpose. The history below shows it as RongVang88, so the
  // search must ignore case.
  const order = { amount: 200_000, nick_name_receive: 'rongvang88', desc: 'quà', otp: code('demo01') }
  // Fails for lack of money, and must leave the code valid for the next request. The third request
  // then shows that a successful transfer uses it up.
  expect(await client.post(`${payments}/transfer-money`, { ...order, amount: 10 ** 12 })).toMatchObject({
    success: 0,
    message: 'Số dư không đủ',
  })
  expect(await client.post(`${payments}/transfer-money`, order)).toMatchObject({ success: 1 })
  expect(await client.post(`${payments}/transfer-money`, order)).toMatchObject({
    success: 0,
    message: 'Mã OTP không chính xác',
  })
  expect(balanceOf('demo02')).toBe(before + 200_000)
  const sent = await client.get('velq./api/UserTranfer/GetHistory', { type: '1' })
  expect(sent.List[0]).toMatchObject({ Amount: -200_000, PartnerName: 'RongVang88', Description: 'quà' })
  const today = { ExchangeType: -1, DateTransaction: getLocalDateNow(), CurrentPage: 1, RecordPerpage: 200 }
  const { list } = await client.post('velq./api/History/GetBalanceHistory', today)
  // The newest entry comes first, and its `PosBalance` must equal the sender's balance now.
  expect(list[0]).toMatchObject({ Amount: -200_000, PosBalance: balanceOf('demo01') })
})
