/*
 * Runs the rounds of one dice table. A tick each second counts the phase down, and at its end
 * `turn` enters the next phase and does that phase's work once: closing the bets, paying,
 * recording, or beginning a new session. Players and an invented crowd put their bets in the one
 * list of the session, from which totals, refunds and awards are worked out. Money moves through
 * the ledger before the push that reports the new balance. The flags of the table decide whether
 * sides are balanced, and whether dice are thrown at the start of a session or when bets close.
 */
import { GameId } from '#core/config/games'
import { TaiXiuState } from '#core/config/taixiu'
import { MethodHubOnName } from '#core/net/methods'
import type { SessionInfo, TaiXiuBetSide } from '#games/taixiu/records'
import type { DiceTable } from '#games/taixiu/table'
import type { Account } from '../../accounts'
import { anyNumber } from '../../chance'
import type { Connection, Hub, Push } from '../../hub'
import { writtenNow } from '../../mails'
import { refuse } from '../../refusal'
import type { ServiceTools } from '../../service'
import { keptOf, playersOf, refundsOf, stakesOf } from './bets'
import { anyBet } from './crowd'
import { Dragon } from './dragon'
import { isForced, type Order, orderOf } from './forced'
import { Records } from './records'
import { JackpotReward } from './reward'
import { Session } from './session'

const { BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION } = TaiXiuState
/**
 * The order is the course of a round: `turn` takes the next entry and goes from the last back to
 * the first.
 */
const phases = [BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION] as const
type Phase = (typeof phases)[number]

const least = 1_000
/**
 * The jackpot at the start, and again after each one that is won.
 */
const wholeFund = 500_000_000
const refusals = { late: -14, bet: -15, otherSide: -16 }

/** For each table: its name for `force`, its first session number, and how long bets are possible. */
const houses = {
  [GameId.TAI_XIU]: { game: 'taixiu', firstId: 2_418_301, betting: 49 },
  [GameId.TAI_XIU_MD5]: { game: 'taixiumd5', firstId: 918_301, betting: 50 },
}

/** A dice table at which all players play together. It moves on every second. */
export class Table {
  readonly records: Records
  readonly dragon = new Dragon()
  readonly reward = new JackpotReward()
  private readonly windows: Hub
  private readonly seconds: Record<Phase, number>
  private readonly nextForced
  private phase: Phase = BETTING
  /**
   * Seconds left in the phase. Clients don't get 0, because `tick` changes the phase and refills
   * this before anything is sent.
   */
  private left: number
  private session: Session
  /**
   * Can have a fraction, since each crowd bet adds a 200th of its amount. It is rounded down where
   * it is sent or paid.
   */
  private fund = wholeFund

  constructor(
    private readonly table: DiceTable,
    private readonly tools: ServiceTools,
  ) {
    const { betting, firstId, game } = houses[table.id]
    this.nextForced = tools.results.of([game, table.id], isForced)
    this.seconds = { [BETTING]: betting, [END_BETTING]: 5, [RESULT]: 15, [PREPARE_NEW_SESSION]: 5 }
    // 25 is the sum of the other three phases, 5 + 15 + 5, so the plain table passes 49 + 25 = 74
    // seconds for a whole round. Change it together with `seconds`.
    this.records = new Records(firstId, betting + 25, table.balancesSides)
    this.windows = tools.hub(table.hub)
    // A window without an account gets the news at once. One with an account gets it from `enter`.
    this.windows.onOpen(from => from.account || from.pushTogether(this.news(from)))
    this.left = betting
    // Must come after `nextForced` is set, because a table with a hash asks for its dice here.
    this.session = this.newSession(firstId)
  }

  get hub() {
    return this.windows
  }

  /** A player comes to the table or comes back to it. */
  enter(from: Connection) {
    from.pushTogether(this.news(from))
    // Without refunds, so a player who comes back after the close sees what is still in play.
    const stakes = keptOf(this.session.bets, from.player)
    for (const [BetSide, BetValue] of stakes.entries())
      if (BetValue > 0) from.push(MethodHubOnName.BET_OF_ACCOUNT, { BetSide, BetValue })
    from.push(MethodHubOnName.CORD_ACCOUNT_INFO, this.dragon.streakOf(from.player))
  }

