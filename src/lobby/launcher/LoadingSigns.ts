/** Shows on the lobby how far a game's loading is. */
export interface LoadingSign {
  readonly alive: boolean
  /** Whole per cent, or none when the loading is over. */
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
