import { CardOperatorCode } from '#core/config/cards'

/** The banks for deposits and withdrawals. The client has no logo for the last one, so it does not show it. */
export const banks = [
  ['VCB', 'Vietcombank'],
  ['TCB', 'Techcombank'],
  ['ACB', 'Ngân hàng ACB'],
  ['MB ', 'MB Bank'],
  ['BIDV', 'BIDV'],
  ['STB', 'Sacombank'],
  ['VPBANK', 'VPBank'],
  ['TPBANK', 'TPBank'],
  ['DONGABAN', 'Ngân hàng Đông Á'],
  ['EXIMBANK', 'Eximbank'],
  ['MSB', 'MSB'],
  ['VCCB', 'Ngân hàng Bản Việt'],
  ['VIETINBA', 'VietinBank'],
  ['SHB', 'SHB'],
  ['SCB', 'SCB'],
  ['PVCOM', 'PVcomBank'],
  ['XYZ', 'Ngân hàng lạ'],
].map(([code = '', bank_name = ''], at) => ({ id: at + 1, code, bank_name }))

export const limits = { min: 50_000, max: 50_000_000 }
export const receiver = { name: 'NGUYEN VAN AN', number: '012345678901', phone: '0909123456' }
export const bonuses = { card: 10, bank: 5, momo: 3, codepay: 0 }

export const operators: readonly string[] = [
  CardOperatorCode.VIETTEL,
  CardOperatorCode.MOBIFONE,
  CardOperatorCode.VINAPHONE,
]
const values = [20_000, 50_000, 100_000, 200_000, 500_000]

/** One list for each operator. Viettel is the first. */
export const depositCards = operators.map((_, at) => ({
  List: values.map((Amount, i) => ({ id: at * 10 + i + 1, Amount, AmountReceive: Amount * (at === 0 ? 0.85 : 0.8) })),
}))

export const withdrawCards = operators.map((cardType, at) => ({
  cardType,
  List: values.slice(at).map((Amount, i) => ({ id: 100 + at * 10 + i, Amount })),
}))

/** Phone cards for the portal's older request. One of them is not offered now. */
export const exchangeCards = operators.flatMap((operator, at) =>
  values.map((CardValue, i) => ({
    ID: 200 + at * 10 + i,
    CardCode: `${operator}${CardValue / 1000}`,
    CardName: `${operator} ${CardValue}`,
    CardValue,
    ExchangeRate: 1.2,
    ExchangeStatus: !(at === 0 && i === 0),
    OperatorCode: operator === CardOperatorCode.VIETTEL ? 'VTT' : operator,
  })),
)

export const bankExchange = { Rate: 0.8, Min: 100_000, Max: 100_000_000, Banks: ['Vietcombank', 'Techcombank', 'ACB'] }
