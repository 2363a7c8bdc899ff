import { markedNameColumn, moneyColumn, nameColumn, rankColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { type Answer, readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'

/** A large win or a jackpot of any player. */
export interface PastWin {
  time: string
  name: string | null | undefined
  /** The number of the portal where the winner plays. */
  ServiceID?: number
  /** The stake of the room. */
  stake: number
  prize: number
  kind: string
}

interface WinnersProps<Row> {
  load(): Promise<Answer<readonly Row[]>>
  /** Each server has other names for the same fields. */
  read(row: Row): PastWin
  /** True shows ranks, and before each name the mark of the portal. */
  isRanking?: boolean
  emptyText?: string
}

const first = [
  timeColumn<PastWin>(win => win.time, { text: win => Tool.convertUTCTimeNew(win.time) }),
  nameColumn<PastWin>(win => win.name),
]
const firstOfRanking = [
  rankColumn<PastWin>(),
  timeColumn<PastWin>(win => win.time, { width: 218 }),
  markedNameColumn<PastWin>(win => win.name?.toLowerCase()),
]

/** The list of winners that every mini game has. */
export const winnersList = <Row>({ load, read, isRanking, emptyText = 'Chưa có người thắng' }: WinnersProps<Row>) =>
  recordList<PastWin>({
    columns: [
      ...(isRanking ? firstOfRanking : first),
      moneyColumn('Phòng', win => win.stake, { width: 130 }),
      winColumn('Thắng', win => win.prize, { width: 200 }),
      { title: 'Loại', width: 150, align: 'right', text: win => win.kind },
    ],
    rowHeight: 68,
    load: async () => readAnswer(await load(), rows => rows.map(read)),
    empty: { icon: 'icon-trophy', text: emptyText },
  })
