import type { Sheet } from '../sheet'
import { flags } from '../things/flags'

/** The flags of all nations that an account can have. */
export const sheet: Sheet = {
  scale: 2,
  quality: 90,
  drawings: Object.fromEntries(flags.map((flag, i) => [`flag-${i}`, flag])),
}
