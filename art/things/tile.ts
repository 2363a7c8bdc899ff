import type { Container } from 'pixi.js'
import { fade, mix, shade, white } from '../kit/colours'
import { down } from '../kit/gradient'
import { glow, rays } from '../kit/light'
import { clipped, group, shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'

export const tileSize = { width: 178, height: 231 }
const { width, height } = tileSize
const radius = 28

export interface Tile {
  name: string
  /** From top to bottom. */
  colours: readonly [string, string, string]
  /** Draws around (0, 0). The size is about 140 x 140. */
  picture: (into: Container) => void
}

/** Longer names are written in two lines. */
const oneLine = 13

interface Size {
  width: number
  height: number
}

/** The share of the ground that gets darker towards its foot. */
const shaded = 0.372
/** Height over which the shine at the upper edge of a large tile fades. */
const softShine = 30

/**
 * The coloured ground of a tile, with rays and light where the picture stands. More of it is seen on a large tile: there
 * the shine fades, and no ray ends in a level line.
 */
function board(
  into: Container,
  { width, height }: Size,
  { x, y }: { x: number; y: number },
  [top, middle, foot]: Tile['colours'],
  isLarge = false,
) {
  soft(into, 8)
    .roundRect(4, 12, width - 8, height - 8, radius)
    .fill({ color: shade, alpha: 0.65 })
  shape(into)
    .roundRect(0, 0, width, height, radius)
    .fill(down([0, top], [0.42, middle], [1, foot]))

  const inside = clipped(into, 0, 0, width, height, radius)
  const light = rays(inside, { x, y, width: width * 2.1, colour: mix(top, '#ffffff', 0.4), alpha: 0.34 })
  if (isLarge) light.rotation = 0.11
  glow(inside, { x, y, width: height * 0.963, colour: mix(top, '#ffffff', 0.55), alpha: 0.62 })
  shape(inside)
    .ellipse(width / 2, -height * 0.12, width * 0.85, height * 0.34)
    .fill(
      isLarge ? down(white(0), [1 - softShine / (height * 0.68), white(0.2)], white(0)) : down(white(0), white(0.22)),
    )
  shape(inside)
    .rect(0, height * (1 - shaded), width, height * shaded)
    .fill(down(fade(foot, 0), fade(foot, 0.85), mix(foot, '#050719', 0.35)))
  shape(into)
    .roundRect(1.5, 1.5, width - 3, height - 3, radius - 1.5)
    .stroke({
      width: 3,
      fill: down([0, white(0.95)], [0.25, fade(top, 0.9)], [0.75, fade(top, 0.45)], [1, fade(top, 0.8)]),
    })
}

const nameStyle = (foot: string) => ({
  fill: down([0.3, '#ffffff'], [0.8, '#ffeeb9']),
  dropShadow: below(3, mix(foot, '#000010', 0.5), 0.95, 1),
})

export function tile({ name, colours, picture }: Tile): Drawing {
  const draw = (into: Container) => {
    const [x, y] = [width / 2, height * 0.43]
    board(into, tileSize, { x, y }, colours)
    picture(group(into, x, y - 4))
    const lines = name.length > oneLine ? name.replace(' ', '\n') : name
    const two = lines !== name
    write(
      into,
      lines,
      { x, y: height - (two ? 36 : 32), maxWidth: width - 14 },
      { ...nameStyle(colours[2]), fontSize: two ? 23 : 27, lineHeight: 25 },
    )
  }
  return { width, height, pad: 20, draw }
}

/**
 * The ground of a large tile, for groups with few games. The client stretches it, and adds the picture and the name. The
 * light is where the picture stands.
 */
export const ground = (size: Size, light: { x: number; y: number }, { colours }: Tile): Drawing => ({
  ...size,
  pad: 20,
  borders: 34,
  draw: into => board(into, size, light, colours, true),
})

/** Only the picture of the game, for large tiles. */
export const gamePicture = ({ picture }: Tile): Drawing => ({
  width: 240,
  height: 220,
  pad: 10,
  draw: into => picture(group(into, 120, 110, { scale: 1.4 })),
})

const iconSize = 44

/** Only the picture of the game, for lists. */
export function gameIcon({ colours: [top, middle], picture }: Tile): Drawing {
  const draw = (into: Container) => {
    const half = iconSize / 2
    shape(into)
      .roundRect(0, 0, iconSize, iconSize, 12)
      .fill(down([0, top], [1, middle]))
    const inside = clipped(into, 0, 0, iconSize, iconSize, 12)
    glow(inside, { x: half, y: half, width: iconSize * 1.2, colour: mix(top, '#ffffff', 0.55), alpha: 0.6 })
    picture(group(inside, half, half, { scale: 0.31 }))
    shape(into)
      .roundRect(0.75, 0.75, iconSize - 1.5, iconSize - 1.5, 11.25)
      .stroke({ width: 1.5, fill: down(white(0.8), fade(top, 0.5)) })
  }
  return { width: iconSize, height: iconSize, pad: 2, draw }
}
