import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { pictureWindow } from '#engine/widgets/pictureWindow'
import type { SlotPictures } from '../pictures'

const size = { width: 252, height: 142 }
const coin = { size: 42, step: 27, rise: 17 }

/** Coins in rows, the lowest the longest; a little uneven, as poured. */
function heap(longest: number, rows: number) {
  const coins: Node[] = []
  // The front rows lie over those behind.
  for (let row = rows - 1; row >= 0; row--)
    for (let i = 0; i < longest - row; i++) {
      const uneven = ((row * 5 + i * 3) % 4) - 1.5
      const x = (i - (longest - row - 1) / 2) * coin.step + uneven
      const y = coin.size / 2 + 8 + row * coin.rise + uneven - size.height / 2
      coins.push(picture('coin', { width: coin.size, height: coin.size, x, y, angle: uneven * 9 }).node)
    }
  return coins
}

/** A look into the slot's scene: the dearer the room, the more coins lie there. Trial play has the theme's figure. */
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
