/**
 * The states of a quarter's prize, and a type that allows just these numbers.
 */
export const QuaterPrizeStatus = {
  RECEIVED: 0,
  VALID_NOT_RECEIVED: 1,
  NOT_YET_RECEIVED_TIME: 2,
  OVER_TIME_RECEIVE: 3,
  NOT_ENOUGH_CONDITION: 4,
} as const
export type QuaterPrizeStatus = (typeof QuaterPrizeStatus)[keyof typeof QuaterPrizeStatus]
