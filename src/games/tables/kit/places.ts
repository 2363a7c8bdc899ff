import type { SeatSpot } from './TableSeats'

/** The upper seats are close to the top of the screen. So their wins and chat messages are shown below the name. */
const upper = (side: -1 | 1): SeatSpot => ({
  x: side * 495,
  y: 236,
  wonAt: { x: side * -32, y: -82 },
  chatAt: { x: side * -60, y: -96 },
})

/** Buttons stand above these seats. So chat messages are shown on the side of the table. */
const belowButton = (side: -1 | 1): SeatSpot => ({ x: side * 614, y: 65, chatAt: { x: side * -78, y: 86 } })

/** One of three seats that stand close above one another. */
export const besideTable = (x: number, y: number): SeatSpot => ({ x, y, isWonOnFace: true })

/** The places around an oval table. The player sits at the lower left, and the others sit along the edge. */
export const oval = {
  seats: [
    { x: -408, y: -262 },
    { x: -620, y: -106 },
    belowButton(-1),
    upper(-1),
    upper(1),
    belowButton(1),
    { x: 609, y: -106 },
  ],
  crowd: { x: 652, y: 214 },
  chips: { count: 4, step: 132, size: 100, x: 17, y: -318 },
  repeats: { x: -598, y: -318, width: 158 },
} as const
