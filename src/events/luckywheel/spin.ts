import { Config } from '#core/config'
import { Tool } from '#core/tool'
import type { SpinResult } from './commands'
import { bigPrizes, freeSpinPrizes, smallPlace } from './prizes'

const [big, small] = [360 / bigPrizes.length, 360 / freeSpinPrizes.length]
/** Degrees. The wheel can stop anywhere in a field, but not nearer to its border than this. */
const margin = 5

/** Degrees, clockwise, from the pointer to the middle of a field before the ring turns. */
export const bigField = (prize: number) => big * (prize + 0.5)
export const smallField = (prize: number) => small * smallPlace(prize)

const restOf = (field: number, width: number, chance: number) =>
  Math.floor(-field + (0.5 - chance) * (width - 2 * margin))

/**
 * The angle at which the ring stops, in whole degrees. `chance` is a random number from 0 to 1 that decides the place
 * within the field.
 */
export const bigRest = (prize: number, chance: number) => restOf(bigField(prize), big, chance)
export const smallRest = (prize: number, chance: number) => restOf(smallField(prize), small, chance)

/** The message when the wheel has stopped. */
export function prizeText({ FreeSpinName, FreeSpinValue, PrizeValue }: SpinResult) {
  const won = [
    FreeSpinValue > 0 && FreeSpinName,
    PrizeValue > 0 && `${Tool.formatNumber(PrizeValue)} ${Config.currency()}`,
  ].filter(prize => prize)
  return won.length > 0 ? `Bạn đã nhận được ${won.join(' và ')}` : 'Chúc bạn may mắn lần sau'
}

/** The value of both prizes, for the statistics. */
export const worthOf = ({ FreeSpinID, FreeSpinValue, PrizeValue }: SpinResult) =>
  PrizeValue + (FreeSpinValue > 0 ? (freeSpinPrizes[FreeSpinID - 1]?.worth ?? 0) : 0)
