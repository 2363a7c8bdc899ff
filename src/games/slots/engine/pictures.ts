import { type FrameName, numberedFrame } from '#engine/frames'
import { reels, rows } from './lines/payTable'

/** The size of a cell on the reels, with the gap to the next one. The picture of a symbol is 172 x 148. */
export const cell = { width: 178, height: 154 }

/** The place of a cell, measured from the middle of the reels. Cells count from 0, row by row. */
export const spotOf = (at: number) => ({
  x: ((at % reels) - (reels - 1) / 2) * cell.width,
  y: ((rows - 1) / 2 - Math.floor(at / reels)) * cell.height,
})

/** The sheets of the slots. They are the only ones that have such a scene. */
type ThemeSheet<Name = FrameName> = Name extends `${infer Sheet}-scene-upright` ? Sheet : never

/** The pictures of a theme. They have the same names in the sheet of each theme. */
export const picturesOf = (sheet: ThemeSheet) =>
  ({
    /** The background of the whole window. */
    scene: `${sheet}-scene`,
    /** The background of high windows, 1400 x 3060. Its middle is always visible. */
    sceneUpright: `${sheet}-scene-upright`,
    /** The frame around the reels and the ground behind them, 918 x 490. */
    frame: `${sheet}-frame`,
    /** The frame during free spins. Only themes with `changeScene` need it. */
    frameFree: `${sheet}-frame-free` as FrameName,
    symbol: (id: number) => numberedFrame(sheet, id),
    /** The symbol while the reel turns fast. The compiler cannot check it, but each symbol has one. */
    streak: (id: number) => `${numberedFrame(sheet, id)}-streak` as FrameName,
    /** A wild that fills its reel, 172 x 456. Only themes whose wilds do that need it. */
    wild: `${sheet}-wild` as FrameName,
    /** The pieces that the player collects. They count from 1. Only themes that collect pieces need them. */
    piece: (id: number) => `${sheet}-piece-${id}` as FrameName,
    /** A seal of the bonus game, 144 x 144. Only themes with the bonus game `chests` need it. */
    seal: `${sheet}-seal` as FrameName,
    sealTurned: `${sheet}-seal-turned` as FrameName,
    /** The figure beside the reels, at most 180 x 180. */
    mascot: `${sheet}-mascot`,
    /** The background of the bonus game, at most 1156 x 560. */
    bonus: `${sheet}-bonus`,
  }) as const
export type SlotPictures = ReturnType<typeof picturesOf>

/** The same pictures, but some symbols are replaced by those of other sheets. */
export const withSymbols = (pictures: SlotPictures, others: Readonly<Record<number, FrameName>>): SlotPictures => ({
  ...pictures,
  symbol: id => others[id] ?? pictures.symbol(id),
  streak: id => (others[id] ? (`${others[id]}-streak` as FrameName) : pictures.streak(id)),
})
