import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { pictureWindow } from '#engine/widgets/pictureWindow'
import type { SlotPictures } from '../pictures'

const size = { width: 252, height: 142 }
const coin = { size: 42, step: 27, rise: 17 }

/** A heap of coins. The lowest row is the longest, and the coins lie a little uneven. */
function heap(longest: number, rows: number) {
  const coins: Node[] = []
  // The lowest row is added last, so it lies in front of the others.
  for (let row = rows - 1; row >= 0; row--)
    for (let i = 0; i < longest - row; i++) {
      const uneven = ((row * 5 + i * 3) % 4) - 1.5
      const x = (i - (longest - row - 1) / 2) * coin.step + uneven
      const y = coin.size / 2 + 8 + row * coin.rise + uneven - size.height / 2
      coins.push(picture('coin', { width: coin.size, height: coin.size, x, y, angle: uneven * 9 }).node)
    }
  return coins
}

/**
 * A small view of the slot's scene for the list of rooms. Rooms with higher stakes have more coins. `place` is null for
 * trial play, which shows the theme's figure instead.
 */
export function roomScene({ scene, mascot }: SlotPictures, place: number | null) {
  const glow = picture('glow', { width: 300, height: 190, y: -30, tint: '#ffb84a', opacity: 150 })
  const things =
    place === null ? [picture(mascot, { width: 118, height: 118, y: -4 })] : [glow, ...heap(3 + 2 * place, 2 + place)]
  return new Node({
    ...size,
    children: [
      pictureWindow(scene, { width: size.width - 4, height: size.height - 4, radius: 22, zoom: 0.42, at: [0, -90] }),
      ...things,
      picture('slot-room-window', size),
    ],
  })
}
