import { type Card, numberOf, numbers } from '#games/cardrooms/kit/deck'
import { TLMN_TOI_TRANG_TYPE as Dealt } from '#games/cardrooms/tienlen/codes'
import { byNumber, consecutivePairs, fourOf } from '#games/cardrooms/tienlen/hand/groups'

const threeOfSpades: Card = 0

/**
 * Whether a dealt hand wins at once. Some of these hands need threes, and count only in a table's first game, where the
 * lowest card begins.
 */
export function instantWinOf(hand: readonly Card[], isOpening: boolean): Dealt {
  const groups = [...byNumber(hand).values()]
  const pairs = groups.reduce((sum, cards) => sum + Math.floor(cards.length / 2), 0)
  if (groups.filter(([card]) => numberOf(card!) !== numbers.two).length === 12) return Dealt.SANH_RONG
  if (fourOf(hand, numbers.two).length > 0) return Dealt.TU_QUY_HAI
  if (consecutivePairs(hand, 5).length > 0) return Dealt.NAM_DOI_THONG
  if (pairs === 6) return Dealt.SAU_DOI_BAT_KY
  if (!isOpening || !hand.includes(threeOfSpades)) return Dealt.NONE
  if (fourOf(hand, 3).length > 0) return Dealt.TU_QUY_BA
  const low = hand.filter(card => numberOf(card) <= 5)
  return consecutivePairs(low, 3).length > 0 ? Dealt.BA_DOI_THONG_CHUA_BA_BICH : Dealt.NONE
}

/** Strong cards that a player must pay for if he still has them when somebody else finishes. */
export function penaltyCards(hand: readonly Card[]): Card[] {
  const fours = [...byNumber(hand).values()].filter(cards => cards.length === 4).flat()
  const pairs = [4, 3].map(length => consecutivePairs(hand, length)).find(run => run.length > 0) ?? []
  const twos = hand.filter(card => numberOf(card) === numbers.two)
  return hand.filter(card => [...fours, ...pairs, ...twos].includes(card))
}
