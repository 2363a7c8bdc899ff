/*
 * Counts how many sessions an account has won or lost in a row and names the player who summons
 * the dragon. `add` takes a session whose dice and refunds are already settled, because it reads
 * the kept stakes and the awards. It changes the streaks that `streakOf` and `honors` read, and it
 * only reports the prize, so paying is left to the caller. The rivals and the periods are made
 * once and do not change afterwards.
 */
import type { EventWinners, Streak } from '#games/taixiu/records'
import type { Account } from '../../accounts'
import { writtenNow } from '../../mails'
import { someNames } from '../../names'
import { keptOf, playersOf } from './bets'
import type { Session } from './session'

/** After this many wins or losses in a row, the dragon comes. */
const enough = 14
const prize = 50_000_000
const types = { win: 1, lost: 2 } as const

/** The code of the present period. */
const running = 1
const day = 86_400_000

/** The streak event: a player who wins or loses many sessions in a row summons the dragon. */
export class Dragon {
  /**
   * An account without an entry counts as zero for both. `add` resets one number when it raises
   * the other, so at most one of them is above zero.
   */
  private readonly streaks = new Map<Account, { won: number; lost: number }>()
  private readonly rivals = someNames(24)
  /**
   * `ago && 6 - ago` gives Turn 0 for the present period, then 5, 4, 3, 2, 1 for the older ones.
   */
  private readonly periods = Object.values(types).flatMap(type =>
    Array.from({ length: 6 }, (_, ago) => ({
      /** 0 is the present period. */
      Turn: ago && 6 - ago,
      RecallDate: writtenNow(new Date(Date.now() - ago * 9 * day)),
      CordWinOrLost: type,
      RecallCode: running + ago,
    })),
  )

  streakOf(account: Account): Streak {
    const { won, lost } = this.of(account)
    return { IsEventDragon: true, CordWin: won, CordLost: lost }
  }

  /** Counts a session. Returns the player who has summoned the dragon, or null. */
  add(session: Session): { winner: Account; award: number; told: EventWinners } | null {
    // A player whose stakes were all refunded is left out, so the session neither lengthens nor
    // breaks his streak.
    const players = playersOf(session.bets).filter(player => keptOf(session.bets, player).some(stake => stake > 0))
    for (const player of players) {
      const { won, lost } = this.of(player)
      const wins = session.awardOf(player) > 0
      this.streaks.set(player, wins ? { won: won + 1, lost: 0 } : { won: 0, lost: lost + 1 })
    }
    // One player at most wins per session, the first by order of bets. Others who have reached the
    // limit keep their counts. An ordered dragon ignores the length of the streak.
    const winner = players.find(player => session.order.dragon || Math.max(...Object.values(this.of(player))) >= enough)
    if (!winner) return null
    // This must be read before the entry is deleted. The count was just raised, so zero wins means
    // a losing streak.
    const { won } = this.of(winner)
    this.streaks.delete(winner)
    const name = winner.info.AccountName ?? winner.userName
    const told = {
      IsSummonDragonWin: won > 0,
      IsSummonDragonLost: won === 0,
      NickNameWin: won > 0 ? name : '',
      PrizeValueWin: won > 0 ? prize : 0,
      NickNameLost: won > 0 ? '' : name,
      PrizeValueLost: won > 0 ? 0 : prize,
    }
    return { winner, award: prize, told }
  }

  searchBox = () => this.periods

  honors(type: number, code: number, account: Account | undefined) {
    // With code 1 the counts run from 12 for the first two names down to the minimum of 2. No
    // rival gets above 13.
    const rows = this.rivals.map((name, at) => ({
      UserName: name,
      GameAccountName: name,
      CountCord: Math.max(2, 13 - Math.floor(at / 2) - (code % 3)),
      PrizeValue: at < 10 ? (10 - at) * 1_000_000 : 0,
    }))
    const own = account ? this.of(account)[type === types.win ? 'won' : 'lost'] : 0
    const name = account?.info.AccountName
    const isRanked = code === running && own > 0 && name
    if (isRanked) rows.push({ UserName: name, GameAccountName: name, CountCord: own, PrizeValue: 0 })
    // The sort is stable and the player's row was pushed last, so he stands behind rivals with an
    // equal count: 12 wins in period 1 give place 3.
    rows.sort((a, b) => b.CountCord - a.CountCord)
    return {
      LstEventHonors: rows,
      PrizeValue: 0,
      CountCord: code === running ? own : 0,
      TopNo: isRanked ? rows.findIndex(({ UserName }) => UserName === name) + 1 : 0,
    }
  }

  private of = (account: Account) => this.streaks.get(account) ?? { won: 0, lost: 0 }
}
