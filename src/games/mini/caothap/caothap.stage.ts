/*
 * Builds a sample scene of a game in progress by handing a `HighLowGame` the messages that a room
 * would send.
 */
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { cardsFrom } from '../kit/cards'
import { CaoThapView } from './CaoThapView'
import { HighLowGame } from './HighLowGame'

const cards = cardsFrom('5s 9d 3c Jh As 6c 8h')

export const scenes = {
  caoThap() {
    const game = new HighLowGame(sampleConnection())
    const view = new CaoThapView(game)
    view.after(0, () => {
      game.onJoinGame({ Jackpot: 6_120_400 })
      const DataReconncets = cards.map(Card => ({ Card, MoneyHigh: 23_400, MoneyLow: 21_800, MoneyCenter: 18_500 }))
      // Comes after `onJoinGame`, as a room is joined before its open game goes on. The game
      // receives all seven cards at once.
      game.onContinue({ RoomID: 2, DataReconncets, Ellapsed: 107 })
    })
    return view
  },
}
