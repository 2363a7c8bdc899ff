import type { Sheet } from '../sheet'
import { bay } from '../things/bay'

export const sheet: Sheet = {
  scale: 1,
  quality: 76,
  drawings: { bay },
}
