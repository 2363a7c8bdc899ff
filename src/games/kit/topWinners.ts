import { LoginController } from '#core/controllers/LoginController'
import { type Column, nameColumn, rankColumn, winColumn } from '#core/kit/records/columns'
import { type RecordListProps, recordList } from '#core/kit/records/RecordList'

interface TopWinners<Winner> extends Pick<RecordListProps<Winner>, 'load' | 'rowHeight' | 'empty'> {
  name(winner: Winner): string | null | undefined
  won(winner: Winner): number
  /** Replaces the column with the names. */
  names?: Column<Winner>
}

/** The players who have won most. The server decides the order. */
export const topWinners = <Winner>({ name, won, names = nameColumn(name), ...rest }: TopWinners<Winner>) =>
  recordList<Winner>({
    columns: [rankColumn(), names, winColumn('Tổng thắng', won, { width: 300 })],
    isOwn: winner => name(winner) === LoginController.getNickname(),
    empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    ...rest,
  })
