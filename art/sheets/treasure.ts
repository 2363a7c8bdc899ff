/*
 * Draws the treasure hunt: the meadow at night, chests, two wheels with their controls, the bunny,
 * its bosses, weapons and gifts. Chests of both sizes come from one function, and `glowing` wraps
 * a finished drawing to put light behind it. The wheels turn lists of steps or damage into colours
 * through `road` and `fight`.
 */
import { halfLand } from '../kit/landscape'
import { glow } from '../kit/light'
import { group } from '../kit/shape'
import { type Drawing, each, type Sheet } from '../sheet'
import { roundButton } from '../things/buttons'
import { device } from '../things/devices'
import { pointer, rim } from '../things/fortune'
import { carrots, creature, footShadow, hub, wheelFace, wheelRadius } from '../things/hunt'
import { raised } from '../things/icons'
import { front, lantern, littleChest, nightSky, toadstool, woods } from '../things/meadow'

/**
 * All measures grow with `size`. A chest of 100 is 100 wide and 90 high with a pad of 10, and is
 * drawn 92 wide around 50, 46.
 */
const chest = (size: number, golden: boolean, open = false): Drawing => ({
  width: size,
  height: size * 0.9,
  pad: size / 10,
  draw: into => littleChest(into, size / 2, size * 0.46, size * 0.92, golden, open),
})
/**
 * `glowing` counts on the small size: its light is centred at 50, 46, the middle of a chest of
 * 100.
 */
const [small, large] = [100, 300]

/** Small golden chests need their own light. Around large ones there is enough. */
const glowing = (drawing: Drawing): Drawing => ({
  ...drawing,
  pad: 46,
  // The light goes first so that the chest stays in front. It is 190 wide around x 50 and so
  // reaches 45 beyond each side, which the pad of 46 just holds.
  draw: into => {
    glow(into, { x: 50, y: 46, width: 190, colour: '#ffb02e', alpha: 0.85 })
    drawing.draw(into)
  },
})

/** The colours of the fields, by their number of steps and by their damage. */
const road: Record<number, string> = {
  1: '#3f7cf0',
  2: '#3f7cf0',
  3: '#3f7cf0',
  5: '#17a67c',
  8: '#8a4ae8',
  10: '#e0413f',
  12: '#e0413f',
  15: '#ffb52e',
}
/**
 * Every number in the list of a wheel needs a colour in its map, because a missing one would reach
 * `wheelFace` as `undefined`.
 */
const fight: Record<number, string> = { 5: '#3a56b8', 15: '#7a3fd0', 45: '#e0413f', 90: '#ffb52e' }

/**
 * Numbered from 1 in this order: `treasure-weapon-1` is the boomerang and `treasure-weapon-6` the
 * bomb.
 */
const weapons = ['boomerang', 'axe', 'hammer', 'dagger', 'baseball', 'bomb']
/**
 * `as const` keeps the exact names, so the comparison with `mobile-phone` narrows the type for
 * `device`. The phone is gift 3 and the only one not drawn by `raised`.
 */
const gifts = ['motor-scooter', 'laptop', 'mobile-phone', 'gem-stone', 'watch', 'headphone'] as const

export const sheet: Sheet = {
  scale: 1.5,
  quality: 74,
  drawings: {
    'treasure-sky': halfLand(nightSky),
    'treasure-woods': woods,
    'treasure-front': front,
    'treasure-lantern': { width: 30, height: 34, pad: 50, draw: into => lantern(into, 15, 17, 30) },
    ...each(['fresh', 'under', 'left'] as const, 'treasure-mushroom', state => ({
      width: 120,
      height: 100,
      pad: 8,
      draw: into => toadstool(into, 60, 0, state),
    })),
    'treasure-chest': chest(small, false),
    'treasure-chest-open': chest(small, false, true),
    'treasure-chest-golden': glowing(chest(small, true)),
    'treasure-chest-golden-open': chest(small, true, true),
    'treasure-chest-large': chest(large, false),
    'treasure-chest-large-open': chest(large, false, true),
    'treasure-chest-large-golden': chest(large, true),
    'treasure-chest-large-golden-open': chest(large, true, true),

    'treasure-rim': {
      width: 504,
      height: 504,
      pad: 34,
      // The group moves 0, 0 to the middle of the 504 by 504 picture, because `rim` gets no centre
      // of its own.
      draw: into => rim(group(into, 252, 252), wheelRadius, 30, 24),
    },
    'treasure-wheel-road': wheelFace([15, 1, 10, 3, 8, 5, 12, 2, 10, 3, 8, 5].map(steps => road[steps]!)),
    'treasure-wheel-fight': wheelFace([90, 5, 15, 45, 15, 5, 15, 5, 15, 45, 15, 5].map(damage => fight[damage]!)),
    'treasure-pointer': { width: 70, height: 90, pad: 10, draw: into => pointer(into, 35, 84, 70) },
    'treasure-hub': hub('gold'),
    'treasure-hub-down': hub('gold', true),
    'treasure-hub-off': hub('off'),
    'treasure-stop': roundButton('night', 62),
    'treasure-stop-chosen': roundButton('gold', 76),

    'treasure-bunny': creature('rabbit', 164, { flip: true, hue: 'white' }),
    'treasure-bunny-face': raised('rabbit-face', 56),
    'treasure-shadow': footShadow,
    'treasure-boss-1': creature('t-rex', 350),
    'treasure-boss-2': creature('gorilla', 350),

    ...Object.fromEntries(weapons.map((name, i) => [`treasure-weapon-${i + 1}`, raised(name, 88)])),
    ...Object.fromEntries(
      gifts.map((name, i) => [
        `treasure-gift-${i + 1}`,
        name === 'mobile-phone' ? device(name, 110) : raised(name, 110),
      ]),
    ),
    ...each([1, 2, 3, 4, 5, 6], 'treasure-carrots', carrots),
  },
}
