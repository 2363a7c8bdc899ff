import { BlurFilter, type Container } from 'pixi.js'
import { down } from '../kit/gradient'
import { icon } from '../kit/icon'
import { clipped, group, shape, soft, star } from '../kit/shape'
import { write } from '../kit/text'
import type { Drawing } from '../sheet'
import { drawSuit, type Suit } from './suits'

export const cardSize = { width: 112, height: 156 }
const { width, height } = cardSize

export const ranks = ['2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K', 'A'] as const
export type Rank = (typeof ranks)[number]

/** King, queen and jack have a sign in the middle. */
const courtSigns: Partial<Record<Rank, string>> = { K: 'crown', Q: 'lotus', J: 'crossed-swords' }

export function cardFace(into: Container, rank: Rank, suit: Suit) {
  const red = suit === 'hearts' || suit === 'diamonds'
  const ink = red ? '#e3203c' : '#1a1d4d'
  shape(into)
    .roundRect(0, 0, width, height, 12)
    .fill(down([0, '#ffffff'], [0.6, '#fdf7ea'], [1, '#ecdfc9']))
  const ten = rank === '10'
  write(into, rank, { x: ten ? 30 : 27, y: 30 }, { fontSize: ten ? 44 : 48, fill: ink, letterSpacing: ten ? -4 : 0 })
  drawSuit(into, suit, 27, 66, 26, ink)
  const sign = courtSigns[rank]
  if (sign) {
    shape(into)
      .roundRect(53, 42, 51, 104, 10)
      .fill(red ? down('#ff6a55', '#a71f35') : down('#5560d8', '#232a86'))
    shape(into).roundRect(56, 45, 45, 98, 8).stroke({ width: 1.5, color: '#ffd979', alpha: 0.9 })
    icon(into, sign, 78.5, 76, 42)
    drawSuit(into, suit, 78.5, 118, 32, '#fff1c9')
  } else drawSuit(into, suit, 70, 104, rank === 'A' ? 74 : 62, ink)
  shape(into)
    .roundRect(0.75, 0.75, width - 1.5, height - 1.5, 11.5)
    .stroke({ width: 1.5, color: '#b9a98a', alpha: 0.8 })
}

export function cardBack(into: Container) {
  const [middleX, middleY] = [width / 2, height / 2]
  shape(into).roundRect(0, 0, width, height, 12).fill(down('#fff6e2', '#e7d6b6'))
  shape(into)
    .roundRect(6, 6, width - 12, height - 12, 8)
    .fill(down('#d93a3e', '#8d1630'))
  const lattice = shape(clipped(into, 6, 6, width - 12, height - 12, 8))
  for (let x = -8 * 16; x < 14 * 16; x += 16)
    lattice
      .moveTo(x, 0)
      .lineTo(x + height, height)
      .moveTo(x + height, 0)
      .lineTo(x, height)
  lattice.stroke({ width: 1.3, color: '#ffcf70', alpha: 0.35 })
  star(shape(into), { x: middleX, y: middleY, outer: 30, inner: 12, points: 12 }, down('#ffe79c', '#f0a12d'))
  shape(into).circle(middleX, middleY, 34).stroke({ width: 2.5, color: '#ffd87a' })
  shape(into).circle(middleX, middleY, 8).fill('#a71f35')
  shape(into)
    .roundRect(6, 6, width - 12, height - 12, 8)
    .stroke({ width: 1.5, color: '#ffd98a', alpha: 0.8 })
}

/** A card with its shadow. The point is its middle. */
export function card(into: Container, rank: Rank, suit: Suit, x: number, y: number, tall: number, turn = 0) {
  const lying = group(into, x, y, { turn })
  const scale = tall / height
  soft(lying, 12 * scale)
    .roundRect(-40 * scale, -57 * scale, 80 * scale, 124 * scale, 24 * scale)
    .fill({ color: '#000', alpha: 0.42 })
  cardFace(group(lying, (-width / 2) * scale, (-height / 2) * scale, { scale }), rank, suit)
}

/** A frame that is laid over a chosen card. */
export const cardFrame: Drawing = {
  ...cardSize,
  pad: 12,
  draw: into => {
    const outline = (size: number, color: string, alpha = 1) =>
      shape(into)
        .roundRect(-size / 2, -size / 2, width + size, height + size, 12 + size / 2)
        .stroke({ width: size, color, alpha })
    const halo = outline(8, '#ffb03a', 0.6)
    halo.filters = [new BlurFilter({ strength: 5, quality: 6 })]
    outline(5, '#ffc94d')
  },
}
