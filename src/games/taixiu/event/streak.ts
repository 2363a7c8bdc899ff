export const ballCount = 7
/** Sessions in a row that light a ball. */
const perBall = 2

export type StreakKind = 'win' | 'lose'

/** A streak of wins counts before one of losses. */
export function streakOf(won: number, lost: number): { kind: StreakKind | null; balls: number } {
  const kind = won > 0 ? 'win' : lost > 0 ? 'lose' : null
  return { kind, balls: Math.min(Math.floor((won > 0 ? won : lost) / perBall), ballCount) }
}
