import type { Container } from 'pixi.js'
import { fade, mix, shade, white } from '../kit/colours'
import { down } from '../kit/gradient'
import { glow, rays } from '../kit/light'
import { clipped, group, shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'
import { lotteryBall } from './toys'

type Colours = readonly [top: string, middle: string, foot: string]

interface Way {
  name: string
  colours: Colours
  balls: readonly string[]
}

const jade: Colours = ['#8ff0e0', '#1a9aa0', '#0a3f5c']
const azure: Colours = ['#9fc4ff', '#3a62e0', '#16227c']
const violet: Colours = ['#d4b0ff', '#7f42e6', '#2d1478']
const red: Colours = ['#ffab8a', '#e0413f', '#6d0d2c']

/** The seven kinds of bets, with the server's numbers. */
export const waysToBet: Readonly<Record<number, Way>> = {
  1: { name: 'Đề', colours: red, balls: ['86'] },
  2: { name: 'Đề đầu', colours: azure, balls: ['8'] },
  3: { name: 'Đề cuối', colours: azure, balls: ['6'] },
  4: { name: 'Lô', colours: jade, balls: ['39', '68'] },
  5: { name: 'Xiên 2', colours: violet, balls: ['07', '23'] },
  6: { name: 'Xiên 3', colours: violet, balls: ['07', '23', '39'] },
  7: { name: 'Xiên 4', colours: violet, balls: ['07', '23', '39', '68'] },
}

export const ballColours = ['#ef4b3c', '#ffb02e', '#22b58a', '#4a7cff', '#9a5cf5']
const gateBalls = ['#ef4b3c', '#ffb02e', '#4a7cff', '#22b58a']

/** The places of the balls on an area. The unit is the size of a ball. */
const spots: Readonly<Record<number, readonly (readonly [number, number])[]>> = {
  1: [[0, 0]],
  2: [
    [-0.4, -0.22],
    [0.4, 0.22],
  ],
  3: [
    [-0.46, -0.42],
    [0.46, -0.42],
    [0, 0.4],
  ],
  4: [
    [-0.46, -0.46],
    [0.46, -0.46],
    [-0.46, 0.46],
    [0.46, 0.46],
  ],
}

function gateGround(into: Container, w: number, h: number, [top, middle, foot]: Colours) {
  soft(into, 8)
    .roundRect(4, 12, w - 8, h - 8, 26)
    .fill({ color: shade, alpha: 0.65 })
  shape(into)
    .roundRect(0, 0, w, h, 26)
    .fill(down([0, top], [0.42, middle], [1, foot]))
  const inside = clipped(into, 0, 0, w, h, 26)
  rays(inside, { x: w / 2, y: h * 0.37, width: Math.max(w, h) * 1.9, colour: mix(top, '#ffffff', 0.4), alpha: 0.3 })
  glow(inside, {
    x: w / 2,
    y: h * 0.38,
    width: w * 1.2,
    height: h * 1.2,
    colour: mix(top, '#ffffff', 0.5),
    alpha: 0.45,
  })
  shape(inside)
    .rect(0, h - 96, w, 96)
    .fill(down(fade(foot, 0), fade(foot, 0.9), mix(foot, '#050719', 0.4)))
  shape(into)
    .roundRect(1.5, 1.5, w - 3, h - 3, 24.5)
    .stroke({ width: 3, fill: down([0, white(0.95)], [0.25, fade(top, 0.9)], [1, fade(top, 0.6)]) })
}

/** The area of a kind of bet. The client writes at its lower edge how much it pays. */
export const lotteryGate = (way: number, width: number, height: number): Drawing => ({
  width,
  height,
  pad: 18,
  draw: into => {
    const { name, colours, balls } = waysToBet[way]!
    gateGround(into, width, height, colours)
    const size = width > 200 ? 112 : balls.length > 2 ? 54 : balls.length > 1 ? 62 : 78
    const centre = (height - 78) / 2 + 4
    balls.forEach((number, i) => {
      const [across, up] = spots[balls.length]![i]!
      ballWithShadow(into, number, width / 2 + across * size, centre + up * size, size, gateBalls[i]!)
    })
    const foot = colours[2]
    write(
      into,
      name,
      { x: width / 2, y: height - 62, maxWidth: width - 16 },
      {
        fontSize: 32,
        fill: down([0.3, '#ffffff'], [0.8, '#ffeeb9']),
        dropShadow: below(3, mix(foot, '#000010', 0.5), 0.95, 1),
      },
    )
    shape(into)
      .roundRect(width / 2 - 56, height - 40, 112, 30, 15)
      .fill({ color: '#050719', alpha: 0.5 })
  },
})

function ballWithShadow(into: Container, number: string, x: number, y: number, size: number, colour: string) {
  soft(into, 4)
    .circle(x, y + size * 0.1, size * 0.42)
    .fill({ color: shade, alpha: 0.5 })
  lotteryBall(into, number, x, y, size, colour)
}

/** A ball without a number. The client writes it. */
export const emptyBall = (colour: string): Drawing => ({
  width: 66,
  height: 66,
  pad: 12,
  draw: into => ballWithShadow(into, '', 33, 33, 66, colour),
})

/** A cell of the grid with the numbers. */
export const numberCell = (chosen: boolean): Drawing => ({
  width: 54,
  height: 73,
  pad: chosen ? 22 : 1,
  borders: 18,
  draw: into => {
    if (!chosen) {
      shape(into).roundRect(0, 0, 54, 73, 15).fill(down('#363da2', '#23287a'))
      shape(into)
        .roundRect(1, 1, 52, 71, 14)
        .stroke({ width: 1.5, fill: down('rgba(190,200,255,.45)', 'rgba(120,130,230,.1)') })
      return
    }
    soft(into, 9).roundRect(-3, -3, 60, 79, 18).fill({ color: '#ffb02e', alpha: 0.45 })
    shape(into).roundRect(0, 0, 54, 73, 15).fill('#a8540b')
    shape(into)
      .roundRect(0, -1, 54, 67, 15)
      .fill(down('#fff0a8', '#ffc53f', '#f79a1c'))
  },
})

/**
 * The number of lines of each prize on the sheet with the results: first the special prize, then the first to the
 * seventh. Prizes with six numbers need two lines.
 */
const prizeLines = [1, 1, 1, 2, 1, 2, 1, 1]

/** The sheet with the results of a draw, without its numbers. */
export const drawSheet: Drawing = {
  width: 670,
  height: 574,
  pad: 24,
  draw: into => {
    const [w, h] = [670, 574]
    soft(into, 10)
      .roundRect(6, 14, w - 12, h - 8, 24)
      .fill({ color: shade, alpha: 0.7 })
    shape(into)
      .roundRect(0, 0, w, h, 24)
      .fill(down('#fffdf4', '#f6ecd6', '#eadbbd'))
    const top = clipped(into, 0, 0, w, h, 24)
    shape(top).rect(0, 0, w, 64).fill(down('#e8493f', '#b3202f'))
    shape(top).rect(0, 62, w, 3).fill('#ffc94d')
    let at = 72
    prizeLines.forEach((lines, prize) => {
      const special = prize === 0
      const high = special ? 74 : lines * 41 + 7
      if (prize % 2 === 0)
        shape(top)
          .rect(2, at, w - 4, high)
          .fill({ color: '#d9b56a', alpha: 0.16 })
      shape(into)
        .roundRect(14, at + high / 2 - 19, 54, 38, 12)
        .fill(special ? down('#ff7a55', '#c4202f') : down('#3d46b4', '#262c82'))
      write(into, special ? 'ĐB' : String(prize), { x: 41, y: at + high / 2 + 1 }, { fontSize: 25, fill: '#fff8e8' })
      at += high
    })
  },
}

/** The round ground of an arrow at the top of the sheet. */
export const sheetArrow = (left: boolean): Drawing => ({
  width: 48,
  height: 48,
  draw: into => {
    shape(into).circle(24, 24, 24).fill({ color: '#5a0d24', alpha: 0.6 })
    const inside = group(into, 24, 24, { scale: left ? 1 : -1 })
    shape(inside)
      .moveTo(5, -10)
      .lineTo(-5, 0)
      .lineTo(5, 10)
      .stroke({ width: 6, color: '#ffffff', cap: 'round', join: 'round' })
  },
})

/** The ground of the countdown. */
export const clockWell: Drawing = {
  width: 652,
  height: 76,
  draw: into => {
    shape(into).roundRect(0, 0, 652, 76, 24).fill({ color: '#070922', alpha: 0.66 })
    shape(into)
      .roundRect(1, 1, 650, 74, 23)
      .stroke({ width: 2, fill: down('rgba(3,4,24,.8)', 'rgba(170,180,255,.42)') })
  },
}
