/*
 * Pays gift codes and lists the games a player has played. Both work on the ledger: a code adds an
 * entry, and the history keeps only the entries that have a `play`, turns them into pages and
 * formats them with `record`. Used codes are remembered for as long as the service lives.
 */
import { SubdomainName } from '#core/net/subdomains'
import { optional, text, whole } from '../../fields'
import { historyNameOf } from '../../games'
import type { Entry, Play } from '../../ledger'
import { refuse } from '../../refusal'
import { given } from '../../replies'
import { service } from '../../service'
import { pageOf, stampOf } from './pages'

/** Each player can use each code once. */
const giftCodes: Readonly<Record<string, number>> = { TANTHU88: 88_000, CHAOMUNG: 20_000 }

type PlayEntry = Entry & { play: Play }
const isPlay = (entry: Entry): entry is PlayEntry => entry.play !== null

const record = ({ at, amount, play, reason }: PlayEntry) => {
  // An entry is one part of a play, so at most one column has a value. A bet of -20,000 shows
  // "20.000" as the bet and "0" as the refund and the prize.
  const amountOf = (part: Play['part']) => (play.part === part ? Math.abs(amount) : 0).toLocaleString('vi-VN')
  return {
    time: stampOf(at),
    game: historyNameOf(play.game),
    bet_value: amountOf('bet'),
    refund_value: amountOf('refund'),
    prize_value: play.part === 'win' ? `+${amountOf('win')}` : '0',
    description: reason,
  }
}

/** Gift codes, and the history of the player's games. */
export default service(SubdomainName.API, ({ get, ledger, post }) => {
  const used = new Set<string>()
  const code = { code: text, cid: optional(text), cp: optional(text) }
  post('api/v1/gift-codes/deposit', code, ({ input, player }) => {
    const worth = giftCodes[input.code] ?? refuse(-1, 'Giftcode không tồn tại hoặc đã hết hạn')
    // The account is part of the key, so one player's use does not block the others.
    const key = `${player.info.AccountID} ${input.code}`
    if (used.has(key)) refuse(-1, 'Bạn đã sử dụng Giftcode này')
    used.add(key)
    ledger.give(player, worth, `Giftcode ${input.code}`)
    return given(null, `Bạn nhận được ${worth.toLocaleString('vi-VN')} từ Giftcode`)
  })
  get('api/v1/games/histories', { page: whole, rows: whole, date: optional(text) }, ({ input, player }) => {
    const plays = ledger
      .of(player)
      .filter(isPlay)
      .filter(({ at }) => !input.date || stampOf(at).startsWith(input.date))
    return given(pageOf(plays, input, record))
  })
})
