export const ballCount = 7
/** This many sessions in a row light one ball. */
const perBall = 2

export type StreakKind = 'win' | 'lose'

/** If there are both, only the wins count. */
export function streakOf(won: number, lost: number): { kind: StreakKind | null; balls: number } {
  const kind = won > 0 ? 'win' : lost > 0 ? 'lose' : null
  return { kind, balls: Math.min(Math.floor((won > 0 ? won : lost) / perBall), ballCount) }
}
