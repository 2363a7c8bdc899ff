import { white } from '../kit/colours'
import { down } from '../kit/gradient'
import { glow, rays } from '../kit/light'
import { shape } from '../kit/shape'
import type { Drawing } from '../sheet'

/** White light. The client colours it and adds it to what lies below, at any size. */
export const glowLight: Drawing = {
  width: 128,
  height: 128,
  pad: 0,
  light: true,
  draw: into => void glow(into, { x: 64, y: 64, width: 128 }),
}

export const rayLight: Drawing = {
  width: 128,
  height: 128,
  pad: 0,
  light: true,
  draw: into => void rays(into, { x: 64, y: 64, width: 128 }),
}

/** Transparent at the top and white at the bottom. */
export const fadeLight: Drawing = {
  width: 4,
  height: 64,
  pad: 0,
  draw: into =>
    void shape(into)
      .rect(0, 0, 4, 64)
      .fill(down(white(0), white(1))),
}

export const whiteSquare: Drawing = {
  width: 4,
  height: 4,
  pad: 0,
  draw: into => void shape(into).rect(0, 0, 4, 4).fill('#fff'),
}
