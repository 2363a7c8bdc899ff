import { formatNumber } from '../tool/numbers'

/** Cuts a long name and adds "..". */
export const formatName = (name: string, length: number) => (name.length > length ? `${name.slice(0, length)}..` : name)

export const checkUrl = formatName

/** The player's VIP points. The other arguments are not used. */
export const formatRank = (_rankId: unknown, _rankName: unknown, points: number, _nextPoints: unknown) =>
  formatNumber(points)

/** The lowest VIP level with a badge in chats. */
export const getMinVipShowChat = () => 0
