import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import type { PickCard } from './bonus/BonusGamePickView'
import type { SlotPictures } from './pictures'
import type { SlotGame } from './SlotGame'
import type { SlotState } from './state'

/** What the player looks at for a time. */
export interface SlotLook {
  readonly pictures: SlotPictures
  /** The colour of the hour, which tints the scene. */
  readonly hour?: string
}

/** What a theme brings to the engine, besides its record in `theme.ts`. */
export interface SlotSkin extends SlotLook {
  readonly title: string
  /** Loaded before the game opens, and freed when it has closed. */
  readonly sheets: readonly string[]
  /** Of the first, the second and all dearer rooms, where they differ. */
  readonly rooms?: readonly [SlotLook, SlotLook, SlotLook]
  /** While free spins last, where they have a world of their own. */
  readonly freeSpins?: SlotLook
  /** From this symbol on they stand still, also when they win. */
  readonly stillFrom?: number
  /** The colour of the light behind the figure beside the reels. */
  readonly light: string
  /** Stands around that figure. */
  readonly beside?: (game: SlotGame) => Node | Component
  /** In place of the usual rules. */
  readonly help?: (look: SlotLook) => Node | Component
  /** Its name, what is called out when it begins, and what the rules say of it after "mở". */
  readonly bonus: {
    readonly title: string
    readonly found: string
    readonly rule: string
    /** What is opened there, in place of the usual chests or seals. */
    readonly cardAt?: (place: number) => PickCard
  }
}

export const lookOfRoom = (skin: SlotSkin, room: number): SlotLook =>
  skin.rooms?.[Math.min(room, skin.rooms.length) - 1] ?? skin

export function lookOf(skin: SlotSkin, { room, freeSpins, isChoosingRoom }: SlotState): SlotLook {
  if (!room || isChoosingRoom) return skin
  return (freeSpins !== null && skin.freeSpins) || lookOfRoom(skin, room.id)
}
