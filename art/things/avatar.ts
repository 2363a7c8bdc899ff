import { down, type Stop } from '../kit/gradient'
import { icon } from '../kit/icon'
import { shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

/** The ring behind an avatar. The face covers 85 % of its width. */
export const ring = (...rim: Stop[]): Drawing => ({
  width: 112,
  height: 112,
  pad: 10,
  draw: into => {
    soft(into, 4).circle(56, 61, 52.5).fill({ color: '#02031a', alpha: 0.6 })
    shape(into).circle(56, 56, 55).fill('#3a1a06')
    shape(into)
      .circle(56, 56, 54)
      .fill(down(...rim))
    shape(into).circle(56, 56, 48).fill('#10123f')
  },
})

export const goldRing = ring('#fff0b0', '#ffc54a', '#b0640f')

/** A face on a round ground. */
export const avatar = (name: string, top: string, foot: string): Drawing => ({
  width: 80,
  height: 80,
  draw: into => {
    shape(into).circle(40, 40, 40).fill(down(top, foot))
    icon(into, name, 40, 41, 62)
  },
})
