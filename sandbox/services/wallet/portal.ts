/*
 * Answers the portal's wallet requests from shared state held by the accounts, cashier and ledger
 * tools. Money leaves through two handlers, bank orders and card swaps, which check the request
 * first and then hand cashier.payOut to checkCode as a callback. Histories are not stored here:
 * each request filters the cashier's payments or the ledger's entries and maps them to rows. The
 * gateway name and the note written at payout are what the histories later read back, so both
 * sides must change together.
 */
import { SubdomainName } from '#core/net/subdomains'
import type { Payment } from '../../cashier'
import { PaymentState } from '../../cashier'
import { text, whole } from '../../fields'
import type { Entry } from '../../ledger'
import { writtenNow } from '../../mails'
import { checkCode } from '../../portal/checks'
import { refuse } from '../../refusal'
import { done } from '../../replies'
import { service } from '../../service'
import { bankExchange, exchangeCards, receiver } from './offers'
import { stampOf } from './pages'

/**
 * `at` is the position among the agencies alone, because GetList filters before it maps. Position
 * 0 gets the number ending in 10 and a second number for display, and from position 2 on the
 * general name and an empty area apply.
 */
const agency = (account: { info: { AccountID: number; AccountName: string | null } }, at: number) => ({
  AccountId: account.info.AccountID,
  DisplayName: account.info.AccountName,
  AccountLevel: 1,
  PhoneNo: `09012345${10 + at}`,
  PhoneDisplay: at === 0 ? `09012345${10 + at} + 0987654321` : `09012345${10 + at}`,
  FBLink: at === 1 ? '' : 'https://facebook.example/daily',
  ZaloLink: 'https://zalo.example/daily',
  TelegramLink: 'https://telegram.example/daily',
  FullName: ['Đại lý Minh Anh', 'Đại lý Phúc Lộc'][at] ?? 'Đại lý',
  AreaName: ['Đài Bắc', 'Cao Hùng'][at] ?? '',
  BankAccountNumber: '',
  BankAccountName: '',
  BankBranch: '',
  Email: '',
})

/**
 * The two tables disagree on purpose-built codes: a pending payment is 2 in the card history but 0
 * in the bank history, and a refused one is 3 or -1.
 */
const swapStates = { [PaymentState.DONE]: 1, [PaymentState.PENDING]: 2, [PaymentState.REFUSED]: 3 }
const bankStates = { [PaymentState.DONE]: 1, [PaymentState.PENDING]: 0, [PaymentState.REFUSED]: -1 }

const swap = ({ id, account, amount, note, state, at }: Payment) => {
  // Cashout writes the note as operator code, space, card value, so "VT 50000" gives "VT" and
  // 50000. A missing note gives NaN as the card value.
  const [TelOperatorCode, value] = (note ?? '').split(' ')
  return {
    AccountID: account.info.AccountID,
    UserCardSwapID: id,
    OrgAmount: amount,
    CardValue: Number(value),
    TelOperatorCode,
    Status: swapStates[state],
    BuyDate: writtenNow(at),
    BitExchange: amount,
    StatusStr: state,
  }
}

/**
 * The name ends at the first colon, so "Chuyển cho An: a: b" gives the partner "An" and the
 * description "a: b". Without the g flag the expression keeps no position, so `test` and `exec`
 * can share it.
 */
const transferred = /^(Chuyển cho|Nhận từ) ([^:]*): (.*)$/

