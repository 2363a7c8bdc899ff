import type { Sheet } from '../sheet'
import { feltTable, hall, jadeFelt } from '../things/cardRoom'

/** The rooms of all card games. */
export const sheet: Sheet = {
  scale: 1,
  quality: 85,
  drawings: { hall, 'felt-jade': feltTable(jadeFelt) },
}
