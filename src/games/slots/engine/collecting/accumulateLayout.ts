/*
 * Builds the parts of the collecting display once and moves them between two arrangements. A
 * `Shape` holds the sizes and places of one arrangement; `arrange` applies it to the fixed parts
 * and hands it to every piece slot. A slot remembers its place, so that `show` and `fly` can be
 * called later without knowing the arrangement.
 */
import { coinFountain } from '#core/kit/coinFountain'
import { quadOut, sineInOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { SlotPictures } from '../pictures'

export const maxAntiquity = 9

type Place = readonly [x: number, y: number]

/**
 * Places are measured from the middle of the display, with y upwards. `piece` takes an index from
 * 0, while the slots count their ids from 1.
 */
interface Shape {
  size: readonly [width: number, height: number]
  face: FrameName
  pieceSize: number
  piece(at: number): Place
  title: Place
  kernel: Place
  time: Place
  coin: Place
  prize: Place
  /** A new piece appears here, over the reels, and then flies to its place. */
  start: Place
}

const strip = { step: 47, first: -258 }
/**
 * With nine pieces this is -258 + 4 * 47 = -70, the x of the fifth piece. It follows if the number
 * of pieces changes.
 */
const middleOfStrip = strip.first + ((maxAntiquity - 1) / 2) * strip.step

const shapes = {
  /** One line below the reels, as wide as they are. */
  strip: {
    size: [918, 42],
    face: 'well',
    pieceSize: 36,
    piece: at => [strip.first + at * strip.step, 0],
    title: [-398, 0],
    kernel: [-318, 0],
    time: [205, 0],
    coin: [284, 0],
    prize: [372, 0],
    start: [middleOfStrip, 150],
  },
  /** For phones, beside the reels: there the pieces can be larger. */
  block: {
    size: [320, 206],
    face: 'menu',
    pieceSize: 44,
    // Five pieces stand in the upper row, from x = -112 to 112, and the other four in the lower
    // row, from -112 to 56.
    piece: at => [(at % 5) * 56 - 112, at < 5 ? 26 : -28],
    title: [-96, 76],
    kernel: [-22, 76],
    time: [82, 76],
    coin: [-62, -78],
    prize: [24, -78],
    start: [-760, -120],
  },
} satisfies Record<string, Shape>

/** The place of a piece. A pale picture is shown there until the player finds the piece. */
function pieceSlot(id: number, pictures: Pick<SlotPictures, 'piece'>) {
  const shadow = picture(pictures.piece(id), { opacity: 110 })
  const found = picture(pictures.piece(id), { active: false })
  const { node } = found
  // Set by `place` and read by `show` and `fly`, so `place` has to run before a piece is shown
  // where it belongs.
  let [[x, y], start]: readonly [Place, Place] = [
    [0, 0],
    [0, 0],
  ]

  function show(on: boolean) {
    // A flight may be under way. Unless it is stopped, it would go on moving the piece away from
    // the values set here.
    stopTweens(node)
    Object.assign(node, { x, y, scale: 1, active: on })
  }

  function place(shape: Shape) {
    ;[x, y] = shape.piece(id - 1)
    start = shape.start
    for (const part of [shadow.node, node]) part.resize(shape.pieceSize, shape.pieceSize)
    Object.assign(shadow.node, { x, y })
    // Moves the found piece to its new place and keeps whether it is shown. A flight ends at once,
    // since its steps were made for the old arrangement.
    show(node.active)
  }

  function fly() {
    // Stops an earlier flight and makes the piece active before it is put at the start.
    show(true)
    const [startX, startY] = start
    Object.assign(node, { x: startX, y: startY })
    const flight = tween(node).to({ scale: 4 }, 0.3, quadOut).to({ scale: 1.8 }, 0.5, sineInOut)
    // Five moves of 0.2 s: the piece swings left and right by 30 to 100, up to 60 above the start,
    // and the 0 brings it back to the middle.
    for (const side of [-1, 1, -1, 1, 0])
      flight.to({ x: startX + side * (30 + Math.random() * 70), y: startY + Math.random() * 60 }, 0.2, sineInOut)
    // The piece reaches its place after 0.3 + 0.5 + 1 + 0.5 = 2.3 s and then shrinks to full size
    // in 0.3 s. `AccumulateView` waits 2.5 s before it shows the win, so a longer flight needs a
    // longer wait there.
    flight.to({ x, y }, 0.5, sineInOut).to({ scale: 1 }, 0.3, quadOut)
  }

  return { shadow, found, place, show, fly }
}

/** The pieces that the player collects, the time that is left, and the prize for all of them. */
export function accumulateLayout(pictures: Pick<SlotPictures, 'piece'>) {
  const pieces = Array.from({ length: maxAntiquity }, (_, i) => pieceSlot(i + 1, pictures))
  const face = picture('well', { pin: everywhere })
  const title = text('Tích lũy', 'caption', { colour: colour.gold300 })
  const kernel = numberLabel({ size: 32, maxWidth: 60 })
  const time = numberLabel({ size: 24, colour: colour.ivory })
  const coin = picture('coin', { width: 36, height: 36 })
  const totalPrize = numberLabel({ size: 32, maxWidth: 140 })
  const coins = coinFountain({ count: 16, width: 360 })
  const win = new Node({
    active: false,
    children: [coins, label({ text: 'ĐỦ BỘ CỔ VẬT!', style: 'title', size: 36, maxWidth: 310 })],
  })
  // All pale pictures come before all found ones, so that a flying piece passes over its
  // neighbours' places. The win comes last, above everything.
  const node = new Node({
    children: [
      face,
      title,
      kernel,
      time,
      coin,
      totalPrize,
      ...pieces.map(({ shadow }) => shadow),
      ...pieces.map(({ found }) => found),
      win,
    ],
  })
  function arrange(name: keyof typeof shapes) {
    const shape: Shape = shapes[name]
    node.resize(...shape.size)
    face.frame = shape.face
    for (const piece of pieces) piece.place(shape)
    const move = ({ node: part }: { node: Node }, [x, y]: Place) => void Object.assign(part, { x, y })
    move(title, shape.title)
    move(kernel, shape.kernel)
    move(time, shape.time)
    move(coin, shape.coin)
    move(totalPrize, shape.prize)
    // Centres the win on the pieces: index 4 is the middle of the strip at x = -70, index 2 the
    // middle of the upper row of the block at x = 0.
    win.x = shape.piece(name === 'strip' ? 4 : 2)[0]
  }
  // Gives every part a size and a place from the start, before the caller chooses an arrangement.
  arrange('strip')
  return { node, pieces, kernel, time, totalPrize, coins, win, arrange }
}
