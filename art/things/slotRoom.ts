import type { Container } from 'pixi.js'
import { fade, goldRim, shade } from '../kit/colours'
import { down } from '../kit/gradient'
import { shape } from '../kit/shape'
import type { Drawing } from '../sheet'

/** A frame for a part of a slot's background. It hides the edge of that picture. */
export const roomWindow: Drawing = {
  width: 252,
  height: 142,
  draw: (into: Container) => {
    const line = (inset: number) => shape(into).roundRect(inset, inset, 252 - 2 * inset, 142 - 2 * inset, 24 - inset)
    line(7).stroke({ width: 8, fill: down([0, fade(shade, 0.5)], [0.4, fade(shade, 0)]) })
    line(2.5).stroke({ width: 5, fill: down(...goldRim) })
    line(0.75).stroke({ width: 1.5, color: '#3a1a06' })
  },
}
