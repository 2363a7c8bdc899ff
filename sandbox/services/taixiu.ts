import { GameId } from '#core/config/games'
import { MethodHubName } from '#core/net/methods'
import { type DiceTable, taiXiu, taiXiuMd5 } from '#games/taixiu/table'
import { anything, type Field, whole } from '../fields'
import { refuse } from '../refusal'
import { given } from '../replies'
import { type ServiceTools, service } from '../service'
import { Table } from './taixiu/Table'

const side: Field<0 | 1> = value => (value === 0 || value === 1 ? value : refuse(-16))

/**
 * A dice table. `force({ game: 'taixiu', result: [1, 2, 3] })` decides the next dice. 'refund', 'jackpot' and 'dragon'
 * are for players with bets. A record can contain several: `{ dice: [4, 4, 4], refund: true }`. The MD5 table,
 * 'taixiumd5', has published the hash of the running session already, so its result changes only in the next one.
 */
function open(table: DiceTable, tools: ServiceTools) {
  const { everySecond, get } = tools
  const game = new Table(table, tools)
  const { dragon, hub, records } = game
  everySecond(() => game.tick())

  hub.on(MethodHubName.ENTER_LOBBY, [], from => {
    game.enter(from)
    return { AccountID: from.player.info.AccountID }
  })
  hub.on(MethodHubName.BET, [whole, side, anything], (from, amount, on) => game.bet(from.player, amount, on))

  const ofSession = { sessionId: whole }
  const path = (name: string) => `${table.api}${name}`
  get(path('GetSoiCau'), {}, () => records.results())
  get(path('GetHistory'), {}, ({ player }) => records.betsOf(player))
  get(path('GetBigWinner'), {}, () => records.winners())
  get(path('GetSessionInfo'), ofSession, ({ input }) => records.bets(input.sessionId))
  get(path('GetEventSearchBox'), {}, () => dragon.searchBox())
  get(path('GetEventHonors'), { top: whole, cordType: whole, recallCode: whole }, ({ input, account }) =>
    dragon.honors(input.cordType, input.recallCode, account),
  )
  if (table.jackpot) offerJackpots(tools, game)
  if (!table.hash) return
  get(path('GetResultSessionInfo'), ofSession, ({ input }) => records.proof(input.sessionId))
  get(path('GetJackpotsHis'), {}, () => records.jackpotHistory())
}

/** The jackpot of the plain table, for the portal's newer REST requests. */
function offerJackpots({ ledger, routes }: ServiceTools, { records, reward }: Table) {
  const path = 'api./api/v1/games/lucky-dice/top-jackpot'
  routes.add('GET', path, {}, () => given(records.jackpots()))
  routes.add('GET', `${path}-detail`, { session_id: whole }, ({ input }) =>
    given(records.jackpotWinners(input.session_id)),
  )
  const claim = { session_id: whole, jackpot_amount: whole }
  routes.add('POST', 'api./api/v1/events/reward-tx-jackpot', claim, ({ input, player }) => {
    const Amount = reward.claim(player, input.session_id)
    ledger.win(player, Amount, GameId.TAI_XIU, `(nổ hũ) #${input.session_id}`)
    return given({ Amount })
  })
}

export default [taiXiu, taiXiuMd5].map(table => service(table.label, tools => open(table, tools)))
