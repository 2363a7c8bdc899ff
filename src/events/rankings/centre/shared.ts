import { Config } from '#core/config'
import type { Column } from '#core/kit/records/columns'
import type { Rule } from '#core/kit/ruleRows'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'

export const event = { label: SubdomainName.EVENT }

/** Periods and days in a menu. */
export const mostOffered = 8

export const rule = (text: string): Rule[] => [{ icon: 'icon-trophy', title: 'Thể lệ', text }]

/** The name as the server writes it, after the tag of the player's edition where one is told. */
export const playerColumn = <Row>(name: (row: Row) => string | null): Column<Row> => ({
  title: 'Người chơi',
  text: row => {
    const { ServiceID = -1 } = row as { ServiceID?: number }
    return `${Config.getServiceNameNoFormat(ServiceID) ?? ''}${name(row) ?? ''}`
  },
})

/** None is written as 0. */
export const number = (value: number | null | undefined) => Tool.formatNumber(value || 0)
