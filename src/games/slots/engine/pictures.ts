import { type FrameName, numberedFrame } from '#engine/frames'
import { reels, rows } from './lines/payTable'

/** One symbol's place on the reels, gaps included; a symbol's own plate is 172 x 148. */
export const cell = { width: 178, height: 154 }

/** Where a cell lies from the middle of the reels; cells count from 0, row by row. */
export const spotOf = (at: number) => ({
  x: ((at % reels) - (reels - 1) / 2) * cell.width,
  y: ((rows - 1) / 2 - Math.floor(at / reels)) * cell.height,
})

/** Only themes have a scene for windows that stand. */
type ThemeSheet<Name = FrameName> = Name extends `${infer Sheet}-scene-upright` ? Sheet : never

/** The names under which every theme's sheet holds its pictures. */
export const picturesOf = (sheet: ThemeSheet) =>
  ({
    /** Behind everything; covers windows of any shape. */
    scene: `${sheet}-scene`,
    /** The same for windows that stand, 1400 x 3060; its middle is always seen. */
    sceneUpright: `${sheet}-scene-upright`,
    /** Around the reels, 918 x 490, with the wells of the reels inside. */
    frame: `${sheet}-frame`,
    /** The same while free spins last, where they change the scene. */
    frameFree: `${sheet}-frame-free` as FrameName,
    symbol: (id: number) => numberedFrame(sheet, id),
    /** The same symbol drawn out by its speed; there is one of each, which the compiler cannot know of a number. */
    streak: (id: number) => `${numberedFrame(sheet, id)}-streak` as FrameName,
    /** As high as a reel, 172 x 456; only where there is a wild, so that not every sheet has it. */
    wild: `${sheet}-wild` as FrameName,
    /** What is collected from spin to spin, counted from 1; only where the theme collects. */
    piece: (id: number) => `${sheet}-piece-${id}` as FrameName,
    /** A seal to turn over in the bonus game, 144 x 144; only where chests stand between the picks. */
    seal: `${sheet}-seal` as FrameName,
    sealTurned: `${sheet}-seal-turned` as FrameName,
    /** Beside the reels, at most 180 x 180. */
    mascot: `${sheet}-mascot`,
    /** Behind the bonus game, 1156 x 560 at most. */
    bonus: `${sheet}-bonus`,
  }) as const
export type SlotPictures = ReturnType<typeof picturesOf>

/** With symbols of other sheets in place of some. */
export const withSymbols = (pictures: SlotPictures, others: Readonly<Record<number, FrameName>>): SlotPictures => ({
  ...pictures,
  symbol: id => others[id] ?? pictures.symbol(id),
  streak: id => (others[id] ? (`${others[id]}-streak` as FrameName) : pictures.streak(id)),
})
