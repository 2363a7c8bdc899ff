import { LoginController } from '#core/controllers/LoginController'
import {
  type Column,
  moneyColumn,
  nameColumn,
  rankColumn,
  sessionColumn,
  timeColumn,
  winColumn,
} from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import type { Answer } from '#core/net/answer'
import type { AccountRecord } from './seats'

/** A bet of the player's own, as every table tells it. */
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

/** The player's last bets. `columns` tell where he has bet and what came out. */
export const historyPopup = <Play extends PlayRecord>(load: Load<Play>, columns: readonly Column<Play>[]) =>
  recordPopup({
    title: 'LỊCH SỬ CƯỢC',
    list: recordList<Play>({
      columns: [
        sessionColumn(play => play.SessionID),
        timeColumn(play => play.CreateTime),
        ...columns,
        moneyColumn('Đặt cược', play => play.Bet, { width: 150 }),
        winColumn('Thắng', play => play.Award, { width: 170 }),
      ],
      load,
      empty: { icon: 'icon-scroll', text: 'Bạn chưa đặt cược lần nào' },
    }),
  })

/** Who has won most. Rows without a name, as the table's `name` reads it, are left out. */
export function topPopup(load: Load<WinnerRecord>, name: (winner: WinnerRecord) => string | null | undefined) {
  const named: Load<WinnerRecord> = async () => {
    const answer = await load()
    return answer.ok ? { ...answer, data: answer.data.filter(name) } : answer
  }
  return recordPopup({
    title: 'TOP THẮNG LỚN',
    list: recordList<WinnerRecord>({
      columns: [
        rankColumn(),
        nameColumn(winner => winner.DisplayName),
        winColumn('Tổng thắng', winner => winner.Award, { width: 300 }),
      ],
      isOwn: winner => winner.DisplayName === LoginController.getNickname(),
      load: named,
      empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    }),
  })
}

/** Who plays along without a seat. */
export const bystandersPopup = (load: Load<BystanderRecord>) =>
  recordPopup({
    title: 'NGƯỜI CHƠI',
    list: recordList<BystanderRecord>({
      columns: [
        rankColumn({ title: 'STT', icon: undefined, text: (_item, index) => String(index + 1) }),
        nameColumn(({ Account }) => Account.NickName),
        moneyColumn('Số dư', ({ Account }) => Account.Balance, { width: 300 }),
      ],
      load,
      empty: { icon: 'icon-speech-balloon', text: 'Mọi người đều đã có chỗ ngồi' },
    }),
  })
