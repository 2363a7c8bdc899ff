/**
 * Why a card room refuses a call. `late`, `bet` and `play` are left to the game's window: it shows a message for a
 * refused bet, but none for refused cards, because the table itself shows enough.
 */
export const refusals = {
  noRoom: -12,
  late: -14,
  bet: -15,
  play: -16,
  notSeated: -231,
  chips: -232,
  money: -504,
} as const
