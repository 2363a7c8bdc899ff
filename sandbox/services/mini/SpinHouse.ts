import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import type { RoomRecord } from '#games/mini/kit/RoomGame'
import type { SpinResult, SpinRules } from '#games/mini/kit/SpinRules'
import type { Account } from '../../accounts'
import { anything, type Field, whole } from '../../fields'
import type { Push } from '../../hub'
import { writtenNow } from '../../mails'
import { refuse } from '../../refusal'
import type { ServiceTools } from '../../service'
import { SpinRecords } from '../slots/records'
import { tellFunds } from '../slots/tellFunds'

/** What a game deals. After a jackpot, the prize contains the jackpot and everything else that was won. */
export interface Dealt<Result extends SpinResult> {
  told: Omit<Result, keyof SpinResult>
  prize: number
  isJackpot: boolean
  /** The text for the history. */
  slots: string
}

export interface SpinHouseRules<Choice, Result extends SpinResult, Forced> {
  /** The game's name for `force`. */
  name: string
  rules: SpinRules<Choice, Result>
  /** Reads what the player has chosen besides the room. Without it, the call has no such argument. */
  choice?: Field<Choice>
  /** Whether the operator can choose this result. */
  isForced(order: unknown): order is Forced
  /** `forced` is the operator's choice. Without one, the game draws. */
  deal(stake: number, choice: Choice, fund: number, forced?: Forced): Dealt<Result>
  /** Pushes that are sent before the result. */
  tellFirst?(player: Account, result: Result): readonly Push[]
}

interface Granted {
  freeSpins: number
}
const isGrant = (order: unknown): order is Granted =>
  typeof order === 'object' && order !== null && Number.isInteger((order as Granted).freeSpins)

const fedFromStake = 0.01

/**
 * The server of a mini game that spins. Every such game also accepts `{ freeSpins: 3 }` as a result for `force`. The
 * player has these free spins from the next spin on.
 */
export class SpinHouse<Choice, Result extends SpinResult, Forced> {
  readonly records: SpinRecords
  private readonly nextOrder

  constructor(
    private readonly house: SpinHouseRules<Choice, Result, Forced>,
    private readonly tools: ServiceTools,
  ) {
    const { rules, choice, isForced, name } = house
    const isOrder = (order: unknown): order is Forced | Granted => isForced(order) || isGrant(order)
    this.nextOrder = tools.results.of(name, isOrder)
    const { gameId, hub, stakes } = rules
    this.records = new SpinRecords(stakes)
    const table = tools.hub(hub)
    table.on(MethodHubName.PLAY_NOW, [whole], (from, room) => {
      this.stakeOf(room)
      const record: RoomRecord = { Jackpot: tools.jackpots.amount(gameId, room), ...this.freeSpins(from.player) }
      from.push(MethodHubOnName.JOIN_GAME, record)
    })
    table.on(MethodHubName.SPIN, [whole, anything, anything], (from, room, told) => {
      const chosen = choice ? choice(told, 'choice') : rules.firstChoice
      const result = this.spin(from.player, room, chosen)
      for (const push of house.tellFirst?.(from.player, result) ?? []) from.push(...push)
      from.push(MethodHubOnName.RESULT_SPIN, result)
    })
    tellFunds(tools, table, gameId, stakes.length)
  }

  private stakeOf(room: number) {
    return this.house.rules.stakes[room - 1] ?? refuse(-12)
  }

  private freeSpins(player: Account) {
    return { EventFreeSpin: this.tools.freeSpins.of(player, this.house.rules.gameId) }
  }

  private spin(player: Account, room: number, choice: Choice): Result {
    const { freeSpins, jackpots, ledger } = this.tools
    const { rules, deal } = this.house
    const { gameId } = rules
    const stake = this.stakeOf(room)
    const left = freeSpins.of(player, gameId)
    const TotalBet = left > 0 ? 0 : stake * rules.stakesIn(choice)
    ledger.bet(player, TotalBet, gameId)
    jackpots.feed(gameId, room, TotalBet * fedFromStake)
    const order = this.nextOrder()
    const fund = jackpots.amount(gameId, room)
    const { told, prize, isJackpot, slots } = deal(stake, choice, fund, isGrant(order) ? undefined : order)
    ledger.win(player, isJackpot ? prize - fund : prize, gameId)
    if (isJackpot) jackpots.win(player, gameId, room)
    freeSpins.set(player, gameId, isGrant(order) ? order.freeSpins : Math.max(left - 1, 0))
    const SpinID = this.records.nextSpin()
    const spin = { SpinID, RoomID: room, BetValue: stake, TotalBetValue: TotalBet, TotalPrizeValue: prize }
    this.records.add(player, { ...spin, SlotsData: slots, CreatedDate: writtenNow() }, isJackpot)
    const common: SpinResult = {
      Balance: player.info.Balance,
      SpinID,
      TotalBet,
      IsJackpot: isJackpot,
      Jackpot: jackpots.amount(gameId, room),
      ...this.freeSpins(player),
    }
    return { ...told, ...common } as Result
  }
}
