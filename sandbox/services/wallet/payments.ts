/*
 * Serves the player's payments: deposits and withdrawals become orders of the cashier, while the
 * safe and transfers move money directly in the ledger. A deposit handler only starts the order
 * and replies at once, and the money arrives later. Handlers that need a one-time code pass the
 * payment to `checkCode` as a callback, so that a failed payment does not use up the code. What
 * follows a payment, such as a mail or the credit to the other side, stands after that call and is
 * skipped when it throws.
 */
import { randomInt } from 'node:crypto'
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../../accounts'
import { optional, text, whole } from '../../fields'
import { checkCode } from '../../portal/checks'
import { refuse } from '../../refusal'
import { given } from '../../replies'
import { service } from '../../service'
import { banks, bonuses, depositCards, limits, operators, receiver, withdrawCards } from './offers'
import { pageOf, stampOf } from './pages'

const codeLifetime = 900
/** For a transfer with a code, nobody tells the sandbox the amount. So it always pays this. */
const codeTransfer = 100_000

const contentFor = ({ info }: Account) => `ZOL ${info.AccountID}`
/**
 * The number alone decides the bank. Numbers start at 1, so 3 is the third entry of `banks`.
 */
const bankOf = (id: number) => banks.find(bank => bank.id === id) ?? refuse(-1, 'Vui lòng chọn ngân hàng')
/**
 * Rounds down to a whole amount. 1,000,000 with 5 percent gives 1,050,000, and 0 percent changes
 * nothing.
 */
const withBonus = (amount: number, percent: number) => Math.floor(amount * (1 + percent / 100))

/**
 * Both limits are allowed values: 50,000 and 50,000,000 pass.
 */
function checkAmount(amount: number, { min, max } = limits) {
  if (amount < min) refuse(-1, `Số tiền tối thiểu là ${min.toLocaleString('vi-VN')}`)
  if (amount > max) refuse(-1, `Số tiền tối đa là ${max.toLocaleString('vi-VN')}`)
}

