/**
 * Why a card room refuses a call. For `late`, `bet` and `play` the clients show no message, because the table itself
 * shows enough.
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