/** The older requests of the wallet: agencies, exchange of money and cards, and histories without pages. */
export default service(SubdomainName.PORTAL, ({ accounts, cashier, codes, get, ledger, post }) => {
  post('api/Account/GetBalance', {}, ({ player: { info } }) =>
    done({ balance: info.Balance, safebalance: info.SafeBalance }),
  )
  get('api/Agency/GetList', {}, () =>
    done({
      List: accounts
        .list()
        .filter(({ userName }) => userName.startsWith('agency'))
        .map(agency),
    }),
  )

  get('api/BankExchange/GetExchangeConfig', {}, () => done(bankExchange))
  const order = { Amount: whole, BankName: text, BankAccountName: text, BankAccount: text, Otp: text }
  post('api/BankExchange/CreateOrders', order, ({ input, player: account }) => {
    const { Amount: amount, BankName, BankAccount } = input
    // Both limits are themselves allowed. They come from the object that GetExchangeConfig sends,
    // so the client sees the same range that is enforced here.
    if (amount < bankExchange.Min || amount > bankExchange.Max) refuse(-1, 'Số tiền không hợp lệ')
    const payout = { account, gateway: 'Ngân hàng', amount, note: `${BankName} ${BankAccount}` }
    // The payout is passed as a function, so it runs only if checkCode calls it.
    checkCode(codes, account, input.Otp, () => cashier.payOut(payout))
    return done({ Message: 'Yêu cầu rút tiền đã được gửi' })
  })

  get('api/CardExchange/GetList', {}, () => done({ list: exchangeCards }))
  const swapOrder = { CardCode: text, TeleCode: text, Otp: text }
  post('api/CardExchange/Cashout', swapOrder, ({ input, player: account }) => {
    const card = exchangeCards.find(
      ({ CardCode, OperatorCode }) => CardCode === input.CardCode && OperatorCode === input.TeleCode,
    )
    // An unknown pair of codes and a card whose ExchangeStatus is falsy get the same refusal.
    if (!card?.ExchangeStatus) return refuse(-1, 'Thẻ đã hết', { Description: 'Thẻ đã hết, vui lòng chọn thẻ khác' })
    const amount = card.CardValue * card.ExchangeRate
    // The note keeps the face value because the amount can differ from it: at a rate of 1.2, a
    // card of 50,000 costs 60,000.
    const purchase = { account, gateway: 'Đổi thẻ', amount, note: `${card.OperatorCode} ${card.CardValue}` }
    checkCode(codes, account, input.Otp, () => cashier.payOut(purchase))
    return done({ Message: 'Đổi thẻ thành công, vui lòng chờ duyệt' })
  })
  get('api/CardExchange/GetHistory', {}, ({ player }) =>
    done({
      List: cashier
        .list(player)
        .filter(({ gateway }) => gateway === 'Đổi thẻ')
        .map(swap),
    }),
  )
  post('api/CardExchange/CancelCard', { UserCardSwapID: whole }, ({ input, player }) => {
    const payment = cashier.list(player).find(({ id }) => id === input.UserCardSwapID)
    // An ID that is not in the player's list gives undefined, which is refused here just like a
    // payment that is no longer pending.
    if (payment?.state !== PaymentState.PENDING) return refuse(-1, 'Không thể hủy thẻ này')
    cashier.cancel(payment)
    return done({ Message: 'Hủy đổi thẻ thành công' })
  })

  // A value of 50,000 gives the amount 25,000 and a message ending in 50.
  const price = (Value: number) => ({ Value, Amount: Value * 0.5, Systax: `NAP ZOL ${Value / 1000}` })
  get('api/SmsCharge/GetChargeConfigs', {}, () =>
    done({
      To: '0000',
      Data: ['VT', 'Mobi', 'Vina'].map((Telecom, at) => ({
        Telecom,
        cards: [10_000, 20_000, 50_000, 100_000].slice(at).map(price),
      })),
    }),
  )
  get('api/ViettelPay/GetInfor', {}, ({ player }) =>
    done({
      Orders: {
        WalletAccountName: receiver.name,
        WalletAccount: receiver.phone,
        Message: `VTP ${player.info.AccountID}`,
        List: [10_000, 50_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000, 5_000_000].map(Amount => ({
          Amount,
          AmountReceive: Amount * 0.9,
        })),
      },
    }),
  )

  const day = { ExchangeType: whole, DateTransaction: text, CurrentPage: whole, RecordPerpage: whole }
  // Pages count from 1 and are cut after the filter, so page 2 with 10 records takes matching
  // entries 10 to 19. The date is compared as the beginning of the stamp and must have the format
  // of stampOf.
  post('api/History/GetBalanceHistory', day, ({ input, player }) =>
    done({
      list: ledger
        .of(player)
        .filter(({ at, purse }) => purse === 'Balance' && stampOf(at).startsWith(input.DateTransaction))
        .slice((input.CurrentPage - 1) * input.RecordPerpage, input.CurrentPage * input.RecordPerpage)
        .map(({ at, amount, balance, reason }) => ({
          CreateDate: stampOf(at),
          Amount: amount,
          PosBalance: balance,
          Description: reason,
          ExchangeType: -1,
        })),
    }),
  )
  get('api/BankCharge/GetHistory', {}, ({ player }) =>
    done({
      List: cashier
        .list(player)
        .filter(({ gateway }) => gateway === 'Ngân hàng')
        .map(({ id, at, way, amount, state }) => ({
          RequestDate: writtenNow(at),
          RequestType: way === 'in' ? 1 : 2,
          RequestID: id,
          Code: state === PaymentState.DONE ? `FT${id}` : null,
          AmountGame: amount,
          Status: bankStates[state],
          StatusStr: state,
        })),
    }),
  )
  // The ledger's balance is the one after the movement and the amount has a sign: -200 with a
  // balance of 800 gives an original balance of 1,000.
  const transfer = ({ at, amount, balance, reason }: Entry) => {
    const [, , PartnerName, Description] = transferred.exec(reason) ?? []
    return {
      OrgBalance: balance - amount,
      Amount: amount,
      Fee: 0,
      AmountFee: 0,
      RemainBalance: balance,
      PartnerName,
      Description,
      CreatedDate: writtenNow(at),
    }
  }
  // Type 1 selects entries with a negative amount, and other types select the rest.
  get('api/UserTranfer/GetHistory', { type: whole }, ({ input, player }) =>
    done({
      List: ledger
        .of(player)
        .filter(({ amount, reason }) => transferred.test(reason) && amount < 0 === (input.type === 1))
        .map(transfer),
    }),
  )
})
