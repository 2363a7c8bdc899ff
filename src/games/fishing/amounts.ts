import { Tool } from '#core/tool'

/** The price of a shot, short enough for the label below a gun. */
export const shortAmount = (amount: number) =>
  amount < 1_000_000 ? Tool.formatNumber(amount) : Tool.formatMoneyToKMB(amount)

const longestName = 6

/** Cuts a name so that it fits on a seat. */
export const shortName = (name: string) => (name.length > longestName ? `${name.slice(0, longestName)}..` : name)
