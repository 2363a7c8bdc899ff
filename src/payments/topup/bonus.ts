import { type BonusPercents, GetBonusPercentsCommand } from './commands'

/** How many percent the player gets extra. 0 when there is no bonus. */
export async function bonusOf(channel: keyof BonusPercents): Promise<number> {
  const answer = await GetBonusPercentsCommand.execute()
  return answer.ok ? Math.max(Number(answer.data?.[channel]) || 0, 0) : 0
}

/** Rounded down, so that nobody reads more than will arrive. */
export const withBonus = (amount: number, percent: number) => Math.floor((Math.round(amount) * (100 + percent)) / 100)
