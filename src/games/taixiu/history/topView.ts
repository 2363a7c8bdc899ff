import { LoginController } from '#core/controllers/LoginController'
import { nameColumn, rankColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import type { DiceTable } from '../table'
import { commandsOf, type WinnerRecord } from './commands'

/** The players who have won most at this table. The server decides the order. */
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
