import { Tool } from '#core/tool'

/** What a shot costs, short enough for a gun's stand. */
export const shortAmount = (amount: number) =>
  amount < 1_000_000 ? Tool.formatNumber(amount) : Tool.formatMoneyToKMB(amount)

const longestName = 6

/** As much of a name as a seat has room for. */
export const shortName = (name: string) => (name.length > longestName ? `${name.slice(0, longestName)}..` : name)