  bet(player: Account, amount: number, side: TaiXiuBetSide) {
    // All checks come before the ledger and the list are touched, so a refused bet leaves nothing
    // behind.
    if (this.phase !== BETTING) refuse(refusals.late)
    if (amount < least) refuse(refusals.bet)
    const { bets, id } = this.session
    if (stakesOf(bets, player)[side === 0 ? 1 : 0] > 0) refuse(refusals.otherSide)
    // Paid before it is listed: if the ledger throws, the session has no unpaid bet.
    this.tools.ledger.bet(player, amount, this.table.id, `#${id}`)
    bets.push({ name: nameOf(player), account: player, side, amount, refund: 0, time: writtenNow() })
    const total = { BetSide: side, BetValue: stakesOf(bets, player)[side] }
    this.windows.pushTo(player, MethodHubOnName.BET_SUCCESS, total, player.info.Balance)
  }

  /** Called every second. */
  tick() {
    this.left--
    // With 5 seconds, four ticks tell the clients 4, 3, 2, 1 and the fifth changes the phase.
    // `turn` sends the info itself, so returning here keeps it at one per second.
    if (this.left < 1) return this.turn()
    if (this.phase === BETTING) this.crowd()
    this.tellAll()
  }

  private turn() {
    this.phase = phases[(phases.indexOf(this.phase) + 1) % phases.length]!
    this.left = this.seconds[this.phase]
    if (this.phase === END_BETTING) this.close()
    else if (this.phase === RESULT) this.pay()
    else if (this.phase === PREPARE_NEW_SESSION) this.rest()
    else this.begin()
  }

  private begin() {
    this.session = this.newSession(this.session.id + 1)
    // `rest` has recorded the finished session by now, so this history contains it.
    for (const window of this.windows.connections()) window.pushTogether(this.news(window))
  }

  private close() {
    const { session, windows } = this
    // A table with a hash threw its dice in `newSession`. Throwing again would no longer match the
    // hash that players have seen.
    if (!this.table.hash) session.throw(this.nextOrder())
    if (!this.table.balancesSides) return this.tellAll()

    // Sets the refunds in the bets, so it must run before the info and the totals below are made.
    session.balance()
    this.tellAll()
    const [BetTaiTotal, BetXiuTotal] = keptOf(session.bets)
    for (const player of playersOf(session.bets)) {
      const refunds = refundsOf(session.bets, player)
      // `bet` allows a player only one side, so at most one of the two refunds is above 0.
      const side = refunds[0] > 0 ? 0 : 1
      if (refunds[side] === 0) continue
      this.tools.ledger.refund(player, refunds[side], this.table.id, `#${session.id}`)
      windows.pushTo(player, MethodHubOnName.EVENT_RETURN_CANCUA_TAIXIU, {
        BetSide: side,
        AmountAfterRefund: keptOf(session.bets, player)[side],
        Award: refunds[side],
        Balance: player.info.Balance,
      })
      windows.pushTo(player, MethodHubOnName.MESSAGE_CACAN, '')
    }
    for (const window of windows.connections()) {
      const [UserBetTai, UserBetXiu] = window.account ? keptOf(session.bets, window.account) : [0, 0]
      const totals = { BetTaiTotal, BetXiuTotal, UserBetTai, UserBetXiu }
      window.push(MethodHubOnName.EVENT_RETURN_CANCUA_TAIXIU_TOTAL, totals)
    }
  }

  private pay() {
    const { session } = this
    const [one, two, three] = session.dice
    if (one === two && two === three) {
      // Must be set before the awards are worked out, because they include the shares in the
      // jackpot.
      session.jackpot = Math.floor(this.fund)
      this.reward.offer(session)
    }
    // The dice are shown before any win is told.
    this.tellAll()
    for (const player of playersOf(session.bets)) {
      const Award = session.awardOf(player)
      if (Award === 0) continue
      this.tools.ledger.win(player, Award, this.table.id, `#${session.id}`)
      this.windows.pushTo(player, MethodHubOnName.WIN_RESULT, { Award, Balance: player.info.Balance })
      if (this.table.jackpot && session.jackpot > 0) this.windows.pushTo(player, MethodHubOnName.SHOW_JACKPOT)
    }
  }

