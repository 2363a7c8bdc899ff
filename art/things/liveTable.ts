import { type Container, Graphics } from 'pixi.js'
import { goldRim, shade, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { glow, rays } from '../kit/light'
import { group, shape, soft, star } from '../kit/shape'
import type { Drawing } from '../sheet'
import { dishBelowBowl } from './bowl'

/** The colours of the cloth from the middle outwards, of its edge below the wood, and of its lines. */
export interface Felt {
  cloth: readonly [string, string, string]
  seam: string
  line: string
}
export const felts = {
  red: { cloth: ['#b52a48', '#7f1736', '#430a22'], seam: '#240410', line: '#ffb3a0' },
  violet: { cloth: ['#6a3fd0', '#43249a', '#21104f'], seam: '#12062e', line: '#d4b0ff' },
  azure: { cloth: ['#2a6fd8', '#1a479f', '#0e2359'], seam: '#070f33', line: '#9fd0ff' },
  jade: { cloth: ['#22a583', '#0e7566', '#064544'], seam: '#04302f', line: '#8af5c8' },
} satisfies Record<string, Felt>

/** Cloth with an edge of lacquered wood and a gold line. The corners can have any radius. */
export const table = (
  width: number,
  height: number,
  radius: number,
  { cloth, seam, line }: Felt,
  rail = 20,
): Drawing => ({
  width,
  height,
  pad: 36,
  draw: into => {
    const oval = (layer: Graphics, inset: number, foot = inset) =>
      layer.roundRect(inset, inset, width - 2 * inset, height - inset - foot, radius - inset * 0.8)
    oval(soft(into, 14), 10, -14).fill({ color: '#010214', alpha: 0.75 })
    oval(shape(into), 0).fill('#2c0d08')
    oval(shape(into), 0, 10).fill(down('#b8552e', '#7c2b1c', '#4c1512'))
    oval(shape(into), 2, 12).stroke({ width: 2.5, fill: down('#ffd9a0', 'rgba(255,170,90,.15)') })
    oval(shape(into), rail, rail + 10).fill(down('#ffe9a8', '#b9701c'))
    oval(shape(into), rail + 4, rail + 14).fill(seam)
    oval(shape(into), rail + 6, rail + 15).fill(around(0.5, 0.36, 0.7, [0, cloth[0]], [0.55, cloth[1]], [1, cloth[2]]))
    if (rail >= 20) oval(shape(into), rail + 16, rail + 25).stroke({ width: 2, color: line, alpha: 0.2 })
  },
})

/** A corner of an outline, with its radius. */
export type Corner = readonly [x: number, y: number, radius?: number]

/** An outline through these corners. y grows downwards. */
export function outline(corners: readonly Corner[]) {
  const points: number[] = []
  for (const [i, [x, y, radius = 0]] of corners.entries()) {
    if (!radius) {
      points.push(x, y)
      continue
    }
    const towards = ([toX, toY]: Corner) => {
      const far = Math.hypot(toX - x, toY - y)
      const share = Math.min(radius, far / 2) / far
      return [x + (toX - x) * share, y + (toY - y) * share] as const
    }
    const [from, to] = [towards(corners.at(i - 1)!), towards(corners[(i + 1) % corners.length]!)]
    for (let t = 0; t <= 1.001; t += 0.1) {
      const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t * t]
      points.push(a * from[0] + b * x + c * to[0], a * from[1] + b * y + c * to[1])
    }
  }
  return points
}

export const box = (width: number, height: number, radius: number): Corner[] => [
  [0, 0, radius],
  [width, 0, radius],
  [width, height, radius],
  [0, height, radius],
]

interface GateLook {
  corners: readonly Corner[]
  /** From top to bottom. */
  colours: readonly [string, string]
  /** Where the rays start, on the large areas. */
  light?: readonly [x: number, y: number, width: number]
}

const gatePad = 24

