import { LoginController } from '#core/controllers/LoginController'
import { nameColumn, rankColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import type { DiceTable } from '../table'
import { commandsOf, type WinnerRecord } from './commands'

/** Who has won most at the table, in the server's order. */
export const taiXiuTopView = (table: DiceTable) =>
  recordPopup({
    title: 'TOP THẮNG LỚN',
    list: recordList<WinnerRecord>({
      columns: [
        rankColumn(),
        nameColumn(winner => winner.UserName),
        winColumn('Tổng thắng', winner => winner.Award, { width: 300 }),
      ],
      isOwn: winner => winner.UserName === LoginController.getNickname(),
      rowHeight: 62,
      load: () => commandsOf(table).TXGetBigWinnersCommand.execute(),
      empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    }),
  })
