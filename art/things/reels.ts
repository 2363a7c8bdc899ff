import { BlurFilter, type Container } from 'pixi.js'
import { mix } from '../kit/colours'
import { down, type Stop } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { glow, rays } from '../kit/light'
import { clipped, group, shape, soft } from '../kit/shape'
import { write } from '../kit/text'
import type { Drawing } from '../sheet'
import { coin } from './coin'

const cell = { width: 172, height: 148 }
const gap = 6
const border = 17

/** The gold frame of the reels. The theme decides the colours behind them, from top to bottom. */
export function reelFrame(...well: readonly Stop[]): Drawing {
  const width = 5 * cell.width + 4 * gap + 2 * border
  const height = 3 * cell.height + 2 * gap + 2 * border
  const draw = (into: Container) => {
    const inner = (inset: number) =>
      shape(into).roundRect(inset, inset, width - 2 * inset, height - 2 * inset, 36 - inset * 0.9)
    soft(into, 14)
      .roundRect(6, 16, width - 12, height - 6, 36)
      .fill({ color: '#01081a', alpha: 0.85 })
    inner(0).fill('#4a1d05')
    inner(1.5).fill(down([0, '#fff3bd'], [0.08, '#ffd065'], [0.5, '#c77a1b'], [0.93, '#f0b04a'], [1, '#8f4c0e']))
    inner(8).fill(down('#c4393d', '#7c1230'))
    inner(13).fill('#ffd979')
    inner(15).fill('#03121f')
    const inside = clipped(into, border, border, width - 2 * border, height - 2 * border, 20)
    for (let reel = 0; reel < 5; reel++)
      shape(inside)
        .rect(border + reel * (cell.width + gap), border, cell.width, height - 2 * border)
        .fill(down(...well))
  }
  return { width, height, pad: 40, draw }
}

const plates = {
  red: ['#ff9a7a', '#e03a3a', '#7c1230'],
  jade: ['#8af5c8', '#17a67c', '#06443f'],
  violet: ['#d4b0ff', '#7f42e6', '#2d1478'],
  gold: ['#ffe48a', '#f09a20', '#8a3c08'],
} as const

/** The light behind a usual symbol, if the theme names no colour. */
const usualGlow = '#6fd8e8'

export interface SlotSymbol {
  /** The name of an icon, or the portal's coin. */
  icon: string
  /** Special symbols have a plate behind them, and a name. */
  plate?: keyof typeof plates
  name?: string
  /** The colour of the light behind a usual symbol. */
  glow?: string
}

function drawIcon(into: Container, name: string, x: number, y: number, size: number) {
  if (name === 'coin') coin(into, x, y, size)
  else raisedIcon(into, name, x, y, size)
}

function drawPlate(into: Container, plate: keyof typeof plates, width: number, height: number) {
  shape(into)
    .roundRect(3, 3, width - 6, height - 6, 20)
    .fill(down(...plates[plate]))
  const inside = clipped(into, 3, 3, width - 6, height - 6, 20)
  rays(inside, { x: width / 2, y: height / 2 - 8, width: Math.max(width, height) * 1.7, alpha: 0.35 })
  shape(into)
    .roundRect(4.5, 4.5, width - 9, height - 9, 19)
    .stroke({ width: 3, fill: down('#fff6d0', '#ffc95a', '#b0640f') })
}

function label(into: Container, text: string, colour: string, x: number, y: number, fontSize: number) {
  const ink = { width: fontSize / 6, color: mix(colour, '#050719', 0.75), join: 'round' } as const
  write(into, text, { x, y }, { fontSize, fill: down([0.3, '#fff'], [0.8, '#ffe9a0']), stroke: ink })
}

function drawSymbol(into: Container, { icon, plate, name, glow: light = usualGlow }: SlotSymbol) {
  const { width, height } = cell
  if (!plate) {
    soft(into, 18)
      .ellipse(width / 2, height / 2, 46, 42)
      .fill({ color: light, alpha: 0.22 })
    return drawIcon(into, icon, width / 2, height / 2, 122)
  }
  drawPlate(into, plate, width, height)
  drawIcon(into, icon, width / 2, height / 2 - 10, 104)
  label(into, name ?? '', plates[plate][1], width / 2, height - 26, 30)
}

const symbol = (what: SlotSymbol): Drawing => ({ ...cell, pad: 6, draw: into => drawSymbol(into, what) })

/** The symbol while the reel turns fast. */
const streak = (what: SlotSymbol): Drawing => ({
  ...cell,
  pad: 28,
  draw: into => {
    const rushing = group(into, 0, 0)
    drawSymbol(rushing, what)
    rushing.filters = [new BlurFilter({ strengthX: 0.5, strengthY: 15, quality: 5 })]
  },
})

/** A special symbol that covers its whole reel. */
export const tallSymbol = ({ icon, plate = 'red', name = '' }: SlotSymbol): Drawing => {
  const [width, height] = [cell.width, 3 * cell.height + 2 * gap]
  return {
    width,
    height,
    pad: 20,
    draw: into => {
      soft(into, 8)
        .roundRect(2, 2, width - 4, height - 4, 24)
        .fill({ color: '#ffb83a', alpha: 0.8 })
      drawPlate(into, plate, width, height)
      const middle = height / 2 - 16
      glow(into, { x: width / 2, y: middle, width: 260, height: 320, colour: '#ffe0a0', alpha: 0.5 })
      drawIcon(into, icon, width / 2, middle, 156)
      label(into, name, plates[plate][1], width / 2, height - 92, 50)
    },
  }
}

/** All symbols of a theme. Each is drawn twice: at rest, and while the reel turns. The numbers begin with 1. */
export const symbolsOf = (sheet: string, symbols: readonly SlotSymbol[]) =>
  Object.fromEntries(
    symbols.flatMap((each, at) => [
      [`${sheet}-${at + 1}`, symbol(each)],
      [`${sheet}-${at + 1}-streak`, streak(each)],
    ]),
  )
