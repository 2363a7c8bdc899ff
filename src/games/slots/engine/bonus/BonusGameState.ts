/** The panels of a bonus game. LUCKY is a second board with chests, and MULTI are the doors with multipliers. */
export const BonusGameState = {
  START: 'START',
  PICK: 'PICK',
  LUCKY: 'LUCKY',
  MULTI: 'MULTI',
  RESULT: 'RESULT',
} as const
export type BonusGameState = (typeof BonusGameState)[keyof typeof BonusGameState]
