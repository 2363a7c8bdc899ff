import { type BonusPercents, GetBonusPercentsCommand } from './commands'

/** The percent that a channel brings on top; 0 where none is told. */
export async function bonusOf(channel: keyof BonusPercents): Promise<number> {
  const answer = await GetBonusPercentsCommand.execute()
  return answer.ok ? Math.max(Number(answer.data?.[channel]) || 0, 0) : 0
}

/** Whole units only: nobody reads more than will arrive. */
export const withBonus = (amount: number, percent: number) => Math.floor((Math.round(amount) * (100 + percent)) / 100)
