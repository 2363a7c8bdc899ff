import { png } from './png'

type Point = readonly [x: number, y: number]
type Stroke = readonly Point[]

function point(text: string): Point {
  const [x = 0, y = 0] = text.split(',').map(Number)
  return [x, y]
}

const width = 160
const height = 56

/** The lines of the digits 0 to 9, in a field of 10 by 14. Their corners are rounded later. */
const digits: readonly Stroke[][] = [
  '5,0 0,0 0,7 0,14 5,14 10,14 10,7 10,0 5,0',
  '1,3 5,0 | 5,0 5,14',
  '0,3 1,-1 10,-2 11,6 5,9 0,14 | 0,14 10,14',
  '0,1 5,-2 11,1 9,6 4,6.5 | 4,6.5 11,6.5 11,14 4,16 0,12',
  '7,0 0,10 | 0,10 10,10 | 7,0 7,14',
  '9,0 1,0 | 1,0 0.5,6 | 0.5,6 5,3 11,6 11,14 4,16 0,12',
  '8,0 1,3 -1,14 5,15 11,14 11,6 4,5 0.5,10',
  '0,0 10,0 | 10,0 4,14',
  '5,6.5 0,6 0,0 5,0 10,0 10,6 5,6.5 | 5,6.5 -1,7 -1,14 5,14 11,14 11,7 5,6.5',
  '2,14 9,11 11,0 5,-1 -1,0 -1,8 6,9 9.5,4',
].map(digit => digit.split(' | ').map(stroke => stroke.split(' ').map(point)))

const between = ([ax, ay]: Point, [bx, by]: Point, part: number): Point => [
  ax + (bx - ax) * part,
  ay + (by - ay) * part,
]

/** Cuts the corners several times, until the line looks round. */
function round(stroke: Stroke, times = 3): Stroke {
  if (times === 0 || stroke.length < 3) return stroke
  const cut = stroke.slice(1).flatMap((to, at) => [between(stroke[at]!, to, 0.25), between(stroke[at]!, to, 0.75)])
  return round([stroke[0]!, ...cut.slice(1, -1), stroke.at(-1)!], times - 1)
}

function distance([x, y]: Point, [ax, ay]: Point, [bx, by]: Point): number {
  const [dx, dy] = [bx - ax, by - ay]
  const along = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)))
  return Math.hypot(x - ax - along * dx, y - ay - along * dy)
}

class Drawing {
  readonly colours = new Uint8Array(width * height * 3)

  constructor(paper: readonly number[]) {
    for (let at = 0; at < this.colours.length; at++) this.colours[at] = paper[at % 3]!
  }

  line(stroke: Stroke, thickness: number, colour: readonly number[]) {
    const reach = thickness / 2 + 1
    const [xs, ys] = [stroke.map(([x]) => x), stroke.map(([, y]) => y)]
    const [left, right] = [Math.max(0, Math.floor(Math.min(...xs) - reach)), Math.min(width, Math.max(...xs) + reach)]
    const [top, bottom] = [Math.max(0, Math.floor(Math.min(...ys) - reach)), Math.min(height, Math.max(...ys) + reach)]
    for (let y = top; y < bottom; y++)
      for (let x = left; x < right; x++) {
        const near = Math.min(...stroke.slice(1).map((to, at) => distance([x, y], stroke[at]!, to)))
        const ink = Math.max(0, Math.min(1, reach - 0.5 - near))
        for (let part = 0; part < 3; part++) {
          const at = (y * width + x) * 3 + part
          this.colours[at]! += (colour[part]! - this.colours[at]!) * ink
        }
      }
  }
}

const some = (from: number, to: number) => from + Math.random() * (to - from)
const inks = [
  [120, 32, 44],
  [38, 66, 132],
  [24, 96, 74],
  [104, 58, 18],
] as const

/** A picture of digits that people can read easily. The digits are a little turned, and thin lines cross them. */
export function captchaPicture(text: string): Buffer {
  const drawing = new Drawing([250, 240, 216])
  for (let line = 0; line < 4; line++) {
    const stroke: Stroke = [
      [0, some(4, 52)],
      [some(40, 120), some(0, 56)],
      [width, some(4, 52)],
    ]
    drawing.line(round(stroke), 1, [206, 184, 140])
  }
  const step = width / (text.length + 0.6)
  for (const [at, digit] of [...text].entries()) {
    const [lean, size, turn] = [some(-0.2, 0.2), some(2.1, 2.5), some(-0.15, 0.15)]
    const [x, y] = [step * (at + 0.8), height / 2 + some(-3, 3)]
    const place = ([px, py]: Point): Point => {
      const [dx, dy] = [(px - 5) * size, (py - 7) * size]
      return [x + dx - lean * dy, y + dy + turn * dx]
    }
    const ink = inks[Math.floor(some(0, inks.length))]!
    for (const stroke of digits[Number(digit)] ?? []) drawing.line(round(stroke).map(place), 4, ink)
  }
  return png(width, height, drawing.colours)
}
