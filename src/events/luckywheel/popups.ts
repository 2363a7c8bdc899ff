/*
 * Builds the record and help popups of the lucky wheel and holds the host that opens them. The
 * wheel view registers these factories with the host, together with its captcha. Each call of a
 * factory makes a new popup.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { markedNameColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { PopupHost } from '#core/windows/PopupHost'
import { type BigWin, type PastSpin, VQMMGetHistoryCommand, VQMMGetTopCommand } from './commands'

/**
 * Only 'captcha' is named as a type argument; the wheel view opens it with show.
 */
export const VQMMPopupController = new PopupHost<'captcha'>()

/**
 * Shared by both lists. Typed for PastSpin, the columns also fit BigWin, which extends it. A spin
 * without free spins gets an empty cell.
 */
const prizeColumns = [
  winColumn<PastSpin>('Tiền thưởng', spin => spin.PrizeValue, { width: 220 }),
  { title: 'Free spin', width: 330, align: 'right' as const, text: (spin: PastSpin) => spin.FreeSpinName ?? '' },
]

export const historyPopup = () =>
  recordPopup({
    title: 'LỊCH SỬ QUAY',
    list: recordList<PastSpin>({
      columns: [timeColumn(spin => spin.CreatedTime, { width: undefined }), ...prizeColumns],
      load: VQMMGetHistoryCommand.execute,
      empty: { icon: 'icon-scroll', text: 'Bạn chưa quay lần nào' },
    }),
  })

/**
 * The same prize columns as in the history, with a name column before them.
 */
export const topPopup = () =>
  recordPopup({
    title: 'TOP THẮNG LỚN',
    list: recordList<BigWin>({
      columns: [
        timeColumn(win => win.CreatedTime, { width: 230 }),
        markedNameColumn(({ Username }) => Username),
        ...prizeColumns,
      ],
      load: VQMMGetTopCommand.execute,
      empty: { icon: 'icon-trophy', text: 'Chưa có người thắng lớn' },
    }),
  })

export const helpPopup = () =>
  helpWindow('HƯỚNG DẪN', [
    { icon: 'icon-ticket', title: 'Lượt quay', text: 'Mỗi lần quay dùng một lượt. Hệ thống tặng lượt quay cho bạn.' },
    { icon: 'coin', title: 'Vòng ngoài', text: 'Tiền thưởng được cộng ngay vào số dư của bạn.' },
    { icon: 'icon-wrapped-gift', title: 'Vòng trong', text: 'Lượt quay miễn phí cho trò chơi có hình trên ô.' },
  ])
