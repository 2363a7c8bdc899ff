import type { BonusGame } from '../results'

/** The places that were opened before the player came back, in order. */
export const openedOf = ({ Position }: BonusGame): readonly number[] => Position.split(',').filter(Boolean).map(Number)

/** What a pick wins, counted from 1. None when the server told of no such pick. */
export const prizeOf = ({ BonusData }: BonusGame, step: number): number | null =>
  BonusData?.[step - 1]?.PrizeValue ?? null

export const wonSoFar = (game: BonusGame) =>
  openedOf(game).reduce((sum, _place, at) => sum + (prizeOf(game, at + 1) ?? 0), 0)

/** An empty pick ends the game, and so does a list without another prize. */
export const mayPick = (game: BonusGame, picked: number) =>
  (picked === 0 || prizeOf(game, picked) !== 0) && prizeOf(game, picked + 1) !== null
