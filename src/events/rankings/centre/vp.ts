/*
 * Describes the rankings of VIP points by month, by day and by week. The first two offer days that
 * are worked out locally, while the weeks are fetched from the portal before the menu can be
 * filled. All of them turn a reply into rows and a standing, but they differ in where the player's
 * place is found and when it counts.
 */
import { lastDays } from '#core/kit/lastDays'
import { type Column, markedNameColumn, moneyColumn, rankColumn } from '#core/kit/records/columns'
import { readAnswer } from '#core/net/answer'
import { portalList, portalRead } from '#core/net/command'
import { Tool } from '#core/tool'
import type { TopVPEntry } from '../honours'
import type { Ranking } from '../ranking'
import { dayColumns, mainColumns } from '../vp'
import { event, number, rule } from './shared'

/**
 * Shared by the monthly and the weekly reply. The points stand in Q1 or in QP, so both are
 * optional.
 */
interface VPRow {
  ServiceID?: number
  NickName: string
  Q1?: number
  QP?: number
  PrizeValue: number
}

/**
 * Q1 is preferred whenever it is present, even as 0; QP is used only if Q1 is null or missing.
 */
const vpColumns: readonly Column<VPRow>[] = [
  rankColumn(),
  markedNameColumn(({ NickName }) => NickName),
  moneyColumn('VP', ({ Q1, QP }) => Q1 ?? QP ?? 0),
  moneyColumn('Thưởng', ({ PrizeValue }) => PrizeValue),
]

/** The ranking of VIP points. These are its older requests. */
const GetMonthHonoursCommand = portalRead<
  { LstQuayHonors?: VPRow[] | null; UserPosition?: number },
  { DateEvent: string }
>('api/Quay/GetHonors', event)

/**
 * The first entry of the menu stands for the whole month and has the value '', the others are
 * single days.
 */
export const vpByMonth: Ranking = {
  title: 'VP tháng',
  menus: [
    { caption: 'Thời gian', options: () => [{ value: '', text: `Tháng ${Tool.getLocalMonth()}` }, ...lastDays()] },
  ],
  tables: [
    {
      text: 'Xếp hạng',
      columns: vpColumns,
      load: async ([day]) =>
        readAnswer(await GetMonthHonoursCommand.execute({ DateEvent: day || Tool.getLocalDateNow() }), reply => ({
          rows: reply.LstQuayHonors,
          standing: { 'Hạng của bạn': String(reply.UserPosition ?? 0) },
        })),
    },
  ],
  rules: rule('Xếp hạng theo điểm VIP của cả tháng, hoặc của một ngày.'),
}

/**
 * The place may come in either of two fields, and the load takes the first that is not 0.
 */
interface VPTop {
  LstTop?: TopVPEntry[] | null
  UserNo?: number
  UserPosition?: number
}

const GetEventTopVP2Command = portalRead<VPTop, { topType: number; topCount: number; dateAward?: string }>(
  'api/EventT8/GetTop',
  event,
)

/**
 * Builds the table of the month or of a day; both use the same request. `ofDay` decides the kind,
 * whether the date is sent and whether the menu is visible.
 */
const vpTop = (text: string, columns: readonly Column<TopVPEntry>[], ofDay: boolean): Ranking['tables'][number] => ({
  text,
  columns,
  hasMenus: ofDay,
  load: async ([day]) => {
    // The menu is shared by both tables, so a chosen day reaches the monthly one too, but it is
    // not sent there.
    const query = ofDay ? { topType: 1, topCount: 100, dateAward: day ?? '' } : { topType: 2, topCount: 100 }
    return readAnswer(await GetEventTopVP2Command.execute(query), ({ LstTop, UserNo, UserPosition }) => ({
      rows: LstTop,
      standing: { 'Hạng của bạn': String(UserNo || UserPosition || 0) },
    }))
  },
})

/**
 * The month's table comes first, so the menu stays hidden until the tab of the day is opened.
 */
export const vpByDay: Ranking = {
  title: 'VP ngày',
  menus: [{ caption: 'Ngày', options: lastDays }],
  tables: [vpTop('Top Tháng', mainColumns, false), vpTop('TOP ngày', dayColumns, true)],
  rules: rule('Người có nhiều điểm VIP nhất tháng và nhất ngày đều có thưởng.'),
}

interface Week {
  WeekName: string
  WeekID: number
  /** 1 is the present period. */
  Active: number
}

/**
 * The weeks arrive as a bare list, and WeekID links each to its ranking.
 */
const GetSearchBoxEventT9Command = portalList<Week>('api/EventT9/GetWeekly', event)
const GetEventTopVP3Command = portalRead<
  { LstHonors?: VPRow[] | null; PrizeValue?: number; Position?: number },
  { weekId: string }
>('api/EventT9/GetHonors', event)

export const vpByWeek: Ranking<Week[]> = {
  title: 'VP tuần',
  source: () => GetSearchBoxEventT9Command.execute(),
  menus: [
    {
      caption: 'Tuần',
      // The active week is chosen at first. If none is active, the first in the list is taken.
      options: weeks =>
        weeks.map(({ WeekName, WeekID, Active }) => ({
          value: String(WeekID),
          text: WeekName,
          isFirst: Active === 1,
        })),
    },
  ],
  tables: [
    {
      text: 'Xếp hạng',
      columns: vpColumns,
      load: async ([weekId = '']) =>
        readAnswer(await GetEventTopVP3Command.execute({ weekId }), ({ LstHonors, PrizeValue, Position }) => ({
          rows: LstHonors,
          standing: {
            'Hạng của bạn': String((LstHonors?.length && Position) || 0),
            Thưởng: number(LstHonors?.length && PrizeValue),
          },
        })),
    },
  ],
  rules: rule('Xếp hạng theo điểm VIP của từng tuần.'),
}
