/*
 * Describes the popup with the player's own bets on one table: the columns, the request that loads
 * them and the text for an empty list. The table decides which service is asked and whether the
 * refund column is there.
 */
import { moneyColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { Tool } from '#core/tool'
import { sideText } from '../sides'
import type { DiceTable } from '../table'
import { type BetRecord, commandsOf } from './commands'

/** The player's last bets. */
export function taiXiuHistoryView(table: DiceTable) {
  // A refund of 0 becomes an empty cell. The column is used only for a table that balances its
  // sides.
  const refund = moneyColumn<BetRecord>('Hoàn trả', bet => bet.Refund || '')
  return recordPopup({
    title: 'LỊCH SỬ CƯỢC',
    list: recordList<BetRecord>({
      columns: [
        sessionColumn(bet => bet.SessionID),
        timeColumn(bet => bet.CreateTime, { width: 156, text: bet => Tool.convertUTCTimeNew(bet.CreateTime) }),
        { title: 'Cửa', width: 80, text: bet => sideText(bet.BetSide) },
        moneyColumn('Đặt cược', bet => bet.Bet),
        { title: 'Kết quả', align: 'center', text: bet => bet.Result },
        ...(table.balancesSides ? [refund] : []),
        winColumn('Thắng', bet => bet.Award, { width: 190 }),
      ],
      rowHeight: 68,
      load: () => commandsOf(table).TXGetHistoryCommand.execute(),
      empty: { icon: 'icon-scroll', text: 'Bạn chưa đặt cược lần nào' },
    }),
  })
}
