import type { Container } from 'pixi.js'
import { shade, white } from '../kit/colours'
import { down, type Stop } from '../kit/gradient'
import { shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

/** A capsule can be stretched in width but keeps its height. */
const capsule = (height: number, draw: (into: Container, width: number) => void, pad = 1): Drawing => {
  const width = height + 8
  return { width, height, pad, borders: [Math.ceil(height / 2) + 2, 2], draw: into => draw(into, width) }
}

/** The dark ground of tabs, balances and tickers. */
export const pill = (height: number) =>
  capsule(height, (into, width) => {
    shape(into)
      .roundRect(0, 0, width, height, height / 2)
      .fill({ color: '#070922', alpha: 0.66 })
    shape(into)
      .roundRect(1, 1, width - 2, height - 2, height / 2 - 1)
      .stroke({
        width: 2,
        fill: down([0, 'rgba(3,4,24,.8)'], [0.5, 'rgba(100,110,220,.25)'], [1, 'rgba(170,180,255,.42)']),
      })
  })

/** The gold ground of the chosen tab. */
export const chosenTab = (height: number) =>
  capsule(height, (into, width) => {
    shape(into)
      .roundRect(0, 0, width, height, height / 2)
      .fill(down([0, '#fff0b0'], [0.45, '#ffc748'], [1, '#f39a20']))
    shape(into)
      .roundRect(1.2, 1.2, width - 2.4, height - 2.4, height / 2 - 1.2)
      .stroke({ width: 2.4, fill: down(white(0.9), white(0.15)) })
  })

/** The filled part of a progress bar. */
export const progress = (height: number) =>
  capsule(height, (into, width) => {
    shape(into)
      .roundRect(0, 0, width, height, height / 2)
      .fill(down('#fff0a8', '#ffc53f', '#f08a1a'))
    shape(into)
      .roundRect(4, 3, width - 8, height * 0.36, height * 0.18)
      .fill(white(0.5))
  })

export const toast = (top: string, foot: string, outline: string) =>
  capsule(
    64,
    (into, width) => {
      soft(into, 7)
        .roundRect(4, 8, width - 8, 60, 32)
        .fill({ color: shade, alpha: 0.8 })
      shape(into).roundRect(0, 0, width, 64, 32).fill(down(top, foot))
      shape(into)
        .roundRect(1.2, 1.2, width - 2.4, 61.6, 30.8)
        .stroke({ width: 2.4, color: outline, alpha: 0.85 })
    },
    16,
  )

/** The red ground of a number, 30 high, with an ivory edge. */
export const badge = capsule(
  30,
  (into, width) => {
    shape(into)
      .roundRect(-2, -2, width + 4, 34, 17)
      .fill('#fff6e0')
    shape(into).roundRect(0, 0, width, 30, 15).fill(down('#ff7a62', '#d4202f'))
  },
  3,
)

export const vipPlate = capsule(26, (into, width) => {
  shape(into).roundRect(0, 0, width, 26, 13).fill('#4a1d02')
  shape(into)
    .roundRect(1.5, 1.5, width - 3, 23, 11.5)
    .fill(down('#fff0a8', '#f7a528'))
})

/** A dark plate with a gold edge, for jackpots and countdowns. */
export const darkPlate = (height: number, colour: string, rim: Stop[]) =>
  capsule(height, (into, width) => {
    shape(into)
      .roundRect(0, 0, width, height, height / 2)
      .fill(colour)
    shape(into)
      .roundRect(1.2, 1.2, width - 2.4, height - 2.4, height / 2 - 1.2)
      .stroke({ width: 2.4, fill: down(...rim) })
  })

export const jackpotPlate = (height: number) => darkPlate(height, '#2a0c05', ['#fff0b0', '#e08a1a'])

/** The ground of short words such as HOT, MỚI, LIVE and VIP. */
export const tag = (top: string, foot: string): Drawing => ({
  width: 28,
  height: 30,
  borders: [12, 2],
  draw: into => {
    shape(into).roundRect(0, 0, 28, 30, 10).fill(down(top, foot))
    shape(into).roundRect(1, 1, 26, 28, 9).stroke({ width: 1.5, color: '#fff', alpha: 0.45 })
  },
})
