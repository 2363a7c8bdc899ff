import type { GameId } from '#core/config/games'

export interface Win {
  name: string
  game: GameId
  amount: number
  isJackpot: boolean
}

const shown = 12

/** The data of the ticker: the notice of the day and the latest big wins. */
export class Winners {
  notice = 'Chào mừng bạn đến với cổng game! Chúc bạn chơi vui vẻ và may mắn.'
  private wins: Win[] = []

  add(win: Win) {
    this.wins = [win, ...this.wins].slice(0, shown)
  }

  /** The form in which "api/System/GetNotify" and "SystemNotify" send it. */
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
