import { getServiceNameNoFormat } from '#core/config/services'
import { nameColumn, rankColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { portalRead } from '#core/net/command'
import type { SubdomainName } from '#core/net/subdomains'

export interface TopRank {
  ServiceID: number
  DisplayName: string
  /** Written by the server. */
  AwardFormat: string
}

/** Who has won most in a room. `label` is asked when the list opens: some rooms share a window. */
export const topRanks = (path: string, label: () => SubdomainName) =>
  recordPopup({
    title: 'VINH DANH',
    list: recordList<TopRank>({
      columns: [
        rankColumn(),
        nameColumn(() => '', {
          text: ({ DisplayName, ServiceID }) => `${getServiceNameNoFormat(ServiceID) ?? ''}${DisplayName}`,
        }),
        { title: 'Thắng', width: 240, align: 'right', text: ({ AwardFormat }) => AwardFormat },
      ],
      load: () => portalRead<TopRank[]>(path, { label: label() }).execute(),
      empty: { icon: 'icon-trophy', text: 'Chưa có người thắng' },
    }),
  })
