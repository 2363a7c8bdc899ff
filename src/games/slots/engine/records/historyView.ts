import { moneyColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import type { SlotTheme } from '../theme'
import { recordsOf, type SpinRecord } from './commands'

/** The number of lines is calculated from the stakes. Free spins have no stake, so they show "Miễn phí". */
const linesPlayed = ({ TotalBetValue, BetValue }: SpinRecord) =>
  BetValue > 0 && TotalBetValue > 0 ? String(TotalBetValue / BetValue) : 'Miễn phí'

/** The player's last spins. Pressing one of them calls `openDetail`. */
export const slotsHistoryView = (theme: SlotTheme, openDetail: (spin: SpinRecord) => void) =>
  recordPopup({
    title: 'LỊCH SỬ QUAY',
    list: recordList<SpinRecord>({
      columns: [
        sessionColumn(spin => spin.SpinID),
        timeColumn(spin => spin.CreatedDate),
        moneyColumn('Mức cược', spin => spin.BetValue, { width: 130 }),
        { title: 'Số dòng', width: 110, align: 'right', text: linesPlayed },
        moneyColumn('Tổng cược', spin => spin.TotalBetValue),
        winColumn('Thắng', spin => spin.TotalPrizeValue, { width: undefined }),
      ],
      load: recordsOf(theme).history,
      press: openDetail,
      empty: { icon: 'icon-scroll', text: 'Bạn chưa quay lần nào' },
    }),
  })