/** The payment host: deposits, withdrawals, the safe, and transfers to other players. */
export default service(SubdomainName.PAYMENT, ({ accounts, cashier, codes, get, ledger, mails, post }) => {
  const path = 'api/v1/payments'
  const usedCards = new Set<string>()

  get(`${path}/get-bonus-percents`, {}, () => given(bonuses))

  // Deposits

  get(`${path}/get-deposit-cards`, {}, () => given(depositCards))
  const card = { card_amount: whole, card_type: text, card_seri: text, card_code: text }
  // A PIN with letters is refused, and each card can be used only once.
  post(`${path}/send-card`, card, ({ input, player: account }) => {
    // `depositCards` has the same order as `operators`. An unknown operator has the index -1,
    // which finds no list and ends in the same refusal as a wrong value.
    const value =
      depositCards[operators.indexOf(input.card_type)]?.List.find(({ Amount }) => Amount === input.card_amount) ??
      refuse(-1, 'Mệnh giá thẻ không hợp lệ')
    if (usedCards.has(input.card_seri)) refuse(-1, 'Thẻ đã được sử dụng')
    // The serial number is stored before the PIN is looked at, so a card with a wrong PIN counts
    // as used, too.
    usedCards.add(input.card_seri)
    // A wrong PIN does not fail this request. The reason goes to the cashier with the order, and
    // the reply is the same as for a good card.
    const refusal = /^\d+$/.test(input.card_code) ? undefined : 'Nạp thẻ thất bại: mã thẻ không đúng'
    cashier.payIn({ account, gateway: 'Thẻ cào', amount: value.AmountReceive }, refusal)
    return given(null, 'Gửi thẻ thành công. Vui lòng chờ hệ thống xử lý...')
  })

  get(`${path}/get-deposit-banks`, {}, () => given(banks, '', { ...limits, Type: 1 }))
  const deposit = { bank_code: text, amount: whole, bank_id: whole }
  post(`${path}/get-deposit-bank-info`, deposit, ({ input, player: account }) => {
    const { bank_name } = bankOf(input.bank_id)
    checkAmount(input.amount)
    // Asking for the receiver's details is what starts the deposit. The bonus is already in the
    // amount of the order.
    cashier.payIn({ account, gateway: 'Ngân hàng', amount: withBonus(input.amount, bonuses.bank), note: bank_name })
    return given({ ...receiver, bankName: bank_name, content: contentFor(account) })
  })

  get(`${path}/get-new-deposit-banks`, {}, () =>
    given(
      banks.map(bank => ({
        ...bank,
        bank_receive_number: receiver.number,
        bank_receive_name: receiver.name,
        bank_branch: 'Hà Nội',
      })),
      '',
      { Type: 1 },
    ),
  )
  // The upper end is excluded, so there are always six digits, from 100000 to 999999.
  const transferCode = () => `NAP${randomInt(100_000, 1_000_000)}`
  post(`${path}/get-new-deposit-bank-info`, { bank_code: text, bank_id: whole }, ({ input, player: account }) => {
    const note = bankOf(input.bank_id).bank_name
    // The bonus for this way is 0 percent, so the order is for exactly 100,000. The wallet below
    // adds 3 percent and pays 103,000.
    cashier.payIn({ account, gateway: 'Mã nạp', amount: withBonus(codeTransfer, bonuses.codepay), note })
    return given({ content: transferCode(), number: receiver.number, name: receiver.name, timeOut: codeLifetime })
  })

  get(`${path}/get-new-deposit-momos`, {}, () => given({ name: receiver.name, phone: receiver.phone }))
  post(`${path}/get-new-deposit-momo-info`, {}, ({ player: account }) => {
    cashier.payIn({ account, gateway: 'Ví điện tử', amount: withBonus(codeTransfer, bonuses.momo) })
    return given({
      phoneName: receiver.name,
      phoneNumber: receiver.phone,
      content: transferCode(),
      timeOut: codeLifetime,
    })
  })

  // Withdrawals. Each needs a one-time code

  get(`${path}/get-withdraw-banks`, {}, () => given(banks.map(({ code, bank_name: name }) => ({ code, name }))))
  const toBank = { short_bank_name: text, amount: whole, account_id: text, account_name: text, otp: text }
  post(`${path}/send-withdraw-bank-info`, toBank, ({ input, player: account }) => {
    const { short_bank_name, amount, account_id, account_name } = input
    checkAmount(amount)
    const note = `${short_bank_name} ${account_id} ${account_name}`
    // The limits are checked first, so an amount outside them never reaches the code.
    checkCode(codes, account, input.otp, () => cashier.payOut({ account, gateway: 'Ngân hàng', amount, note }))
    return given(null, 'Yêu cầu rút tiền đã được gửi')
  })
  post(
    `${path}/send-withdraw-momo-info`,
    { amount: whole, account_receipt: text, otp: text },
    ({ input, player: account }) => {
      checkAmount(input.amount)
      const order = { account, gateway: 'Ví điện tử', amount: input.amount, note: input.account_receipt }
      checkCode(codes, account, input.otp, () => cashier.payOut(order))
      return given(null, 'Yêu cầu rút tiền đã được gửi')
    },
  )

  get(`${path}/get-withdraw-cards`, {}, () => given({ data: withdrawCards }))
  const purchase = { card_amount: whole, card_type: text, card_id: whole, otp: text }
  post(`${path}/buy-card`, purchase, ({ input, player: account }) => {
    // The number and the amount must belong to the same card. Later operators start at higher
    // values: the second has no 20,000, and its number 110 is the card of 50,000.
    const { Amount } =
      withdrawCards
        .find(({ cardType }) => cardType === input.card_type)
        ?.List.find(({ id, Amount }) => id === input.card_id && Amount === input.card_amount) ??
      refuse(-1, 'Thẻ đã hết, vui lòng chọn thẻ khác')
    const order = { account, gateway: 'Thẻ cào', amount: Amount, note: `${input.card_type} ${Amount}` }
    checkCode(codes, account, input.otp, () => cashier.payOut(order))
    // Stands after the payment, so a wrong code or a refused payment sends no card. Both numbers
    // are random, from 0 to 999,999,999.
    mails.send(account, 'Thẻ cào của bạn', `${input.card_type} ${Amount}: seri ${randomInt(1e9)}, mã ${randomInt(1e9)}`)
    return given(null, 'Đổi thẻ thành công. Thẻ đã được gửi vào hộp thư')
  })

  // The safe

  const purses = ({ info }: Account) => ({ Balance: info.Balance, SafeBalance: info.SafeBalance })
  post(`${path}/transfer-to-safe-wallet`, { amount: whole }, ({ input, player }) => {
    // The balance is charged first. If that throws, nothing reaches the safe. This direction needs
    // no code, but the way back does.
    ledger.take(player, input.amount, 'Gửi vào két')
    ledger.give(player, input.amount, 'Gửi vào két', 'SafeBalance')
    return given(purses(player))
  })
  post(`${path}/transfer-to-base-wallet`, { amount: whole, otp: text }, ({ input, player }) => {
    // Checked here before the code, so that the message can speak of the safe.
    if (player.info.SafeBalance < input.amount) refuse(-1, 'Số dư trong két không đủ')
    checkCode(codes, player, input.otp, () => ledger.take(player, input.amount, 'Rút khỏi két', 'SafeBalance'))
    // Credits the balance only after the safe was charged, so the sum of the two stays the same.
    ledger.give(player, input.amount, 'Rút khỏi két')
    return given(purses(player))
  })

  // Transfers to other players

  const transfer = {
    amount: whole,
    nick_name_receive: text,
    desc: text,
    otp: text,
    cid: optional(text),
    cp: optional(text),
  }
  post(`${path}/transfer-money`, transfer, ({ input, player }) => {
    const wanted = input.nick_name_receive.toLowerCase()
    // Inside this handler the name hides the imported `receiver`, which is the account for
    // deposits. Accounts without a name give undefined and never match.
    const receiver =
      accounts.list().find(({ info }) => info.AccountName?.toLowerCase() === wanted) ??
      refuse(-1, 'Người nhận không tồn tại')
    // Compares the account objects, so a different spelling of the player's own name is refused as
    // well.
    if (receiver === player) refuse(-1, 'Bạn không thể chuyển cho chính mình')
    const sum = input.amount.toLocaleString('vi-VN')
    const reason = `Chuyển cho ${receiver.info.AccountName}: ${input.desc}`
    // The sender pays before the receiver is credited and told. If the balance is too low, the
    // code can be used again with a smaller amount.
    checkCode(codes, player, input.otp, () => ledger.take(player, input.amount, reason))
    ledger.give(receiver, input.amount, `Nhận từ ${player.info.AccountName}: ${input.desc}`)
    cashier.tell(receiver, `Bạn nhận được ${sum} từ ${player.info.AccountName}`, input.amount, 1)
    return given(null, `Chuyển ${sum} cho ${receiver.info.AccountName} thành công`)
  })

  // Pages start at 1: page 2 with 20 rows holds orders 21 to 40. A page past the end is empty but
  // still has the total.
  get(`${path}/transaction-histories`, { page: whole, rows: whole }, ({ input, player }) =>
    given(
      pageOf(cashier.list(player), input, ({ id, at, gateway, way, state, amount, note }) => ({
        ma_gd: `GD${id}`,
        time: stampOf(at),
        gateway,
        type: way === 'in' ? 'Nạp' : 'Rút',
        status: state,
        amount,
        description: note,
      })),
    ),
  )
})
