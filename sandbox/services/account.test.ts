/*
 * Takes the account service through what a player does there: registering, linking a phone,
 * resetting a password, borrowing, claiming rewards and moving. The operator's control supplies
 * the captchas and codes that a player would read from a picture or a message. These steps change
 * names, balances and the way of signing in, so each test works with an account of its own, and
 * tries what must be refused as well as what must succeed.
 */
import { expect, it } from 'vitest'
import { password } from '../seeds'
import { TestClient, useSandbox } from '../testing'

const sandbox = useSandbox()

const as = (userName: string) => new TestClient(sandbox.address).signIn(userName)
const code = (account: string) => sandbox.control.codes({ account })[0]!.text
const accountOf = async (client: TestClient) => (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo

async function captcha(client: TestClient) {
  const [PrivateKey] = await client.get('velq./api/Account/Captcha')
  return { PrivateKey, Captcha: sandbox.control.captcha({ id: PrivateKey }) }
}

it('registers a player and signs him in, but refuses names that are taken or too similar', async () => {
  const guest = new TestClient(sandbox.address)
  // Each attempt fetches a new captcha, since one is accepted only once. `changes` comes last and
  // replaces single fields of a form that is otherwise valid.
  const register = async (changes: object) =>
    guest.post('velq./api/Account/CreateAccount', {
      LoginType: 1,
      UserName: 'moi2026',
      Password: 'matkhau1',
      NickName: 'Tân Thủ'.replace(' ', ''),
      DeviceId: 'd',
      DeviceType: 1,
      ...(await captcha(guest)),
      ...changes,
    })
  // Names are compared without regard to case: DEMO01 collides with demo01, and daigia01 with the
  // display name DaiGia01. 'moi2026' is not taken, but equals the user name in the same form.
  // '12345' is one character short of the required 6.
  for (const [changes, message] of [
    [{ UserName: 'DEMO01' }, 'Tên đăng nhập đã tồn tại'],
    [{ NickName: 'daigia01' }, 'Tên hiển thị đã tồn tại'],
    [{ NickName: 'moi2026' }, 'không được trùng'],
    [{ Password: '12345' }, 'ít nhất 6 ký tự'],
    [{ Captcha: 'x' }, 'Mã captcha'],
  ] as const)
    expect(await register(changes)).toMatchObject({
      ResponseCode: expect.any(Number),
      Message: expect.stringContaining(message),
    })
  // Comes after the refusals, because four of the five cases use the name moi2026, which is taken
  // from here on. The token is stored by hand, so that the guest's next request counts as this
  // player's.
  guest.token = (await register({})).Token
  expect(await accountOf(guest)).toMatchObject({ AccountName: 'TânThủ', PhoneNumber: null })
})

it('sets a display name only once', async () => {
  const client = await as('noname01')
  const choose = (AccountName: string) => client.post('velq./api/Account/UpdateNickName', { AccountName })
  expect(await choose('CaoThu9')).toMatchObject({ ResponseCode: 1, AccountInfo: { AccountName: 'CaoThu9' } })
  expect((await choose('CaoThu8')).ResponseCode).toBe(-1)
})

it('links a phone with a code, and then needs codes for signing in until that is switched off', async () => {
  const client = await as('new01')
  const getCode = (Type: string) => client.post('velq./api/OTP/GetOTP', { PhoneNumber: '', Type })
  expect(await getCode('10')).toMatchObject({ ResponseCode: -4, Type: 10 })
  expect((await getCode('1')).ResponseCode).toBe(-4)

  expect((await client.post('api./api/v1/verify/register-phone', { phone: '0911222333' })).success).toBe(1)
  expect((await getCode('1')).ResponseCode).toBe(1)
  const confirm = (otp: string) => client.post('api./api/v1/verify/register-otp', { otp })
  expect(await confirm('000')).toMatchObject({ success: 0, message: 'Mã OTP không chính xác' })
  expect((await confirm(code('new01'))).success).toBe(1)
  expect(await accountOf(client)).toMatchObject({ PhoneNumber: '0911222333', IsFirstUseOtp: 1 })

  const change = (body: object) => client.post('velq./api/Account/UpdateAuthenType', { AuthenTypeV2: 1, ...body })
  expect((await change({ AuthenType: 1 })).ResponseCode).toBe(1)
  // Name and password alone give no token now. `client` keeps its earlier session, and this is
  // what lets it switch the codes off below.
  expect((await as('new01')).token).toBeUndefined()
  expect((await change({ AuthenType: 0, Otp: '' })).ResponseCode).toBe(-1)
  await getCode('1')
  expect((await change({ AuthenType: 0, Otp: code('new01') })).ResponseCode).toBe(1)
  expect((await as('new01')).token).toBeTruthy()
})

it('sets a new password for the owner of the phone', async () => {
  const guest = new TestClient(sandbox.address)
  const reset = async (changes: object) => {
    const { PrivateKey: cid, Captcha: cp } = await captcha(guest)
    const otp = sandbox.control.openBot({ account: 'app01' })
    // The new password equals the shared one, so app01 can still sign in like the other accounts
    // afterwards.
    const form = { user_name: 'app01', phone: '84912345678', password, password_confirmation: password, cid, cp, otp }
    return guest.post('api./api/v1/verify/reset-pass', { ...form, ...changes })
  }
  expect((await reset({ phone: '84911111111' })).success).toBe(0)
  expect((await reset({ otp: '1' })).success).toBe(0)
  expect((await reset({})).success).toBe(1)
})

it('lends money after a code, and can be paid back only once', async () => {
  const client = await as('loan01')
  const { Balance: before } = await accountOf(client)
  const borrow = (Otp: string) => client.post('velq./api/VIP2/LoanProcess', { Otp })
  expect((await borrow('1')).ResponseCode).toBe(-1)
  const otp = sandbox.control.openBot({ account: 'loan01' })
  expect(await borrow(otp)).toMatchObject({ ResponseCode: 1, Balance: before + 1_000_000 })
  expect((await client.get('velq./api/VIP2/GetQuaterInfo')).LoanInfor).toEqual({ LoanAmount: 0, OldDebt: 1_000_000 })
  // The balance returns exactly to `before`, so the loan costs no interest. With the debt gone, a
  // second return has nothing to pay back and gets -1.
  expect(await client.post('velq./api/VIP2/LoanReturn')).toMatchObject({ ResponseCode: 1, Balance: before })
  expect((await client.post('velq./api/VIP2/LoanReturn')).ResponseCode).toBe(-1)
})

it('pays every VIP reward only once', async () => {
  const client = await as('vip01')
  const [card] = (await client.post('velq./api/VIP2/VIPCheckCardBonus')).CardNotYetReceived
  for (const [path, body] of [
    ['ChangeVPToGif', { RankID: 5 }],
    ['VIPCardBonusReceive', card],
    ['ReceiveQuaterPrize', {}],
  ]) {
    const claim = () => client.post(`velq./api/VIP2/${path}`, body)
    // The list is evaluated from left to right, so the second claim starts only when the first is
    // answered: 1, then -1. `path` names the reward if the check fails.
    expect([(await claim()).ResponseCode, (await claim()).ResponseCode], path).toEqual([1, -1])
  }
})

it("changes a player's names when he moves to the new site", async () => {
  const client = await as('move01')
  expect(await client.get('velq./api/ServiceOff/DulmOffCheck')).toMatchObject({ CutOffType: 1, OtpNeed: true })
  const Otp = sandbox.control.openBot({ account: 'move01' })
  const form = { UserName: 'moved01', NickName: 'NhaMoi', Otp, Password: password }
  expect((await client.post('velq./api/ServiceOff/DulmOffUpdate', form)).ResponseCode).toBe(1)
  // The new user name signs in from now on, and shows the display name that was sent in the same
  // form.
  expect(await accountOf(await as('moved01'))).toMatchObject({ AccountName: 'NhaMoi' })
})
