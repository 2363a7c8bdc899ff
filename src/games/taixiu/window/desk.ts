/*
 * Holds the one shared desk of open dice tables, on which the last table of the list counts as the
 * front one.
 */
import { stage } from '#engine/stage'
import { Desk, type DeskWindow } from '#games/kit/Desk'
import { type Place, placeOf } from './places'

export interface TableOnDesk extends DeskWindow<Place> {
  readonly side: -1 | 1
  toFront(): void
}

/** The dice tables that are open. */
export const desk = new Desk<Place, TableOnDesk>((table, tables) =>
  placeOf(stage, tables.length, table.side, table === tables.at(-1)),
)