/** An area for bets. The client makes it darker when it is pressed or has lost. */
export function gate(width: number, height: number, { corners, colours: [top, foot], light }: GateLook): Drawing {
  const path = outline(corners)
  const draw = (into: Container) => {
    soft(group(into, 0, 6), 5)
      .poly(path)
      .fill({ color: shade, alpha: 0.5 })
    shape(into).poly(path).fill(down(top, foot))
    if (light) {
      const inside = group(into, 0, 0)
      const mask = new Graphics().poly(path).fill('#fff')
      inside.addChild(mask)
      inside.mask = mask
      const [x, y, wide] = light
      rays(inside, { x, y, width: wide, alpha: 0.13 })
      glow(inside, { x, y, width: wide * 0.6, height: wide * 0.4, colour: top, alpha: 0.55 })
    }
    shape(into)
      .poly(path)
      .stroke({ width: 2.5, fill: down([0, white(0.62)], [0.35, white(0.22)], [1, white(0.1)]), alignment: 1 })
  }
  return { width, height, pad: gatePad, draw }
}

/**
 * Laid over an area that has won: a gold edge and soft light. The inside has no gold, because it would look green on
 * blue areas.
 */
export function gateWon(width: number, height: number, corners: readonly Corner[]): Drawing {
  const path = outline(corners)
  const draw = (into: Container) => {
    soft(into, 7).poly(path).stroke({ width: 16, color: '#ffc53f', alpha: 0.6, join: 'round' })
    shape(into).poly(path).fill(white(0.1))
    shape(into).poly(path).stroke({ width: 6, color: '#6b3306', alignment: 0.5, join: 'round' })
    shape(into)
      .poly(path)
      .stroke({ width: 4.5, fill: down('#fff3bd', '#ffd065', '#e9a53a'), alignment: 0.5, join: 'round' })
  }
  return { width, height, pad: gatePad, draw }
}

/** The round place in the middle of a table, for the bowl, the dice and the countdown. */
export const dial = (radius: number): Drawing => ({
  width: 2 * radius,
  height: 2 * radius,
  pad: 20,
  draw: into => {
    const disc = (smaller: number) => shape(into).circle(radius, radius, radius - smaller)
    soft(into, 8)
      .circle(radius, radius + 9, radius - 2)
      .fill({ color: shade, alpha: 0.75 })
    disc(0).fill('#3a1a06')
    disc(1.5).fill(down(...goldRim))
    disc(8).fill('#0a0c33')
    disc(9.5).fill(around(0.5, 0.4, 0.62, [0, '#5a3fd0'], [0.5, '#2b2388'], [1, '#12103f']))
    star(
      shape(into),
      { x: radius, y: radius, outer: radius * 0.72, inner: radius * 0.33, points: 14 },
      { color: '#ffd979', alpha: 0.1 },
    )
    disc(18).stroke({ width: 11, color: '#05061f', alpha: 0.6 })
  },
})

/** The plate below the bowl. Four coins or three dice fit on it. */
export const dish = dishBelowBowl({
  width: 220,
  height: 90,
  pad: 12,
  rim: 41,
  shadow: [13, 106, 38],
  side: [7, 110, 41],
  top: [0, 110, 41],
  line: [0, 99, 35],
  hollow: [-2, 90, 30],
  colours: { shadow: 0.7, side: '#7482bf', hollow: ['#bcc9ee', '#f4f7ff'] },
})

/** One of the four coins under the bowl. Each is black or white. */
export const coin = (black: boolean): Drawing => ({
  width: 40,
  height: 40,
  pad: 4,
  draw: into => {
    soft(into, 2).circle(20, 23, 18).fill({ color: shade, alpha: 0.55 })
    shape(into)
      .circle(20, 21.5, 18.5)
      .fill(black ? '#04051a' : '#9a94bd')
    shape(into)
      .circle(20, 19.5, 18.5)
      .fill(black ? down('#565c9c', '#1c2050', '#0c0e33') : down('#ffffff', '#f1eefc', '#d5d0ec'))
    shape(into)
      .circle(20, 19.5, 17.5)
      .stroke({ width: 2, color: black ? '#9aa2ea' : '#ffffff', alpha: 0.75 })
    shape(into)
      .circle(20, 19.5, 11.5)
      .stroke({ width: 2, color: black ? '#8f97e0' : '#a9a4c4', alpha: 0.6 })
    shape(into)
      .ellipse(15, 11, 8, 4)
      .fill(white(black ? 0.28 : 0.9))
  },
})

