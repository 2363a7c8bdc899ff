import { markedNameColumn, rankColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { readAnswer } from '#core/net/answer'
import { portalRead } from '#core/net/command'
import type { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'

export interface TopRank {
  ServiceID: number
  DisplayName: string
  /** Some servers send the amount as a text. */
  AwardFormat?: string
  Award?: number
}

/** Some servers answer with the list alone. */
type Answered = readonly TopRank[] | { List?: readonly TopRank[] }

const listOf = (data: Answered) => ('List' in data ? data.List : Array.isArray(data) ? data : null) ?? []

/** The players who have won most in a room. `label` names the server and is read when the list opens. */
export const topRanks = (path: string, label: () => SubdomainName) =>
  recordPopup({
    title: 'VINH DANH',
    list: recordList<TopRank>({
      columns: [
        rankColumn(),
        markedNameColumn(({ DisplayName }) => DisplayName),
        {
          title: 'Thắng',
          width: 240,
          align: 'right',
          text: ({ Award, AwardFormat }) => AwardFormat ?? Tool.formatNumber(Award),
        },
      ],
      load: async () => readAnswer(await portalRead<Answered>(path, { label: label() }).execute(), listOf),
      empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    }),
  })
