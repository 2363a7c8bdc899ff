/*
 * Builds the board for a won jackpot and returns the root node together with the parts that a
 * caller has to fill or move. The root starts inactive, so nothing is seen until the caller
 * activates it. The amount label gets no text here, and a press on the button does nothing but
 * call the given function.
 */
import { NameBoard } from '#core/kit/PopupWindow'
import { column } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

const size = { width: 660, height: 330 }
const light = '#ffb03a'

/** Tells that the jackpot was won. It has the amount and a button for the player's reward. */
export function jackpotBoard(claim: () => void) {
  const rays = picture('rays', { width: 1180, height: 1180, tint: light, opacity: 150, additive: true }).node
  const glow = picture('glow', { width: 1240, height: 760, tint: light, opacity: 190 }).node
  // A long amount has to fit into 660 - 90 = 570, which leaves 45 on each side.
  const lbJackpot = numberLabel({ size: 84, maxWidth: size.width - 90 })
  const btnNhanJackpot = button({ text: 'NHẬN THƯỞNG', height: 84, width: 320, press: claim })
  const sparks = particles({
    frames: ['coin'],
    count: 34,
    flow: 2.6,
    life: [1.4, 2.2],
    size: [26, 54],
    speed: [420, 760],
    direction: [-42, 42],
    gravity: 900,
    width: 420,
    height: 30,
  })
  const heart = new Node({
    ...size,
    children: [
      sparks,
      picture('panel', { pin: everywhere }),
      column({ gap: 14, y: -18 }, [text('Tổng giá trị hũ', 'strong', { size: 30 }), lbJackpot, btnNhanJackpot]),
      new NameBoard('NỔ HŨ', { y: size.height / 2 - 4 }),
    ],
  })
  // Moving or scaling heart takes the sparks, panel, texts and name board along, while the shade
  // and lights stay.
  const node = new Node({ active: false, pin: everywhere, children: [shade(), glow, rays, heart] })
  return { node, heart, rays, glow, sparks, lbJackpot, btnNhanJackpot }
}