/** The same coin on the plate, seen from the side. */
export const plateCoin = (black: boolean): Drawing => ({
  width: 56,
  height: 36,
  pad: 3,
  draw: into => {
    shape(into)
      .ellipse(28, 21, 27, 14.5)
      .fill(black ? '#04051a' : '#a9a4c4')
    shape(into)
      .ellipse(28, 15, 27, 14.5)
      .fill(black ? down('#6066a8', '#1c2050') : down('#ffffff', '#ebe7f6'))
    shape(into)
      .ellipse(28, 15, 18, 9)
      .stroke({ width: 2, color: black ? '#8f97e0' : '#a9a4c4', alpha: 0.6 })
  },
})

/** The colours of the sides in the list of past results. */
export const roadColours = {
  red: ['#ff8a70', '#c3203a'],
  azure: ['#9fd0ff', '#2a5be0'],
  jade: ['#8af5c8', '#0e936b'],
  gold: ['#ffe79c', '#dd8416'],
  violet: ['#d4b0ff', '#6a35c8'],
} as const
export const roadDot = (colour: keyof typeof roadColours): Drawing => ({
  width: 32,
  height: 32,
  draw: into => {
    shape(into)
      .circle(16, 16, 16)
      .fill(down(...roadColours[colour]))
    shape(into)
      .circle(16, 16, 15)
      .stroke({ width: 2, color: white(0.45) })
  },
})

/** An empty place in the list of past results. */
export const roadSocket: Drawing = {
  width: 32,
  height: 32,
  draw: into => void shape(into).circle(16, 16, 13).fill({ color: '#8f97ff', alpha: 0.1 }),
}

/** The gold ground of the player's own stake. It hangs at the lower edge of an area. */
export const stakeCapsule: Drawing = {
  width: 60,
  height: 32,
  pad: 8,
  borders: [16, 0],
  draw: into => {
    const capsule = (layer: Graphics, inset: number) =>
      layer.roundRect(inset, inset, 60 - 2 * inset, 32 - 2 * inset, 16 - inset)
    capsule(soft(group(into, 0, 4), 3), 0).fill({ color: shade, alpha: 0.6 })
    capsule(shape(into), 0).fill('#6b3306')
    capsule(shape(into), 1.5).fill(down('#fff5cf', '#ffcf5c', '#f5a023'))
  },
}

/** The ground for the points of a hand. */
export const scorePlate = (won: boolean): Drawing => ({
  width: 56,
  height: 56,
  pad: 8,
  draw: into => {
    soft(into, 4).circle(28, 33, 27).fill({ color: shade, alpha: 0.7 })
    shape(into)
      .circle(28, 28, 28)
      .fill(won ? '#6b3306' : '#0a0c33')
    shape(into)
      .circle(28, 28, 26)
      .fill(won ? down('#fff5cf', '#ffcf5c', '#f5a023') : down('#4d55c4', '#272c7c'))
    shape(into)
      .circle(28, 28, 25)
      .stroke({ width: 2, fill: down(white(0.7), white(0.1)) })
  },
})

/** A machine with four windows. Each shows a die. */
export const reelWindow: Drawing = {
  width: 58,
  height: 58,
  pad: 2,
  draw: into => {
    shape(into).roundRect(0, 0, 58, 58, 13).fill('#2a0410')
    shape(into)
      .roundRect(1.5, 1.5, 55, 55, 12)
      .fill(down('#12051c', '#3b0c2c', '#12051c'))
    shape(into)
      .roundRect(0.75, 0.75, 56.5, 56.5, 12.5)
      .stroke({ width: 2, fill: down('#b9701c', '#ffe08a') })
  },
}
