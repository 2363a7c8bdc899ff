import type { Container } from 'pixi.js'
import { down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'
import { roundButton } from './buttons'
import { fish } from './fish'
import { fields } from './fortune'

/** The radius of the wheel without its edge. */
export const wheelRadius = 222

/** The part of the wheel that turns. The client writes the numbers. */
export const wheelFace = (colours: readonly string[]): Drawing => ({
  width: 2 * wheelRadius,
  height: 2 * wheelRadius,
  pad: 2,
  draw: into =>
    fields(
      group(into, wheelRadius, wheelRadius),
      wheelRadius,
      84,
      colours.map(colour => ({ colour })),
    ),
})

const hubSize = 168

/** The gold button in the middle of the wheel. */
export const hub = (kind: 'gold' | 'off', pressed = false): Drawing => ({
  width: hubSize,
  height: hubSize,
  pad: 20,
  draw: into => {
    const middle = hubSize / 2
    soft(into, 8)
      .circle(middle, middle + 8, 84)
      .fill({ color: '#05052a', alpha: 0.7 })
    shape(into)
      .circle(middle, middle, 84)
      .fill('#4a1d05')
      .circle(middle, middle, 82)
      .fill(down('#fff6cf', '#ffc94d', '#b0640f'))
    const button = group(into, middle, middle + 2, { scale: pressed ? 0.96 : 1 })
    const face = roundButton(kind, 150)
    face.draw(group(button, -75, -75))
  },
})

/** An animal of the hunt in moonlight. It stands straight and has no shadow. */
export const creature = (name: string, size: number, look: Parameters<typeof fish>[5] = {}): Drawing => ({
  width: size,
  height: size,
  pad: 4,
  draw: into => void fish(into, name, size / 2, size / 2, size, { swing: 0, shadow: false, ...look }),
})

/** The shadow below an animal on the grass. */
export const footShadow: Drawing = {
  width: 160,
  height: 30,
  pad: 14,
  draw: into => void soft(into, 7).ellipse(80, 15, 74, 11).fill({ color: '#050a20', alpha: 0.6 }),
}

const places: readonly (readonly [x: number, y: number, turn: number])[] = [
  [0, 0, 0],
  [-24, 8, -0.4],
  [24, 8, 0.4],
  [-40, 22, -0.8],
  [40, 22, 0.8],
  [0, 24, 0.1],
]

/** A bunch with this number of carrots. */
export const carrots = (count: number): Drawing => ({
  width: 140,
  height: 110,
  pad: 6,
  draw: (into: Container) => {
    const bunch = places.slice(0, count)
    const size = count > 3 ? 68 : 82
    for (const [x, y, turn] of bunch.reverse()) raisedIcon(into, 'carrot', 70 + x * 0.85, 46 + y, size, { turn })
  },
})
