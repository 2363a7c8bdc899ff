import { picture } from '#engine/widgets/picture'
import { boardSize } from '../../../engine/bonus/bonusLayout'

/** Where the treasure lies. */
export const cave = (size: { width: number; height: number } = boardSize) => picture('haitac-cave', size)
