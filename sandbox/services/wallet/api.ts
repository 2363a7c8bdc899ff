import { optional, text, whole } from '../../fields'
import type { Entry } from '../../ledger'
import { refuse } from '../../refusal'
import { given } from '../../replies'
import { service } from '../../service'
import { pageOf, stampOf } from './pages'

/** Each player can use each code once. */
const giftCodes: Readonly<Record<string, number>> = { TANTHU88: 88_000, CHAOMUNG: 20_000 }

/** Changes of the balance that do not come from games. */
const notPlayed = /^(Nạp|Rút|Hoàn|Chuyển|Nhận|Gửi|Thưởng (VIP|quý|cập)|Vay|Quà|Giftcode)/

/** The reason of a win contains the name of its game. */
const gameOf = (reason: string) => reason.replace(/^(Thắng|Nổ hũ|Trả tiền cân cửa) /, '').replace(/ #.*/, '')

const signed = (amount: number) => `${amount > 0 ? '+' : ''}${amount.toLocaleString('vi-VN')}`

const play = ({ at, amount, reason }: Entry) => ({
  time: stampOf(at),
  game: gameOf(reason),
  bet_value: signed(Math.min(amount, 0)).replace('-', ''),
  refund_value: '0',
  prize_value: signed(Math.max(amount, 0)),
  description: reason,
})

/** Gift codes, and the history of the player's games. */
export default service('api.', ({ get, ledger, post }) => {
  const used = new Set<string>()
  const code = { code: text, cid: optional(text), cp: optional(text) }
  post('api/v1/gift-codes/deposit', code, ({ input, player }) => {
    const worth = giftCodes[input.code] ?? refuse(-1, 'Giftcode không tồn tại hoặc đã hết hạn')
    const key = `${player.info.AccountID} ${input.code}`
    if (used.has(key)) refuse(-1, 'Bạn đã sử dụng Giftcode này')
    used.add(key)
    ledger.give(player, worth, `Giftcode ${input.code}`)
    return given(null, `Bạn nhận được ${worth.toLocaleString('vi-VN')} từ Giftcode`)
  })
  get('api/v1/games/histories', { page: whole, rows: whole, date: optional(text) }, ({ input, player }) => {
    const plays = ledger
      .of(player)
      .filter(({ purse, reason }) => purse === 'Balance' && !notPlayed.test(reason))
      .filter(({ at }) => !input.date || stampOf(at).startsWith(input.date))
    return given(pageOf(plays, input, play))
  })
})
