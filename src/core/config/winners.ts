/** The kinds of wins that a list of big winners can ask for. */
export const BigWinnerType = { ALL: 0, BIG_WIN: 1, JACKPOT: 2 } as const
export type BigWinnerType = (typeof BigWinnerType)[keyof typeof BigWinnerType]
