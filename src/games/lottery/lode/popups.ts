/*
 * Makes the history, winners and help windows of Lô Đề and holds the host through which the view
 * opens them. The two record windows fetch their rows with a command when their list loads. In the
 * winners window the chosen day is part of the request, so a change of day loads the list again.
 * The help is fixed text.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { moneyColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'
import { PopupHost } from '#core/windows/PopupHost'
import { dropdown } from '#engine/widgets/dropdown'
import { text } from '#engine/widgets/label'
import { topWinners } from '#games/kit/topWinners'
import { LodeHistoryCommand, LodeWinnerCommand, type PastBet, type Winner } from './commands'
import { daysAfter, requestDay } from './dates'

/**
 * Shared by the whole module. LodeView gives it the popup layer and the three makers in `onLoad`,
 * before it connects the buttons that use it.
 */
export const LodePopupController = new PopupHost()

/**
 * The numbers of a bet arrive as one text: "05,37" is shown as "05, 37", and null gives an empty
 * cell.
 */
export const historyPopup = () =>
  recordPopup({
    title: 'LỊCH SỬ CƯỢC',
    list: recordList<PastBet>({
      columns: [
        sessionColumn(bet => bet.SessionID, { width: 90 }),
        timeColumn(bet => bet.CreatedDate, { width: 208 }),
        { title: 'Loại', width: 98, text: bet => bet.GateName },
        { title: 'Số', text: bet => bet.BetData?.replaceAll(',', ', ') ?? '' },
        moneyColumn('Đặt cược', bet => bet.TotalBetValue, { width: 124 }),
        winColumn('Thắng', bet => bet.TotalAwardValue, { width: 146 }),
      ],
      load: () => LodeHistoryCommand.execute({ top: 50 }),
      empty: { icon: 'icon-scroll', text: 'Bạn chưa đặt cược lần nào' },
    }),
  })

/** The number of days that can be chosen. The first is the day of the next draw. */
const days = 7

/** Lists the winners of a day. It begins with the last draw, the day before `openDate`. */
export function topPopup(openDate: Date) {
  // The index counts days back. With 5 January 2024 as the open date, the values run from
  // "1-5-2024" and "1-4-2024" down to "12-30-2023".
  const options = Array.from({ length: days }, (_, ago) => daysAfter(openDate, -ago)).map(day => ({
    value: requestDay(day),
    text: Tool.formatDate(day),
  }))
  // Index 1 is the day before the open date. The `!` holds only while `days` is at least 2.
  const day = dropdown({ caption: 'Ngày', options, value: options[1]!.value, width: 230 })
  const list = topWinners<Winner>({
    name: winner => winner.DisplayName,
    won: winner => winner.Profit,
    // Reads the dropdown at each load, so a reload asks for the day chosen by then. Rows without a
    // `UserName` are dropped, and a missing list stays null instead of becoming an empty one.
    load: async () =>
      readAnswer(
        await LodeWinnerCommand.execute({ openDate: day.value }),
        winners => winners?.filter(winner => winner.UserName) ?? null,
      ),
    empty: { icon: 'icon-trophy', text: 'Chưa có người thắng ngày này' },
  })
  // Set last because the handler needs the list, while the list's `load` needs the dropdown.
  day.onChange = () => list.reload()
  return recordPopup({ title: 'VINH DANH', list, tools: day })
}

/**
 * The minimum stakes and the way of counting them are written out here by hand. A change of
 * `minimum` or `together` in the rules has to be repeated in these texts.
 */
export const helpPopup = () =>
  helpWindow(
    'HƯỚNG DẪN',
    [
      {
        icon: 'icon-trophy',
        title: 'Đề, Đề đầu, Đề cuối',
        text: 'Hai số cuối của giải đặc biệt; chỉ chữ số đầu, hoặc chỉ chữ số cuối của hai số đó.',
      },
      {
        icon: 'icon-bar-chart',
        title: 'Lô',
        text: 'Hai số cuối của bất kỳ giải nào. Số về mấy lần được trả thưởng bấy nhiêu lần.',
      },
      {
        icon: 'icon-ticket',
        title: 'Xiên 2, Xiên 3, Xiên 4',
        text: 'Chọn đúng 2, 3 hoặc 4 số cho một lần cược. Tất cả các số đều phải về trong cùng ngày.',
      },
      {
        icon: 'coin',
        title: 'Tiền cược',
        text: 'Đề từ 1.000, các loại khác từ 5.000. Đề và Lô tính tiền cho mỗi số, Xiên tính một lần.',
      },
      {
        icon: 'icon-hourglass-done',
        title: 'Thời gian',
        text: 'Đặt cược khi đồng hồ màu xanh đang chạy. Kết quả theo bảng XSMB của ngày mở thưởng.',
      },
    ],
    { head: text('Tiền thắng bằng tiền cược nhân với tỉ lệ ghi trên mỗi ô.', 'strong') },
  )
