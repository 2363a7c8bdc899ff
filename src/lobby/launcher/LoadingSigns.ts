/** A part of the lobby that shows the loading progress of a game. */
export interface LoadingSign {
  readonly alive: boolean
  /** A whole number from 0 to 100. Null when the loading has ended. */
  effectLoading(percent: number | null): void
}

const signs = new Map<string, Set<LoadingSign>>()

export function addLoadingSign(gameId: string, sign: LoadingSign) {
  const known = signs.get(gameId) ?? new Set()
  signs.set(gameId, known.add(sign))
  return () => known.delete(sign)
}

export function showLoading(gameId: string, percent: number | null) {
  for (const sign of signs.get(gameId) ?? []) sign.effectLoading(percent)
}
