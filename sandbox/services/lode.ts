/*
 * Runs a lottery whose days last about four minutes. A timer switches between betting and waiting,
 * and at the end of waiting the draw pays the bets of the session, stores the result and opens the
 * next day. Players' bets and invented ones go into the same list, so both appear at the table and
 * among the winners, but only players are paid. Everything lives in the variables of the service,
 * and all players share it.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import type { BetRecord, DrawResult, PastBet, Winner } from '#games/lottery/lode/commands'
import { daysAfter, requestDay } from '#games/lottery/lode/dates'
import { LodePharse, type SessionInfo } from '#games/lottery/lode/phases'
import { type Bet, LodeType, totalOf, waysToBet, writeNumbers } from '#games/lottery/lode/rules'
import type { Account } from '../accounts'
import { anyNumber, anyOf } from '../chance'
import { anything, text, whole } from '../fields'
import { someNames } from '../names'
import { refuse } from '../refusal'
import { service } from '../service'
import { awardOf, drawNumbers, payouts, resultOf } from './lode/draw'

interface PlacedBet extends Bet {
  /**
   * Null for an invented bet, which takes no money and gets none.
   */
  player: Account | null
  record: BetRecord
  session: number
  at: Date
  /**
   * Stays 0 until the draw, so the history shows 0 for a bet that is still open.
   */
  award: number
}

/** Seconds. Here a day of the lottery is short, and every day has a draw. */
const phases = { [LodePharse.BETTING]: 240, [LodePharse.WAITING]: 15 }
const { BETTING, WAITING } = LodePharse
const types = Object.values(LodeType)
const pastDays = 30
const errors = { input: -10, time: -14 }

const named = (day: Date) => [day.getDate(), day.getMonth() + 1, day.getFullYear()].join('/')
/**
 * Only the form is checked. A short or empty list passes too, and `drawNumbers` fills the rest
 * with random numbers.
 */
const isDraw = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every(number => typeof number === 'string' && /^\d{2,5}$/.test(number))

/**
 * Text that is no number becomes NaN and fails the check for whole numbers. Repeated numbers are
 * refused: "5,5" has two entries but a set of one. Kinds with `together` need exactly `most`
 * numbers, the others take up to that many.
 */
function readBet(type: number, stake: number, numbers: string): Bet {
  const way = waysToBet[type as LodeType] ?? refuse(errors.input)
  const list = numbers.split(',').map(Number)
  const isRight =
    new Set(list).size === list.length &&
    list.every(number => Number.isInteger(number) && number >= 0 && number < way.numbers) &&
    (way.together ? list.length === way.most : list.length <= way.most) &&
    stake >= way.minimum
  return isRight ? { type: type as LodeType, stake, numbers: list } : refuse(errors.input)
}

/**
 * `force({ game: 'lode', result: ['48286', '73907'] })` decides the numbers of the next draw. The special prize comes
 * first.
 */
