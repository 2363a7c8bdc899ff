import type { Container } from 'pixi.js'
import { mix } from '../kit/colours'
import { down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { glow, rays } from '../kit/light'
import { clipped, shape, soft } from '../kit/shape'
import { write } from '../kit/text'
import type { Drawing } from '../sheet'
import { drawSuit, type Suit } from './suits'

/** The coloured ground in the window of a mini game. It has the colours of the game's tile. */
export const stage = ([top, middle, foot]: readonly [string, string, string]): Drawing => {
  const [width, height, radius] = [628, 200, 22]
  const light = { x: width / 2, y: height / 2 }
  return {
    width,
    height,
    pad: 3,
    borders: 30,
    draw: into => {
      shape(into)
        .roundRect(-2, -2, width + 4, height + 4, radius + 2)
        .fill('#0a0c33')
      shape(into)
        .roundRect(0, 0, width, height, radius)
        .fill(down([0, top], [0.4, middle], [1, foot]))
      const inside = clipped(into, 0, 0, width, height, radius)
      rays(inside, { ...light, width: width * 1.7, alpha: 0.16 })
      glow(inside, {
        ...light,
        width: width * 1.1,
        height: height * 1.3,
        colour: mix(top, '#ffffff', 0.4),
        alpha: 0.35,
      })
      shape(into)
        .roundRect(1, 1, width - 2, height - 2, radius - 1)
        .stroke({ width: 2, fill: down('rgba(255,255,255,.6)', 'rgba(255,255,255,.12)') })
    },
  }
}

/** The ground of a win, at the lower edge. */
export const winCapsule: Drawing = {
  width: 120,
  height: 50,
  pad: 12,
  borders: [28, 0],
  draw: into => {
    soft(into, 5).roundRect(0, 5, 120, 50, 25).fill({ color: '#02031a', alpha: 0.6 })
    shape(into)
      .roundRect(-2, -2, 124, 54, 27)
      .fill('#6b3306')
      .roundRect(0, 0, 120, 50, 25)
      .fill(down('#fff0a8', '#ffc53f', '#f79a1c'))
  },
}

/** A past card. It is small, so the rank stands beside the suit. */
export const pastCard = (suit: Suit): Drawing => ({
  width: 62,
  height: 56,
  draw: into => {
    shape(into).roundRect(0, 0, 62, 56, 11).fill(down('#ffffff', '#ecdfc9'))
    drawSuit(into, suit, 45, 28, 22, suit === 'hearts' || suit === 'diamonds' ? '#e3203c' : '#1a1d4d')
  },
})

/** Lies over the newest past card. */
export const pastFrame: Drawing = {
  width: 62,
  height: 56,
  pad: 8,
  draw: into => {
    soft(into, 3).roundRect(-2, -2, 66, 60, 13).stroke({ width: 5, color: '#ffb03a', alpha: 0.6 })
    shape(into).roundRect(-1, -1, 64, 58, 12).stroke({ width: 4, color: '#ffc94d' })
  },
}

/** Shows how many aces have come. */
export const aceMark = (isLit: boolean): Drawing => ({
  width: 34,
  height: 34,
  draw: into => {
    shape(into)
      .circle(17, 17, 17)
      .fill(isLit ? down('#fff0a8', '#f79a1c') : { color: '#042a30', alpha: 0.65 })
      .circle(17, 17, 16)
      .stroke({ width: 2, color: isLit ? '#fff6cf' : '#7fd8c8', alpha: isLit ? 1 : 0.5 })
    write(into, 'A', { x: 17, y: 18 }, { fontSize: 22, fill: isLit ? '#5b2500' : '#7fd8c8' })
  },
})

/** A symbol of a small reel. */
export const symbol = (draw: string | ((into: Container) => void)): Drawing => ({
  width: 88,
  height: 84,
  pad: 4,
  draw: typeof draw === 'string' ? into => raisedIcon(into, draw, 44, 41, 78) : draw,
})

/** The sign of the race for bombs. The bomb and its ground are dark. */
export const bombMark = symbol(into => {
  shape(into)
    .circle(44, 42, 40)
    .fill('#6b3306')
    .circle(44, 42, 37)
    .fill(down('#fff0a8', '#ffc53f', '#f79a1c'))
  raisedIcon(into, 'bomb', 44, 40, 60)
})
