import type { FreeSpinPrize } from '../../src/events/luckywheel/prizes'
import { mix } from '../kit/colours'
import { down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { glow } from '../kit/light'
import { group, shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'
import { coin } from './coin'
import { fields, glass, pointer, rim } from './fortune'

const radius = 302
const spinRadius = 178

const colourOf: Readonly<Record<number, string>> = {
  5000: '#3f6ff0',
  10000: '#17a67c',
  20000: '#17a67c',
  50000: '#8a4ae8',
  100000: '#8a4ae8',
  200000: '#e0413f',
  500000: '#e0413f',
  1000000: '#ff8a2e',
  10000000: '#ffb52e',
}
const spinColours = ['#3a3f8a', '#178aa6', '#3452c8', '#c8395e', '#5b2bb5', '#c2591f', '#1c8a5e']

const short = (amount: number) => (amount >= 1_000_000 ? `${amount / 1_000_000}M` : `${amount / 1000}K`)

/** A drawing in a square. (0, 0) is its middle. */
const round = (size: number, pad: number, draw: Drawing['draw']): Drawing => ({
  width: 2 * size,
  height: 2 * size,
  pad,
  draw: into => draw(group(into, size, size)),
})

export const standingRim = round(338, 34, into => rim(into, radius, 36, 32))

/** The first prize is at the top. */
export const prizeRing = (prizes: readonly number[]) =>
  round(radius, 2, into => {
    const best = Math.max(...prizes)
    fields(
      into,
      radius,
      186,
      prizes.map(prize => {
        const colour = colourOf[prize]!
        const look =
          prize === best
            ? { fontSize: 50, fill: '#6b1d02', dropShadow: below(2, '#fff3bd', 0.9) }
            : { fontSize: 38, fill: '#fff8e8', dropShadow: below(3, mix(colour, '#05052a', 0.75), 1, 1) }
        return { colour, draw: g => void write(g, short(prize), { x: 0, y: 0 }, look) }
      }),
      0.81,
    )
  })

/** The edge around the small ring, which turns in the other direction. */
export const spinRim = round(190, 20, into => {
  soft(into, 8).circle(0, 8, 190).fill({ color: '#05052a', alpha: 0.7 })
  shape(into).circle(0, 0, 190).fill('#4a1d05')
  shape(into)
    .circle(0, 0, 188)
    .fill(down('#fff3bd', '#ffc94d', '#b0640f'))
})

export const spinRing = (prizes: readonly FreeSpinPrize[]) =>
  round(spinRadius, 2, into =>
    fields(
      into,
      spinRadius,
      62,
      prizes.map(({ icon, spins }, i) => {
        const colour = spinColours[i]!
        const shadow = below(2, mix(colour, '#05052a', 0.8))
        return {
          colour,
          draw: g => {
            raisedIcon(g, icon, 0, spins ? -10 : 0, 56)
            if (spins) write(g, `x${spins}`, { x: 0, y: 34 }, { fontSize: 26, fill: '#fff8e8', dropShadow: shadow })
          },
        }
      }),
      0.66,
    ),
  )

export const wheelShine = round(radius, 2, into => glass(into, radius))
export const wheelPointer: Drawing = { width: 84, height: 108, pad: 12, draw: into => pointer(into, 42, 102, 84) }
export const coinHub = round(62, 16, into => {
  soft(into, 6).circle(0, 6, 58).fill({ color: '#05052a', alpha: 0.7 })
  coin(into, 0, 0, 124)
})

/** Laid over the field at the top when its prize is won. */
export const fieldLight = (outer: number, inner: number, count: number): Drawing => {
  const half = Math.PI / count
  const [from, to] = [-Math.PI / 2 - half, -Math.PI / 2 + half]
  const width = 2 * outer * Math.sin(half)
  return {
    width,
    height: outer - inner,
    pad: 10,
    draw: into => {
      const middle = group(into, width / 2, outer)
      const field = () =>
        shape(middle)
          .arc(0, 0, outer - 3, from, to)
          .arc(0, 0, inner, to, from, true)
          .closePath()
      field().fill({ color: '#ffffff', alpha: 0.3 })
      field().stroke({ width: 6, color: '#fff3bd', join: 'round' })
      glow(middle, { x: 0, y: -(outer + inner) / 2, width, colour: '#ffe08a', alpha: 0.5 })
    },
  }
}
