import { Config } from '#core/config'
import type { Column } from '#core/kit/records/columns'
import type { Rule } from '#core/kit/ruleRows'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'

export const event = { label: SubdomainName.EVENT }

/** How many periods or days a menu shows. */
export const mostOffered = 8

export const rule = (text: string): Rule[] => [{ icon: 'icon-trophy', title: 'Thể lệ', text }]

/** The player's name, as the server writes it. Before it stands the mark of his edition, if it is known. */
export const playerColumn = <Row>(name: (row: Row) => string | null): Column<Row> => ({
  title: 'Người chơi',
  text: row => {
    const { ServiceID = -1 } = row as { ServiceID?: number }
    return `${Config.getServiceNameNoFormat(ServiceID) ?? ''}${name(row) ?? ''}`
  },
})

/** Null is written as 0. */
export const number = (value: number | null | undefined) => Tool.formatNumber(value || 0)
