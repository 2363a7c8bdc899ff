import { BlurFilter } from 'pixi.js'
import { white } from '../kit/colours'
import { down } from '../kit/gradient'
import { shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'

/** The ground of a text field, 70 high. */
export const field = (focused: boolean): Drawing => ({
  width: 56,
  height: 70,
  pad: focused ? 16 : 1,
  borders: [25, 25],
  draw: into => {
    if (focused) {
      const halo = shape(into).roundRect(0, 0, 56, 70, 20).stroke({ width: 8, color: '#ffb03a', alpha: 0.4 })
      halo.filters = [new BlurFilter({ strength: 6, quality: 6 })]
    }
    shape(into)
      .roundRect(0, 0, 56, 70, 20)
      .fill(down([0, '#070927'], [0.25, '#0c0f38'], [1, '#10134a']))
    shape(into)
      .roundRect(1, 1, 54, 68, 19)
      .stroke(focused ? { width: 3, color: '#ffc94d' } : { width: 2, color: '#4a52b8', alpha: 0.75 })
  },
})

export const toggleTrack = (on: boolean): Drawing => ({
  width: 92,
  height: 50,
  draw: into => {
    shape(into)
      .roundRect(0, 0, 92, 50, 25)
      .fill(on ? down('#0b7a5c', '#25c98e') : down('#0a0c33', '#2a2e7a'))
    shape(into)
      .roundRect(1, 1, 90, 48, 24)
      .stroke({ width: 2, color: on ? '#9ff5d0' : '#5d66c8', alpha: 0.6 })
  },
})

export const toggleKnob: Drawing = {
  width: 40,
  height: 40,
  pad: 4,
  draw: into => {
    shape(into).circle(20, 22, 20).fill({ color: '#02031a', alpha: 0.45 })
    shape(into).circle(20, 20, 20).fill(down('#ffffff', '#d9d5ee'))
  },
}

/** Ten dots in a circle, from bright to pale. When the client turns it by steps, the light seems to run. */
export const busyRing: Drawing = {
  width: 126,
  height: 126,
  draw: into => {
    for (let i = 0; i < 10; i++) {
      const angle = (i / 10) * Math.PI * 2 - Math.PI / 2
      shape(into)
        .circle(63 + Math.cos(angle) * 56, 63 + Math.sin(angle) * 56, 6.5)
        .fill({ color: '#ffd979', alpha: 0.15 + (0.85 * i) / 9 })
    }
  },
}

/** A black, soft shadow for things that have none of their own. */
export const softShadow: Drawing = {
  width: 80,
  height: 80,
  pad: 40,
  borders: 32,
  draw: into => {
    soft(into, 12).roundRect(0, 0, 80, 80, 24).fill('#000')
  },
}

/** A dot that can be stretched to a line. It shows which page of a banner is open. */
export const dot: Drawing = {
  width: 18,
  height: 16,
  borders: [8, 0],
  draw: into => {
    shape(into).roundRect(0, 0, 18, 16, 8).fill(white(1))
  },
}
