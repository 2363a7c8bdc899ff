import { BlurFilter, type Container, GraphicsPath } from 'pixi.js'
import { white } from '../kit/colours'
import { down } from '../kit/gradient'
import { icon } from '../kit/icon'
import { group, shape } from '../kit/shape'
import type { Drawing } from '../sheet'
import { coin } from './coin'

// Each fills a square of 100. (0, 0) is its middle.

/** Light enough to stand out on indigo. */
function phone(into: Container) {
  shape(into)
    .roundRect(-30, -49, 60, 98, 13)
    .fill(down('#fffdf4', '#f6e9cc', '#d9bf8c'))
  shape(into)
    .roundRect(-29, -48, 58, 96, 12)
    .stroke({ width: 2, fill: down('#ffffff', '#b08a4a') })
  shape(into)
    .roundRect(-23, -37, 46, 70, 5)
    .fill(down('#e6f6ff', '#9fd0ff', '#5aa2f6'))
  shape(into).path(new GraphicsPath('M-23 -32Q-23 -37 -18 -37H8L-23 4Z')).fill(white(0.42))
  shape(into).roundRect(-8, -44.5, 16, 3.4, 1.7).fill('#b99a62')
  shape(into).circle(0, 41, 4.4).fill('#c9ab74')
}

function phoneWithShield(into: Container) {
  phone(group(into, -12, 0))
  icon(into, 'shield', 23, 20, 56)
}

function purse(into: Container) {
  coin(into, -2, -20, 58)
  shape(into)
    .roundRect(-47, -16, 94, 62, 15)
    .fill(down('#ff9a6c', '#e0523a', '#9c2434'))
  shape(into)
    .roundRect(-45.5, -14.5, 91, 59, 13.5)
    .stroke({ width: 3, fill: down('#ffd2b0', '#b8384a') })
  shape(into).roundRect(-39, -8, 78, 46, 9).stroke({ width: 1.6, color: '#ffd9b8', alpha: 0.45 })
  shape(into)
    .roundRect(14, 4, 36, 22, 11)
    .fill(down('#fff0a8', '#ffc53f', '#d97f16'))
  shape(into).circle(27, 15, 5).fill('#8a3a10')
}

function bubbleWithKey(into: Container) {
  const bubble = 'M-30 -42H30Q48 -42 48 -24V8Q48 26 30 26H-4L-26 46V26H-30Q-48 26 -48 8V-24Q-48 -42 -30 -42Z'
  shape(into)
    .path(new GraphicsPath(bubble))
    .fill(down('#c9ecff', '#6db4ff', '#3a78ea'))
    .stroke({ width: 3, color: '#d9f0ff', alpha: 0.8, alignment: 1, join: 'round' })
  icon(into, 'key', 1, -8, 56)
}

export const devices = {
  'mobile-phone': phone,
  'code-app': phoneWithShield,
  wallet: purse,
  'code-bot': bubbleWithKey,
}

/** With a shadow, like the other icons. */
export const device = (name: keyof typeof devices, size = 48, pad = 6): Drawing => ({
  width: size,
  height: size,
  pad,
  draw: into => {
    const draw = devices[name]
    const scale = size / 100
    const shadow = group(into, size / 2, size * 0.57, { scale })
    draw(shadow)
    shadow.tint = '#000000'
    shadow.alpha = 0.45
    shadow.filters = [new BlurFilter({ strength: (size * 7) / 150, quality: 4 })]
    draw(group(into, size / 2, size / 2, { scale }))
  },
})
