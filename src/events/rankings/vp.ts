/*
 * Defines the VIP points race as data for a ranking window: two tables, a day menu and the rules.
 * Both tables send the same request for the chosen day and differ in which entries of the reply
 * they keep and in their columns. The player's own standing comes out of that same reply, and rows
 * that carry the player's nickname count as own.
 */
import { LoginController } from '#core/controllers/LoginController'
import { lastDays } from '#core/kit/lastDays'
import { type Column, moneyColumn, rankColumn } from '#core/kit/records/columns'
import { entriesOf, readAnswer } from '#core/net/answer'
import type { FrameName } from '#engine/frames'
import { GetEventTopVPCommand, standingOf, type TopVPEntry } from './honours'
import type { Ranking } from './ranking'

/**
 * Read by row index, so the first is for the row at the top. There are five, which fits the limit
 * of 5 in the icon column.
 */
const mainPrizes: readonly FrameName[] = [
  'icon-trophy',
  'icon-crown',
  'icon-wrapped-gift',
  'icon-wrapped-gift',
  'icon-wrapped-gift',
]
const dayColours = ['#ff5a5a', '#00db62', '#77b1ff']

const isOwn = ({ DisplayName }: TopVPEntry) => DisplayName === LoginController.getNickname()

/** The points of the first three players are not shown. */
export const mainColumns: readonly Column<TopVPEntry>[] = [
  rankColumn(),
  { title: 'Người chơi', text: ({ DisplayName }) => DisplayName },
  {
    title: 'Giải thưởng',
    width: 260,
    // `Position` decides whether there is an icon and the row index decides which one, so the rows
    // have to come in order of position.
    icon: ({ Position }, index) => (Position > 5 ? null : mainPrizes[index]),
    text: ({ PrizeName }) => PrizeName,
  },
  moneyColumn('Trị giá', entry => entry.PrizeValue),
  { title: 'VP', width: 130, align: 'right', text: ({ Position, VPStr }) => (Position > 3 ? VPStr : '***') },
]

/** The first three players of the day have their own colours. */
const coloured = (column: Column<TopVPEntry>): Column<TopVPEntry> => ({
  ...column,
  // The colour goes by row index, not by `Position`: rows 0 to 2 take `dayColours`, row 3 and
  // later get white. Every column given here needs a `text` that returns plain text, because
  // `String()` would turn an object into "[object Object]".
  text: (entry, index) => ({ text: String(column.text!(entry, index)), colour: dayColours[index] ?? '#ffffff' }),
})

export const dayColumns: readonly Column<TopVPEntry>[] = (
  [
    { title: 'Hạng', width: 90, align: 'center', text: (_entry, index) => `#${index + 1}` },
    { title: 'Người chơi', text: ({ DisplayName }) => DisplayName },
    {
      title: 'Giải thưởng',
      width: 260,
      icon: ({ Position }) => (Position === 1 ? 'icon-wrapped-gift' : null),
      text: ({ PrizeName }) => PrizeName,
    },
    moneyColumn('Trị giá', entry => entry.PrizeValue),
    { title: 'VP', width: 130, align: 'right', text: ({ VPStr }) => VPStr },
  ] satisfies Column<TopVPEntry>[]
).map(coloured)

/**
 * Without a chosen day the request carries an empty `DateEvent`. A reply of null gives a standing
 * of '0' in every place, as `standingOf` then gets an empty object.
 */
const honours = async (day: string | undefined, isShown: (entry: TopVPEntry) => boolean) =>
  readAnswer(await GetEventTopVPCommand.execute({ DateEvent: day ?? '' }), reply => ({
    rows: entriesOf(reply?.LstQuayHonors).filter(isShown),
    standing: standingOf(reply ?? {}),
  }))

/** The ranking of VIP points, for the whole event and for one day. */
export const vpRace: Ranking = {
  title: 'ĐUA TOP VIP',
  tables: [
    {
      text: 'Tổng sắp',
      columns: mainColumns,
      isOwn,
      load: ([day]) => honours(day, ({ Type }) => Type === 1),
    },
    {
      text: 'TOP ngày',
      columns: dayColumns,
      isOwn,
      load: ([day]) => honours(day, ({ Type }) => Type !== 1),
    },
  ],
  menus: [{ caption: 'Ngày', options: lastDays }],
  rules: [
    {
      icon: 'icon-crown',
      title: 'Tích lũy VP',
      text: 'Mỗi ván cược ở mọi trò chơi đều được cộng điểm VIP (VP). Cược càng nhiều, VP càng cao.',
    },
    {
      icon: 'icon-trophy',
      title: 'Tổng sắp',
      text: 'Xếp hạng theo tổng VP từ đầu sự kiện. Năm người dẫn đầu nhận giải đặc biệt.',
    },
    {
      icon: 'icon-wrapped-gift',
      title: 'TOP ngày',
      text: 'Xếp hạng theo VP của riêng ngày đó. Chọn ngày để xem lại kết quả trong bảy ngày gần nhất.',
    },
    {
      icon: 'icon-envelope',
      title: 'Trao thưởng',
      text: 'Giải thưởng được trao sau khi chốt bảng xếp hạng và báo qua hộp thư.',
    },
  ],
}
