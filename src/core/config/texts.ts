import { formatNumber } from '../tool/numbers'

/** Cuts a long name. */
export const formatName = (name: string, length: number) => (name.length > length ? `${name.slice(0, length)}..` : name)

export const checkUrl = formatName

/** A player's VIP points. */
export const formatRank = (_rankId: unknown, _rankName: unknown, points: number, _nextPoints: unknown) =>
  formatNumber(points)

/** VIP level from which chats show a badge. */
export const getMinVipShowChat = () => 0
