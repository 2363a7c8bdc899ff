import { LoginController } from '#core/controllers/LoginController'
import { nameColumn, rankColumn, winColumn } from '#core/kit/records/columns'
import { type RecordListProps, recordList } from '#core/kit/records/RecordList'

interface TopWinners<Winner> extends Pick<RecordListProps<Winner>, 'load' | 'rowHeight' | 'empty'> {
  name(winner: Winner): string | null | undefined
  won(winner: Winner): number
}

/** The players who have won most. The server decides the order. */
export const topWinners = <Winner>({ name, won, ...rest }: TopWinners<Winner>) =>
  recordList<Winner>({
    columns: [rankColumn(), nameColumn(name), winColumn('Tổng thắng', won, { width: 300 })],
    isOwn: winner => name(winner) === LoginController.getNickname(),
    empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    ...rest,
  })
