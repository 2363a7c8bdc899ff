/*
 * Builds a scene of a record window with three tabs: a paged history, a ranking of 1000 players
 * and an empty list. The rows are computed from page and index, so they are the same each time.
 * Every `load` gets its answer through `after`, which delivers local data with a delay, as a
 * request would.
 */
import type { Answer } from '#core/net/answer'
import type { Node } from '#engine/node'
import { dropdown } from '#engine/widgets/dropdown'
import { moneyColumn, nameColumn, rankColumn, sessionColumn, timeColumn, winColumn } from './columns'
import { recordList } from './RecordList'
import { recordPopup } from './recordPopup'

interface Play {
  SessionID: number
  Game: string
  CreateTime: string
  Bet: number
  Award: number
  Balance: number
}

interface Winner {
  UserName: string
  Award: number
}

const games = ['Tài Xỉu', 'Hải Tặc', 'Tiến Lên MN', 'Rồng Hổ', 'Bầu Cua']

/**
 * Session numbers fall by 1 per row and by 40 per page, so pages of up to 40 rows share none.
 * Minutes count down from 59 and start again after 60 rows. Rows 0, 3 and 6 have an award and the
 * others 0, so both looks of the win column appear.
 */
const plays = (page: number, count: number): Play[] =>
  Array.from({ length: count }, (_, i) => ({
    SessionID: 1_284_933 - page * 40 - i,
    Game: games[(page + i) % games.length]!,
    CreateTime: `2026-06-12T20:${String(59 - (i % 60)).padStart(2, '0')}:32.120`,
    Bet: 25_000 * ((i % 7) + 1),
    Award: i % 3 === 0 ? 1_250_000 * (page + i) : 0,
    Balance: 128_450_000 - i * 75_000,
  }))

/**
 * Already in ranking order, as the award falls with the index. The last one is 980,000,000 - 999 *
 * 940,000 = 40,940,000, still above 0.
 */
const winners: Winner[] = Array.from({ length: 1000 }, (_, i) => ({
  UserName: `NguoiChoi_${i + 1}`,
  Award: 980_000_000 - i * 940_000,
}))

const after = <Data>(data: Data): Promise<Answer<Data>> =>
  new Promise(resolve => globalThis.setTimeout(() => resolve({ ok: true, data, message: '' }), 200))

const history = () =>
  recordList<Play>({
    columns: [
      sessionColumn(play => play.SessionID),
      { title: 'Trò chơi', icon: () => 'icon-ferris-wheel', text: play => play.Game },
      timeColumn(play => play.CreateTime),
      moneyColumn('Đặt cược', play => play.Bet, { width: 140 }),
      winColumn('Thắng', play => play.Award),
      moneyColumn('Số dư', play => play.Balance),
    ],
    paged: 'phiên',
    // 82 records at 7 per page need 12 pages, since 11 hold only 77.
    load: page => after({ records: plays(page, 7), pages: 12, total: 82 }),
  })

const top = () =>
  recordList<Winner>({
    columns: [rankColumn(), nameColumn(winner => winner.UserName), winColumn('Thắng', winner => winner.Award)],
    // This player has index 4, so the own row shows the number 5 and not a medal.
    isOwn: winner => winner.UserName === 'NguoiChoi_5',
    press: () => {},
    load: () => after(winners),
  })

const records = (): Node =>
  recordPopup({
    title: 'LỊCH SỬ',
    tabs: [
      { text: 'Chơi game', list: history() },
      { text: 'Đại gia', list: top() },
      { text: 'Trống', list: recordList<Winner>({ columns: [rankColumn()], load: () => after([]) }) },
    ],
    tools: dropdown({ caption: 'Trò chơi', width: 214, options: [{ value: 'all', text: 'Tất cả game' }] }),
  }).node

export const scenes = { records }
