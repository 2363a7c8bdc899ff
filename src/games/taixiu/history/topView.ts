/*
 * Describes the popup with the biggest winners of one table, each with name and prize, and passes
 * on the request that loads them.
 */
import { recordPopup } from '#core/kit/records/recordPopup'
import { topWinners } from '#games/kit/topWinners'
import type { DiceTable } from '../table'
import { commandsOf } from './commands'

export const taiXiuTopView = (table: DiceTable) =>
  recordPopup({
    title: 'TOP THẮNG LỚN',
    list: topWinners({
      name: winner => winner.UserName,
      won: winner => winner.Award,
      load: commandsOf(table).TXGetBigWinnersCommand.execute,
      rowHeight: 62,
    }),
  })
