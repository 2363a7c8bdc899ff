import type { Rule } from '#core/kit/ruleRows'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'

export const event = { label: SubdomainName.EVENT }

/** How many periods or days a menu shows. */
export const mostOffered = 8

export const rule = (text: string): Rule[] => [{ icon: 'icon-trophy', title: 'Thể lệ', text }]

/** Null is written as 0. */
export const number = (value: number | null | undefined) => Tool.formatNumber(value || 0)
