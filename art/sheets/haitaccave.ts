import type { Sheet } from '../sheet'
import { cave } from '../things/treasure'

/** Large and dark: at the other pictures' quality it would show blocks. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 95,
  drawings: { 'haitac-cave': cave },
}
