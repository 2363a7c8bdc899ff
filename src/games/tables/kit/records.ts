import { avatarFrame } from '#core/config/avatars'
import {
  type Column,
  markedNameColumn,
  moneyColumn,
  nameColumn,
  rankColumn,
  sessionColumn,
  timeColumn,
  winColumn,
} from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { type Answer, readAnswer } from '#core/net/answer'
import { topWinners } from '#games/kit/topWinners'
import type { AccountRecord } from './seats'

/** One of the player's own bets. The records of all tables have these fields. */
export interface PlayRecord {
  SessionID: number
  CreateTime: string
  Bet: number
  Award: number
}

export interface WinnerRecord {
  UserName?: string | null
  DisplayName?: string | null
  ServiceID?: number
  Award: number
}

export interface BystanderRecord {
  Account: AccountRecord
}

type Load<Item> = () => Promise<Answer<readonly Item[]>>
type WinnerName = 'UserName' | 'DisplayName'

interface WinnerRecords {
  readonly winners: Load<WinnerRecord>
  /** Winners without this name are left out. */
  readonly neededName?: WinnerName
  /** True if the marks of the winners' editions are not shown. */
  readonly hidesEditions?: boolean
}

interface TableRecords<Play> extends WinnerRecords {
  readonly history: Load<Play>
  /** The columns of the history that differ from table to table: the gate of the bet and the result. */
  readonly columns: readonly Column<Play>[]
  /** The widths of the two columns with money, if the others need more space. */
  readonly money?: readonly [bet: number, won: number]
  readonly bystanders: Load<BystanderRecord>
}

/** The list of the player's last bets. */
const historyPopup = <Play extends PlayRecord>({
  history: load,
  columns,
  money: [bet, won] = [130, 150],
}: TableRecords<Play>) =>
  recordPopup({
    title: 'LỊCH SỬ CƯỢC',
    list: recordList<Play>({
      columns: [
        sessionColumn(play => play.SessionID, { width: 122 }),
        timeColumn(play => play.CreateTime),
        ...columns,
        moneyColumn('Đặt cược', play => play.Bet, { width: bet }),
        winColumn('Thắng', play => play.Award, { width: won }),
      ],
      load,
      empty: { icon: 'icon-scroll', text: 'Bạn chưa đặt cược lần nào' },
    }),
  })

/** Leaves out records without this field. */
const having =
  <Item>(field: keyof Item, load: Load<Item>): Load<Item> =>
  async () =>
    readAnswer(await load(), records => records.filter(record => record[field]))

/** The list of the players who have won most. */
function topPopup({ winners: load, neededName: needed, hidesEditions }: WinnerRecords) {
  const name = (winner: WinnerRecord) => winner.DisplayName
  return recordPopup({
    title: 'TOP THẮNG LỚN',
    list: topWinners({
      name,
      won: winner => winner.Award,
      load: needed ? having(needed, load) : load,
      ...(!hidesEditions && { names: markedNameColumn<WinnerRecord>(winner => name(winner)?.toLowerCase()) }),
    }),
  })
}

/** The list of the players who have no seat. */
const bystandersPopup = (load: Load<BystanderRecord>) =>
  recordPopup({
    title: 'NGƯỜI CHƠI',
    list: recordList<BystanderRecord>({
      columns: [
        rankColumn({ title: 'STT', icon: undefined, text: (_item, index) => String(index + 1) }),
        nameColumn(({ Account }) => Account.NickName, { icon: ({ Account }) => avatarFrame(Account.Avatar) }),
        moneyColumn('Số dư', ({ Account }) => Account.Balance, { width: 300 }),
      ],
      load: having('Account', load),
      empty: { icon: 'icon-speech-balloon', text: 'Mọi người đều đã có chỗ ngồi' },
    }),
  })

/** The popups with lists that every table has. */
export const recordPopups = <Play extends PlayRecord>(records: TableRecords<Play>) => ({
  history: () => historyPopup(records),
  top: () => topPopup(records),
  players: () => bystandersPopup(records.bystanders),
})
