import type { SheetName } from '#assets/sheets'
import type { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import type { Node } from '#engine/node'
import type { PickCard } from './bonus/BonusGamePickView'
import type { SlotPictures } from './pictures'
import type { SlotGame } from './SlotGame'
import type { SlotState } from './state'

/** The pictures of a slot. They can change during the game, for example with the room. */
export interface SlotLook {
  readonly pictures: SlotPictures
  /** Gives the scene another light, such as that of an evening. */
  readonly hour?: string
}

/** How a slot looks: its pictures, its words, and the parts that only this slot has. Its rules are in `theme.ts`. */
export interface SlotSkin extends SlotLook {
  readonly title: string
  /** The sheets of pictures. They are loaded before the game opens, and removed from memory when it closes. */
  readonly sheets: readonly SheetName[]
  /** The looks of the first room, of the second, and of all rooms with higher stakes, if they differ. */
  readonly rooms?: readonly [SlotLook, SlotLook, SlotLook]
  /** The look during free spins, if it is another one. */
  readonly freeSpins?: SlotLook
  /** Symbols with this number or a higher one do not move when they win. */
  readonly stillFrom?: number
  /** The colour of the light behind the figure beside the reels. */
  readonly light: string
  /** A second figure that comes with each win. */
  readonly guest?: FrameName
  /** Creates something that is shown around that figure. */
  readonly beside?: (game: SlotGame) => Node | Component
  /** Creates the rules, if they are not the usual ones. */
  readonly help?: (look: SlotLook) => Node | Component
  readonly bonus: {
    readonly title: string
    /** The text that is shown when the bonus game begins. */
    readonly found: string
    /** How the rules describe the bonus game, after the word "mở". */
    readonly rule: string
    /** Creates the things that the player opens, if they are not the usual chests or seals. */
    readonly cardAt?: (place: number) => PickCard
  }
}

export const lookOfRoom = (skin: SlotSkin, room: number): SlotLook =>
  skin.rooms?.[Math.min(room, skin.rooms.length) - 1] ?? skin

export function lookOf(skin: SlotSkin, { room, freeSpins, isChoosingRoom }: SlotState): SlotLook {
  if (!room || isChoosingRoom) return skin
  return (freeSpins !== null && skin.freeSpins) || lookOfRoom(skin, room.id)
}
