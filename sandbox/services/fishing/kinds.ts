import { fishKinds } from '#games/fishing/water/kinds'
import { anyByWeight } from '../../chance'

export interface Kind {
  name: string
  /** How many bets it pays. Its health is a hundred times as high. */
  factor: number
  /** Units per second. */
  speed: number
  /** How often it comes, compared with the others. */
  share: number
  /** How many of its kind come together. */
  shoal: number
  /** The length and the height of its body. */
  H: number
  w: number
}

type Row = readonly [factor: number, speed: number, share: number, shoal: number]

const rows: readonly Row[] = [
  [2, 70, 8, 2],
  [2.5, 95, 12, 5],
  [3, 55, 7, 2],
  [12, 75, 5, 1],
  [8, 50, 6, 1],
  [5, 60, 8, 1],
  [3, 85, 10, 3],
  [40, 70, 3, 1],
  [10, 55, 4, 1],
  [10, 55, 4, 1],
  [50, 90, 2, 1],
  [4, 120, 9, 4],
  [80, 65, 1, 1],
  [15, 50, 4, 1],
  [30, 80, 3, 1],
  [120, 95, 1, 1],
  [60, 50, 2, 1],
  [18, 70, 4, 1],
  [25, 60, 3, 1],
  [6, 55, 6, 2],
  [9, 55, 5, 1],
  [35, 110, 3, 1],
  [20, 75, 4, 1],
  [100, 45, 1, 1],
  [300, 55, 0.6, 1],
]

/** In the order of their numbers. */
export const kinds: readonly Kind[] = rows.map(([factor, speed, share, shoal], t) => {
  const { name, length, breadth } = fishKinds[t]!
  return { name, factor, speed, share, shoal, H: length, w: breadth }
})

export const anyKind = () => anyByWeight(kinds.map(({ share }) => share))

/** The settings that every player gets when he signs in. */
export const config = {
  TypeToValue: { Bullet1: 1, Bullet2: 2, Bullet3: 5, Bullet4: 10 },
  TableBulletValueRate: { 1: 100, 2: 1000, 3: 10_000 },
  FIRE_RATE: 4,
  FastFireRate: 2,
  FastFireDuration: 12,
  FastFireCoolDownS: 25,
  SnipeDurationS: 15,
  SnipeCoolDownS: 20,
  BulletSpeed: 1150,
  BulletRadius: 14,
  FishPhysicalData: Object.fromEntries(kinds.map(({ name, factor }) => [name, { Health: factor * 100 }])),
}
