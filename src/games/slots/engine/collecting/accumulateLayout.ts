import { coinFountain } from '#core/kit/coinFountain'
import { quadOut, sineInOut } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { SlotPictures } from '../pictures'

export const maxAntiquity = 9

const slot = { size: 36, step: 47, first: -258 }
const middle = slot.first + ((maxAntiquity - 1) / 2) * slot.step

/** A new piece appears here and then flies to its place. */
const start = { x: middle, y: 150 }

/** The place of a piece. A pale picture is shown there until the player finds the piece. */
function pieceSlot(id: number, pictures: Pick<SlotPictures, 'piece'>) {
  const place = { x: slot.first + (id - 1) * slot.step, y: 0, width: slot.size, height: slot.size }
  const shadow = picture(pictures.piece(id), { ...place, opacity: 110 })
  const found = picture(pictures.piece(id), { ...place, active: false })
  const { node } = found

  function show(on: boolean) {
    stopTweens(node)
    Object.assign(node, { x: place.x, y: place.y, scale: 1, active: on })
  }

  function fly() {
    show(true)
    Object.assign(node, start)
    const flight = tween(node).to({ scale: 4 }, 0.3, quadOut).to({ scale: 1.8 }, 0.5, sineInOut)
    for (const side of [-1, 1, -1, 1, 0])
      flight.to({ x: start.x + side * (30 + Math.random() * 70), y: start.y + Math.random() * 60 }, 0.2, sineInOut)
    flight.to({ x: place.x, y: place.y }, 0.5, sineInOut).to({ scale: 1 }, 0.3, quadOut)
  }

  return { shadow, found, show, fly }
}

/** The strip with all pieces. It is as wide as the reels. */
export function accumulateLayout(pictures: Pick<SlotPictures, 'piece'>) {
  const pieces = Array.from({ length: maxAntiquity }, (_, i) => pieceSlot(i + 1, pictures))
  const kernel = numberLabel({ size: 32, x: -318, maxWidth: 60 })
  const time = numberLabel({ size: 24, x: 205, colour: colour.ivory })
  const totalPrize = numberLabel({ size: 32, x: 372, maxWidth: 140 })
  const coins = coinFountain({ count: 16, width: 360 })
  const win = new Node({
    x: middle,
    active: false,
    children: [coins, label({ text: 'ĐỦ BỘ CỔ VẬT!', style: 'title', size: 36 })],
  })
  const node = new Node({
    width: 918,
    height: 42,
    children: [
      picture('well', { pin: everywhere }),
      text('Tích lũy', 'caption', { x: -398, colour: colour.gold300 }),
      kernel,
      time,
      picture('coin', { x: 284, width: 36, height: 36 }),
      totalPrize,
      ...pieces.map(({ shadow }) => shadow),
      ...pieces.map(({ found }) => found),
      win,
    ],
  })
  return { node, pieces, kernel, time, totalPrize, coins, win }
}