export default service(SubdomainName.LODE, ({ everySecond, get, hub, ledger, results }) => {
  const table = hub(HubName.LodeHub)
  const nextDraw = results.of('lode', isDraw)
  const draws = new Map<string, DrawResult>()
  const winners = new Map<string, Winner[]>()
  const bets: PlacedBet[] = []
  const today = new Date()
  let openDay = new Date(today.getFullYear(), today.getMonth(), today.getDate())
  let session = 5100
  let phase: typeof BETTING | typeof WAITING = BETTING
  let left = phases[phase]

  const winnersOf = (count: number): Winner[] =>
    someNames(count).map((name, i) => ({ UserName: name, DisplayName: name, Profit: Math.floor(9_500_000 / (i + 1)) }))
  // Past days are filled in at the start, so that yesterday's result and winners exist before the
  // first draw.
  for (let ago = 1; ago <= pastDays; ago++) {
    const day = daysAfter(openDay, -ago)
    draws.set(requestDay(day), resultOf(named(day), drawNumbers()))
    winners.set(requestDay(day), winnersOf(8))
  }

  // `Elapsed` carries the seconds that are left, not those that have passed. `Result` belongs to
  // the day before the open one, which is the latest draw, since `draw` moves the day on.
  const info = (): SessionInfo => ({
    Phrase: phase,
    Elapsed: left,
    OpenDate: `${openDay.getFullYear()}-${pad(openDay.getMonth() + 1)}-${pad(openDay.getDate())}T18:15:00`,
    Result: draws.get(requestDay(daysAfter(openDay, -1))) ?? null,
    LstGateInfo: types.map(GateID => ({ GateID, Multiplier: payouts[GateID] })),
  })

  // Only records the bet under the current session. Taking the stake is up to the caller.
  function place(bet: Bet, name: string, player: Account | null) {
    const at = new Date()
    const record: BetRecord = {
      DisplayName: name,
      TotalBetValue: totalOf(bet),
      GateName: waysToBet[bet.type].title,
      BetData: writeNumbers(bet),
      CreatedDateFm: `${pad(at.getHours())}:${pad(at.getMinutes())}`,
    }
    bets.push({ ...bet, player, record, session, at, award: 0 })
    return record
  }

  // A bet stops being part of this as soon as `draw` raises the session number.
  const running = () => bets.filter(bet => bet.session === session)
  const newestFirst = (list: readonly PlacedBet[]) => list.map(({ record }) => record).reverse()

  function draw() {
    const numbers = drawNumbers(nextDraw() ?? [])
    const day = requestDay(openDay)
    const profits = new Map<string, Winner>()
    for (const bet of running()) {
      bet.award = awardOf(bet, numbers)
      if (bet.award === 0) continue
      if (bet.player) ledger.win(bet.player, bet.award, GameId.LODE)
      const { DisplayName } = bet.record
      // Wins under one name are added up: 95000 and 7000 give one entry with 102000.
      const Profit = (profits.get(DisplayName!)?.Profit ?? 0) + bet.award
      profits.set(DisplayName!, { UserName: DisplayName, DisplayName, Profit })
    }
    draws.set(day, resultOf(named(openDay), numbers))
    winners.set(
      day,
      [...profits.values()].sort((a, b) => b.Profit - a.Profit),
    )
    // The day and the session change last, because the steps above still need the old ones to find
    // the bets and to store the result.
    openDay = daysAfter(openDay, 1)
    session++
  }

  function someoneBets() {
    const type = anyOf(types)
    const { numbers, most, together } = waysToBet[type]
    const chosen = new Set<number>()
    const count = together ? most : anyNumber(1, 3)
    // A set ignores repeats, so this goes on until there are enough different numbers, as
    // `readBet` demands of players too.
    while (chosen.size < count) chosen.add(anyNumber(0, numbers - 1))
    const bet = { type, numbers: [...chosen], stake: anyOf([5000, 10_000, 20_000, 50_000, 100_000]) }
    table.pushAll(MethodHubOnName.BET_USER, place(bet, someNames(1)[0]!, null))
  }
  for (let i = 0; i < 9; i++) someoneBets()

  everySecond(() => {
    // `left` runs from 240 down to 1 here, which makes 40 invented bets in a betting phase.
    if (phase === BETTING && left % 6 === 0) someoneBets()
    if (--left > 0) return
    // The draw comes before the message below, so that everybody gets the new result together with
    // the new phase.
    if (phase === WAITING) draw()
    phase = phase === BETTING ? WAITING : BETTING
    left = phases[phase]
    table.pushAll(MethodHubOnName.CURR_SESSION_INFO, info())
  })

  table.on(MethodHubName.ENTER_LOBBY, [], from => {
    from.push(MethodHubOnName.CURR_SESSION_INFO, info())
    from.push(MethodHubOnName.BET_OF_ACCOUNT, newestFirst(running().filter(({ player }) => player === from.player)))
    return { AccountID: from.player.info.AccountID }
  })
  table.on(MethodHubName.EXIT_LOBBY, [], () => undefined)
  table.on(MethodHubName.BET, [whole, whole, text, anything], ({ player }, type, stake, numbers) => {
    if (phase !== BETTING) refuse(errors.time)
    // Read before the ledger is touched, so a bet with wrong numbers costs nothing. The balance
    // sent below already lacks the stake.
    const bet = readBet(type, stake, numbers)
    ledger.bet(player, totalOf(bet), GameId.LODE)
    const record = place(bet, player.info.AccountName ?? player.userName, player)
    table.pushTo(player, MethodHubOnName.BET_SUCCESS, record, player.info.Balance)
    table.pushAll(MethodHubOnName.BET_USER, record)
    return 1
  })

  get('api/Xoso/GetSessionResult', { openDate: text }, ({ input }) => draws.get(input.openDate) ?? null)
  get('api/Xoso/GetBettingOnDay', { bettingType: whole }, () => newestFirst(running()))
  get('api/Xoso/GetBigWinner', { openDate: text }, ({ input }) => winners.get(input.openDate) ?? null)
  // `filter` makes a new list, so `reverse` leaves the order of `bets` alone. The newest come
  // first, and `top` cuts off the older ones.
  get('api/Xoso/GetHistory', { top: whole }, ({ input, player }): PastBet[] =>
    bets
      .filter(bet => bet.player === player)
      .reverse()
      .slice(0, input.top)
      .map(({ session: SessionID, record, at, award }) => ({
        SessionID,
        CreatedDate: at.toISOString().slice(0, 19),
        GateName: record.GateName,
        BetData: record.BetData,
        TotalBetValue: record.TotalBetValue,
        TotalAwardValue: award,
      })),
  )
})

/**
 * Being a `const` below its uses, this exists only once the module has loaded. The function given
 * to `service` must not run earlier, because its first invented bets already need it.
 */
const pad = (value: number) => String(value).padStart(2, '0')