  private rest() {
    const { session } = this
    // The new jackpot must not be sent earlier, because it would reveal the dice.
    if (session.jackpot > 0) this.fund = wholeFund
    this.tellAll()
    // Before `begin`, which replaces the session and sends the history.
    this.records.add(session)
    const summoned = this.dragon.add(session)
    for (const player of playersOf(session.bets))
      this.windows.pushTo(player, MethodHubOnName.CORD_ACCOUNT_INFO, this.dragon.streakOf(player))
    if (session.jackpot > 0) {
      // Sorts a copy, since sorting in place would reorder the session's own bets. The best share
      // can belong to an invented player.
      const [best] = [...session.bets].sort((a, b) => session.share(b) - session.share(a))
      if (best) this.tools.jackpots.announce(best.name, this.table.id, session.share(best))
    }
    if (!summoned) return
    const { award, told, winner } = summoned
    this.tools.ledger.win(winner, award, this.table.id, '(triệu hồi rồng)')
    this.windows.pushAll(MethodHubOnName.EVENT_WINNER_RESULT, told)
    this.windows.pushTo(winner, MethodHubOnName.SUMMON_DRAGON_AWARD, award)
  }

  private newSession(id: number) {
    const session = new Session(id)
    // The hash of this session is published now, so its dice must be decided now.
    if (this.table.hash) session.throw(this.nextOrder())
    return session
  }

  private crowd() {
    for (let more = anyNumber(1, 5); more > 0; more--) {
      const bet = anyBet(writtenNow())
      this.session.bets.push(bet)
      // A bet of 100,000 adds 500. Bets of real players don't raise the fund.
      this.fund += bet.amount / 200
    }
  }

  private nextOrder(): Order {
    // An empty order leaves the dice to chance.
    const forced = this.nextForced()
    return forced ? orderOf(forced) : {}
  }

  private tellAll() {
    for (const window of this.windows.connections())
      window.push(MethodHubOnName.SESSION_INFO, this.info(window.account))
  }

  private news(to: Connection): Push[] {
    return [
      [MethodHubOnName.SESSION_INFO, this.info(to.account)],
      [MethodHubOnName.GAME_HISTORY, this.records.history()],
    ]
  }

  private info(player: Account | undefined): SessionInfo {
    const { phase, session, table } = this
    // These totals include refunded amounts. The ones from `keptOf` leave them out: after a refund
    // of 50,000 a stake of 100,000 counts as 50,000.
    const [TotalBetTai, TotalBetXiu] = stakesOf(session.bets)
    const [TotalTai, TotalXiu] = player ? keptOf(session.bets, player) : [0, 0]
    const [BetTaiTotal, BetXiuTotal] = keptOf(session.bets)
    // Until RESULT the dice go out as zeros and the text as null, since a table with a hash has
    // both from the start of the session.
    const isThrown = phase === RESULT || phase === PREPARE_NEW_SESSION
    const [Dice1, Dice2, Dice3] = isThrown ? session.dice : [0, 0, 0]
    return {
      SessionID: session.id,
      CurrentState: phase,
      Ellapsed: this.left,
      TotalBetTai,
      TotalBetXiu,
      TotalTai,
      TotalXiu,
      Result: { Dice1, Dice2, Dice3 },
      ...(table.balancesSides && { BetTaiTotal, BetXiuTotal }),
      ...(table.jackpot && { AmountHuTaiXiu: Math.floor(this.fund) }),
      ...(table.hash && { Md5Encript: session.hash, Md5Decript: isThrown ? session.text : null }),
    }
  }
}

const nameOf = ({ info, userName }: Account) => info.AccountName ?? userName
