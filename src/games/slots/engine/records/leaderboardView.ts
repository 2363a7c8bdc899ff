/*
 * Builds a popup with two lists of winners, one for jackpots and one for big wins. Both tabs have
 * the same columns and share one request function, which each calls with its own type.
 */
import { BigWinnerType } from '#core/config/winners'
import { moneyColumn, nameColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import type { SlotTheme } from '../theme'
import { recordsOf, type WinnerRecord } from './commands'

/** The players who have won a jackpot in this game, and those with other big wins. */
export function slotsLeaderboardView(theme: SlotTheme) {
  const { winners } = recordsOf(theme)
  // `text` is the title of the tab and also the content of its last column, because the records do
  // not carry their type.
  const tab = (text: string, type: BigWinnerType) => ({
    text,
    list: recordList<WinnerRecord>({
      columns: [
        sessionColumn(winner => winner.SpinID),
        timeColumn(winner => winner.CreatedDate),
        nameColumn(winner => winner.UserName),
        moneyColumn('Phòng', winner => winner.RoomValue, { width: 110 }),
        winColumn('Thắng', winner => winner.PrizeValue, { width: 200 }),
        { title: 'Loại', width: 150, align: 'right', text: () => text },
      ],
      // Wrapped in a function, so the request is sent when the list loads and not when the tab is
      // created.
      load: () => winners(type),
      empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    }),
  })
  return recordPopup({
    title: 'VINH DANH',
    tabs: [tab('NỔ HŨ', BigWinnerType.JACKPOT), tab('THẮNG LỚN', BigWinnerType.BIG_WIN)],
  })
}
