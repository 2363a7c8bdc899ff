import type { GameId } from '#core/config/games'

export interface Win {
  name: string
  game: GameId
  amount: number
  isJackpot: boolean
}

const shown = 12

/** What the ticker tells: the notice of the day, and the latest large wins. */
export class Winners {
  notice = 'Chào mừng bạn đến với cổng game! Chúc bạn chơi vui vẻ và may mắn.'
  private wins: Win[] = []

  add(win: Win) {
    this.wins = [win, ...this.wins].slice(0, shown)
  }

  /** As "api/System/GetNotify" answers and "SystemNotify" pushes. */
  record() {
    const wins = this.wins.map(({ name, game, amount, isJackpot }) => ({
      GameID: Number(game),
      AccountName: name,
      IsJackpot: isJackpot,
      PrizeValue: amount,
    }))
    const notice = { GameID: 0, AccountName: this.notice, IsJackpot: false, PrizeValue: 0 }
    return { ResponseCode: 1, List: [notice, ...wins] }
  }
}
