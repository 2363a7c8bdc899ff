/*
 * Remembers sessions, the bets of real players, total awards by name and jackpot wins, and shapes
 * them into the tables that players see. The constructor fills the lists with an invented past, so
 * they are not empty at the start. After that `add` is the only method that changes them. It must
 * get a session with dice, refunds and jackpot settled, because awards and shares are worked out
 * once and stored as numbers.
 */
import type { PastSession } from '#games/taixiu/records'
import type { Account } from '../../accounts'
import { anyFace, anyNumber } from '../../chance'
import { someNames } from '../../names'
import { pastSession, type Session } from './session'

/**
 * The limit holds for the sessions and also for the stored bets of one account.
 */
const remembered = 100
/** How many sessions are sent to the windows. */
const told = 40

interface JackpotWin {
  SessionId: number
  CreatedDate: string
  Reward: number
  /** The number that all three dice had. */
  Result: number
  winners: { DisplayName: string; Award: number }[]
}

/** All past sessions with their winners. The newest comes first. */
export class Records {
  /**
   * The constructor puts in a full hundred and `add` drops the oldest for each new one, so the
   * length stays the same and is never zero.
   */
  private sessions: Session[]
  private readonly own = new Map<Account, object[]>()
  /**
   * Keyed by name and not by account, so that players without an account can stand in the same
   * ranking.
   */
  private readonly won = new Map<string, number>()
  private wins: JackpotWin[]

  constructor(nextId: number, seconds: number, balances: boolean) {
    // Ids and times run backwards together: with `nextId` 5000 the first entry is 4999, one
    // session length ago, and the last is 4900.
    this.sessions = Array.from({ length: remembered }, (_, at) =>
      pastSession(nextId - 1 - at, (at + 1) * seconds, balances),
    )
    for (const name of someNames(20)) this.won.set(name, 1_000_000 * anyNumber(5, 904))
    // The gaps are wide because jackpots are rare: `nextId` 5000 gives 4900, 4763 and so on down
    // to 3119.
    this.wins = Array.from({ length: 14 }, (_, at) => pastJackpot(nextId - 100 - at * 137, at))
  }

  add(session: Session) {
    this.sessions = [session, ...this.sessions].slice(0, remembered)
    const shares = new Map<string, number>()
    for (const bet of session.bets) {
      const award = session.award(bet)
      // The award already contains the bet's share of the jackpot. The shares are summed apart
      // only for the list of jackpot winners.
      if (award > 0) add(this.won, bet.name, award)
      if (session.share(bet) > 0) add(shares, bet.name, session.share(bet))
      // The totals above count everybody, but only real players get a history of their own.
      if (!bet.account) continue
      const row = {
        SessionID: session.id,
        CreateTime: bet.time,
        BetSide: bet.side,
        Bet: bet.amount,
        Result: session.dice.join('-'),
        Refund: bet.refund,
        Award: award,
      }
      // The new row goes in front, so the cut at the end removes the oldest bet.
      this.own.set(bet.account, [row, ...(this.own.get(bet.account) ?? [])].slice(0, remembered))
    }
    if (session.jackpot === 0) return
    // Shares were added up by name, so a player with winning bets that got 300 and 200 appears
    // once, with 500.
    const winnersOfIt = [...shares].map(([DisplayName, Award]) => ({ DisplayName, Award }))
    this.wins = [
      {
        SessionId: session.id,
        CreatedDate: spoken(new Date()),
        Reward: session.jackpot,
        Result: session.dice[0],
        winners: ranked(winnersOfIt),
      },
      ...this.wins,
    ]
  }

  /** The push "gameHistory". */
  history = (): PastSession[] =>
    this.sessions.slice(0, told).map(session => ({ CreatedDate: session.openedAt, ...resultOf(session) }))

  /** The data of the charts: the last hundred sessions. */
  results = () => this.sessions.map(session => ({ BetSide: session.side, ...resultOf(session) }))

  betsOf = (account: Account) => this.own.get(account) ?? []

  winners = () =>
    [...this.won]
      .map(([UserName, Award]) => ({ UserName, Award }))
      .sort((a, b) => b.Award - a.Award)
      .slice(0, 50)

  /** All bets of a session. The newest comes first. */
  bets = (id: number) =>
    (this.find(id)?.bets ?? [])
      .map(({ name, amount, refund, side, time }) => ({
        UserName: name,
        Bet: amount,
        Refund: refund,
        BetSide: side,
        CreateTime: time,
      }))
      .reverse()

  /** The hash that was published before the dice fell, and its text. */
  proof(id: number) {
    // Only remembered sessions can be proved. For an older or unknown id the list is empty.
    const session = this.find(id)
    return session ? [{ Md5Encrypt: session.hash, Md5Decrypt: session.text }] : []
  }

  /**
   * The first three are the best three because `ranked` has sorted the winners before they were
   * stored.
   */
  jackpots = () => this.wins.map(({ winners, ...win }) => ({ ...win, Top3: winners.slice(0, 3) }))

  jackpotWinners = (id: number) => this.wins.find(({ SessionId }) => SessionId === id)?.winners ?? []

  /** The jackpots in the form of the MD5 table. */
  jackpotHistory() {
    const tai = this.sessions.filter(({ side }) => side === 0).length
    // Xiu gets the remainder to 100 instead of its own rounding, so the two always add up.
    const percentTai = Math.round((tai * 100) / this.sessions.length)
    return {
      list: this.wins.map(({ SessionId, CreatedDate, Reward, Result, winners }) => ({
        session: SessionId,
        time: CreatedDate,
        result: `${Result}-${Result}-${Result}`,
        userCount: winners.length,
        jackpot: Reward,
        vinhDanh: winners.map(({ DisplayName, Award }) => ({ nickname: DisplayName, coin: Award })),
      })),
      percentTai,
      percentXiu: 100 - percentTai,
    }
  }

  private find = (id: number) => this.sessions.find(session => session.id === id)
}

const add = (sums: Map<string, number>, name: string, amount: number) => sums.set(name, (sums.get(name) ?? 0) + amount)

/** A time as it is written in Vietnam. */
const spoken = (at: Date) => at.toLocaleString('vi-VN', { dateStyle: 'short', timeStyle: 'short' })

/**
 * Sorts the given array in place, which is harmless here because both callers pass one they have
 * just built.
 */
const ranked = (winners: JackpotWin['winners']) => winners.sort((a, b) => b.Award - a.Award)

function resultOf({ id, sum, dice: [FirstDice, SecondDice, ThirdDice] }: Session) {
  return { SessionId: id, DiceSum: sum, FirstDice, SecondDice, ThirdDice }
}

/**
 * The awards fall as 1, 1/2, 1/3 of a base, and the reward is their sum, so that the table adds
 * up. For `at` 0 there are four winners with 90, 45, 30 and 22.5 million, together 187.5 million.
 */
function pastJackpot(SessionId: number, at: number): JackpotWin {
  const winners = someNames(4 + ((at * 5) % 17)).map((DisplayName, place) => ({
    DisplayName,
    Award: Math.floor((90_000_000 + at * 3_456_789) / (place + 1)),
  }))
  return {
    SessionId,
    CreatedDate: spoken(new Date(Date.now() - (at + 1) * 9_876_543)),
    Reward: winners.reduce((sum, { Award }) => sum + Award, 0),
    Result: anyFace(),
    winners: ranked(winners),
  }
}
