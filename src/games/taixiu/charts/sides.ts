/*
 * Gives a side's display name; any value except TAI yields 'Xỉu'.
 */
import { TaiXiuBetSide } from '../records'

export const nameOfSide = (side: TaiXiuBetSide) => (side === TaiXiuBetSide.TAI ? 'Tài' : 'Xỉu')
