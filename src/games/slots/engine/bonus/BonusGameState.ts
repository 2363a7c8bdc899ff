/** The panels of a bonus game. */
export const BonusGameState = {
  START: 'START',
  PICK: 'PICK',
  LUCKY: 'LUCKY',
  MULTI: 'MULTI',
  RESULT: 'RESULT',
} as const
export type BonusGameState = (typeof BonusGameState)[keyof typeof BonusGameState]
