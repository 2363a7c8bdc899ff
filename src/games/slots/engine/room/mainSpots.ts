import type { Spot, Spots } from '#core/kit/play/Arrange'

type Part =
  | 'title'
  | 'jackpot'
  | 'balance'
  | 'tools'
  | 'slots'
  | 'normalWin'
  | 'bar'
  | 'aside'
  | 'x2'
  | 'modes'
  | 'spin'
  | 'collection'
type Placed = Readonly<Record<Exclude<Part, 'title' | 'balance' | 'x2'>, Required<Spot>>>

/** The button that doubles a win stands below the figure. */
const below = ([x, y, scale = 1]: Spot): Spot => [x, y - 102 * scale, scale]

/** The places in a high window with the shape of a tablet. */
const short: Placed = {
  jackpot: [0, 700, 1.6],
  tools: [-590, -625, 1.05],
  slots: [0, 215, 1.46],
  normalWin: [0, -140, 1.46],
  bar: [0, -270, 1.46],
  aside: [480, -520, 1.2],
  modes: [0, -440, 1.4],
  spin: [0, -700, 1.4],
  collection: [0, 627, 1.15],
}
/** The places on a long phone that is held upright. There is room for larger controls. */
const long: Placed = {
  jackpot: [0, 890, 1.8],
  tools: [-550, -740, 1.9],
  slots: [0, 380, 1.46],
  normalWin: [0, 25, 1.46],
  bar: [0, -105, 1.46],
  aside: [480, -440, 1.4],
  modes: [0, -310, 1.8],
  spin: [0, -680, 1.9],
  collection: [0, 799, 1.3],
}
/** The heights of these two windows. Between them, all places are calculated. */
const heights = [2000, 3000] as const

/** 0 for a window with the shape of a tablet, 1 for that of a long phone. */
const lengthOf = (height: number) => Math.min(Math.max((height - heights[0]) / (heights[1] - heights[0]), 0), 1)

/** The parts in the upper corners of a high window. On a long phone they are larger. */
export function uprightCorners(height: number) {
  const scale = 1.35 + 0.45 * lengthOf(height)
  const y = height / 2 - 20 - 52 * scale
  return {
    title: [-680, height / 2 - 20, scale],
    back: [-680 + 58 * scale, y, scale],
    balance: [684 - 165 * scale, y, scale],
  } satisfies Record<string, Spot>
}

/** The parts in the upper corners of a wide window. */
export const lyingCorners = (width: number) =>
  ({
    title: [-width / 2, 393],
    back: [58 - width / 2, 341],
    balance: [width / 2 - 189, 343],
  }) satisfies Record<string, Spot>

/**
 * In a wide window the reels stand between the controls, which keep to the edges, and on a phone the right ones are a
 * little larger. In a high window the reels fill the whole width, and most controls are below them.
 */
export const mainSpots: Spots<Part> = {
  lying: width => {
    const { title, balance } = lyingCorners(width)
    const share = Math.min((width - 1398) / 300, 1)
    const [right, scale] = [width / 2 - 24, 1 + 0.1 * share]
    const x = right - 152 * scale
    const aside = [x, 165 - 20 * share, scale] as const
    return {
      title,
      balance,
      jackpot: [-91 - 36 * share, 339],
      tools: [56 - width / 2, 33],
      slots: [-127, 35],
      normalWin: [-127, -210],
      bar: [-127, -315],
      aside,
      x2: below(aside),
      modes: [x, -20 - 31 * share, scale],
      spin: [x, -213 - 22 * share, scale],
      collection: [-127, -236],
    }
  },
  upright: height => {
    const share = lengthOf(height)
    const { title, balance } = uprightCorners(height)
    const spot = (part: keyof Placed) => {
      const [x, y, scale] = short[part].map((from, i) => from + (long[part][i]! - from) * share)
      return [x!, y!, scale!] as const
    }
    return {
      title,
      balance,
      jackpot: spot('jackpot'),
      tools: spot('tools'),
      slots: spot('slots'),
      normalWin: spot('normalWin'),
      bar: spot('bar'),
      aside: spot('aside'),
      x2: below(spot('aside')),
      modes: spot('modes'),
      spin: spot('spin'),
      collection: spot('collection'),
    }
  },
}

/** True on long phones that are held sideways: there the collected pieces have space beside the reels. */
export const isBesideReels = ({ width, height }: { width: number; height: number }) => width >= 1620 && height < width

/** For games with collected pieces. In most windows their strip is below the reels. */
export const collectingSpots: Spots<Part> = {
  ...mainSpots,
  lying: width => {
    const spots = mainSpots.lying(width)
    if (!isBesideReels({ width, height: 0 })) return { ...spots, normalWin: [-127, -168] }
    return { ...spots, collection: [width / 2 - 184, 186], aside: [width / 2 - 424, 165, 0.85] }
  },
  // The strip lies between the jackpot and the count of free spins.
  upright: height => {
    const spots = mainSpots.upright(height)
    const [x, y, scale] = spots.jackpot
    return { ...spots, jackpot: [x, y + 19, scale] }
  },
}
