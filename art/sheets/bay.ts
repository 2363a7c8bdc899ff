import type { Sheet } from '../sheet'
import { bay } from '../things/bay'

export const sheet: Sheet = {
  scale: 1,
  small: 0.75,
  quality: 76,
  drawings: { bay },
}
