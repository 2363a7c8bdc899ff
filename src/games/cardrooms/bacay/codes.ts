/** The phase of a round. */
export const BCState = {
  WAITING: -1,
  CONFIRM: 0,
  BETTING: 1,
  DEALER: 2,
  FLIP: 3,
  FINISH: 4,
  ASK_OTHER: 5,
  FINISH_ASKED: 6,
} as const
export type BCState = (typeof BCState)[keyof typeof BCState]

const stateTexts: Partial<Record<BCState, string>> = {
  [BCState.WAITING]: 'CHỜ VÁN MỚI',
  [BCState.CONFIRM]: 'CHỜ VÁN MỚI',
  [BCState.BETTING]: 'ĐẶT CƯỢC',
  [BCState.DEALER]: 'CHIA BÀI',
  [BCState.FLIP]: 'KẾT QUẢ',
  [BCState.FINISH]: 'KẾT QUẢ',
}
export const stateText = (state: BCState) => stateTexts[state] ?? ''

/** How the round went for the banker. */
export const BCOwnerState = { LOSE_ALL: -1, NORMAL: 0, WIN_ALL: 1 } as const
export type BCOwnerState = (typeof BCOwnerState)[keyof typeof BCOwnerState]

/** A side bet, in room bets. */
export const BCBetSide = { MIN_BET: 1, MAX_BET: 2 } as const
export type BCBetSide = (typeof BCBetSide)[keyof typeof BCBetSide]

/** The codes of the suits in this game, the lowest suit first. */
export const BCCardSuite = { BICH: 0, TEP: 9, CO: 18, RO: 27 } as const
export type BCCardSuite = (typeof BCCardSuite)[keyof typeof BCCardSuite]
