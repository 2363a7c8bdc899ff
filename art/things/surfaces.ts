import type { Container } from 'pixi.js'
import { goldRim, lacquer, panelBody, shade, white } from '../kit/colours'
import { across, down } from '../kit/gradient'
import { shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

/** The ground of every popup, with a gold edge. */
export const panel: Drawing = {
  width: 140,
  height: 240,
  pad: 36,
  borders: [66, 70, 66, 50],
  draw: into => {
    const [width, height, radius] = [140, 240, 34]
    const inner = (inset: number) =>
      shape(into).roundRect(inset, inset, width - 2 * inset, height - 2 * inset, radius - inset)
    soft(into, 14)
      .roundRect(6, 16, width - 12, height - 14, radius)
      .fill({ color: shade, alpha: 0.75 })
    inner(0).fill('#3a1a06')
    inner(1.5).fill(down(...goldRim))
    inner(5).fill('#0a0c33')
    inner(6.5).fill(down(...panelBody))
    inner(8).stroke({
      width: 2,
      fill: down([0, 'rgba(200,208,255,.55)'], [0.25, 'rgba(160,170,255,.10)'], [1, 'rgba(160,170,255,.14)']),
    })
  },
}

/** A low panel, such as the one below the chips of a table. */
export function bar(height: number): Drawing {
  const [width, radius] = [120, Math.min(34, height * 0.32)]
  const draw = (into: Container) => {
    const inner = (inset: number) =>
      shape(into).roundRect(inset, inset, width - 2 * inset, height - 2 * inset, radius - inset)
    soft(into, 10)
      .roundRect(6, 14, width - 12, height - 6, radius)
      .fill({ color: shade, alpha: 0.7 })
    inner(0).fill('#3a1a06')
    inner(1.5).fill(down('#fff3bd', '#ffd065', '#c77a1b', '#8f4c0e'))
    inner(4.5).fill('#0a0c33')
    inner(6).fill(down('#383da4', '#23277a', '#171a52'))
    inner(7.5).stroke({ width: 2, fill: down('rgba(200,208,255,.5)', 'rgba(160,170,255,.08)') })
  }
  return { width, height, pad: 24, borders: [50, 34], draw }
}

/** The board with the name of a window. */
export const board: Drawing = {
  width: 104,
  height: 76,
  pad: 16,
  borders: [44, 24],
  draw: into => {
    const [width, height, scoop] = [104, 76, -16]
    const inner = (inset: number) => shape(into).filletRect(inset, inset, width - 2 * inset, height - 2 * inset, scoop)
    soft(into, 6)
      .filletRect(4, 10, width - 8, height - 6, scoop)
      .fill({ color: shade, alpha: 0.7 })
    inner(0).fill(down([0, '#fff3bd'], [0.2, '#ffce5e'], [0.6, '#c97c1c'], [1, '#8f4c0e']))
    inner(4).fill('#4a0a1e')
    inner(5.5).fill(down(...lacquer))
    inner(11).stroke({ width: 1.5, color: '#ffd57a', alpha: 0.55 })
    shape(into)
      .filletRect(8, 7, width - 16, height * 0.36, -10)
      .fill(down(white(0.26), white(0.02)))
  },
}

/** A dark ground for lists and amounts. */
export const well: Drawing = {
  width: 52,
  height: 80,
  borders: 24,
  draw: into => {
    shape(into).roundRect(0, 0, 52, 80, 20).fill({ color: '#080a2b', alpha: 0.62 })
    shape(into)
      .roundRect(1, 1, 50, 78, 19)
      .stroke({
        width: 2,
        // A low one is only as high as its two borders, so the colours must fit together there.
        fill: down(
          [0, 'rgba(3,4,24,.75)'],
          [0.28, 'rgba(90,100,210,.16)'],
          [0.72, 'rgba(90,100,210,.16)'],
          [1, 'rgba(150,160,255,.30)'],
        ),
      })
  },
}

/** The ground of menus and hints that open over other things. */
export const menu: Drawing = {
  width: 64,
  height: 80,
  pad: 24,
  borders: 26,
  draw: into => {
    soft(into, 9).roundRect(3, 11, 58, 74, 20).fill({ color: shade, alpha: 0.75 })
    shape(into)
      .roundRect(0, 0, 64, 80, 20)
      .fill(down([0, '#343ba6'], [0.3, '#272c84'], [1, '#1e2169']))
    shape(into)
      .roundRect(1, 1, 62, 78, 19)
      .stroke({ width: 2, fill: down('rgba(200,208,255,.6)', 'rgba(130,140,235,.35)') })
  },
}

export const listHeader: Drawing = {
  width: 56,
  height: 44,
  pad: 0,
  borders: [24, 22, 24, 2],
  draw: into => {
    shape(into).roundRect(0, 0, 56, 60, 20).fill(down('#343ba6', '#272c84'))
  },
}

/** The stripe of a row in a list. */
export const row = (colour: string, alpha: number): Drawing => ({
  width: 32,
  height: 32,
  borders: 14,
  draw: into => {
    shape(into).roundRect(0, 0, 32, 32, 12).fill({ color: colour, alpha })
  },
})

/** A light ground, such as that of a captcha. */
export const paper: Drawing = {
  width: 40,
  height: 70,
  borders: 18,
  draw: into => {
    shape(into).roundRect(0, 0, 40, 70, 16).fill(down('#fdf7e8', '#e4dbc6'))
  },
}

/**
 * The lower edge of the lobby. It has no borders, so it is stretched as a whole, and its line of light gets weaker
 * towards both ends.
 */
export const dock: Drawing = {
  width: 128,
  height: 90,
  pad: 0,
  draw: into => {
    shape(into)
      .rect(0, 0, 128, 90)
      .fill(down('#31379f', '#1c1f66', '#10123f'))
    shape(into)
      .rect(0, 0, 128, 2.5)
      .fill(across([0, 'rgba(255,201,90,.1)'], [0.5, '#ffe9a8'], [1, 'rgba(255,201,90,.1)']))
    shape(into)
      .rect(0, 2.5, 128, 16)
      .fill(down(white(0.14), white(0)))
  },
}
