/** Around an oval table: the player at the lower left, the others along the edge, chips to choose below. */
export const oval = {
  seats: [
    { x: -408, y: -262 },
    { x: -620, y: -106 },
    { x: -617, y: 65 },
    { x: -491, y: 236 },
    { x: 498, y: 236 },
    { x: 611, y: 65 },
    { x: 609, y: -106 },
  ],
  crowd: { x: 652, y: 214 },
  chips: { count: 4, step: 132, size: 100, x: 17, y: -318 },
  repeats: { x: -598, y: -318, width: 158 },
} as const
