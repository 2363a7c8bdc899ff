import { BlurFilter, type Container, Texture, TilingSprite } from 'pixi.js'
import { mix, white } from '../kit/colours'
import { around, down } from '../kit/gradient'
import { dice, land } from '../kit/landscape'
import { glow } from '../kit/light'
import { group, shape, soft } from '../kit/shape'

const { left, top, width, height } = land
const right = left + width
const foot = top + height

const netSize = 512

/**
 * The bright net that waves throw on the ground. Rays of light are bent by a wavy surface, and the places where many
 * arrive are bright. The picture can be repeated.
 */
function drawNet() {
  const landed = new Float32Array(netSize * netSize)
  const random = dice(5)
  const waves = Array.from({ length: 9 }, () => {
    const turn = random() * Math.PI * 2
    const long = 2 + Math.round(random() * 3)
    return { x: Math.round(Math.cos(turn) * long), y: Math.round(Math.sin(turn) * long), start: random() * 6.3 }
  })
  const finer = 3
  for (let j = 0; j < netSize * finer; j++)
    for (let i = 0; i < netSize * finer; i++) {
      const [u, v] = [i / netSize / finer, j / netSize / finer]
      let [x, y] = [u, v]
      for (const wave of waves) {
        const slope = Math.cos((u * wave.x + v * wave.y) * 2 * Math.PI + wave.start) * 0.0062
        x += slope * wave.x
        y += slope * wave.y
      }
      const at = (value: number) => Math.floor((((value % 1) + 1) % 1) * netSize)
      landed[at(y) * netSize + at(x)]! += 1
    }
  const canvas = new OffscreenCanvas(netSize, netSize)
  const context = canvas.getContext('2d')!
  const picture = context.createImageData(netSize, netSize)
  for (let i = 0; i < landed.length; i++) {
    const light = Math.max(0, landed[i]! / finer ** 2 - 0.9) / 4
    picture.data.set([255, 255, 255, Math.min(255, 255 * light ** 0.9)], i * 4)
  }
  context.putImageData(picture, 0, 0)
  const smooth = new OffscreenCanvas(netSize, netSize)
  const into = smooth.getContext('2d')!
  into.filter = 'blur(1.6px)'
  into.drawImage(canvas, 0, 0)
  return Texture.from(smooth)
}

/**
 * Draws the net with this size. The margin repeats the pixels of the other side, so that no line is visible where two
 * pictures meet.
 */
export function lightNet(into: Container, size: number, margin: number) {
  const net = new TilingSprite({ texture: drawNet(), width: size + 2 * margin, height: size + 2 * margin })
  net.tileScale.set(size / netSize)
  net.tilePosition.set(margin)
  into.addChild(net)
}

/** A plant that moves in the water. It grows upwards from its foot. */
export function weed(into: Container, x: number, y: number, high: number, colour: string, seed: number, wide = 15) {
  const random = dice(seed)
  const [start, swing] = [random() * 6, 10 + random() * 12]
  const leftEdge: number[] = []
  const rightEdge: number[] = []
  for (let i = 0; i <= 24; i++) {
    const up = i / 24
    const middle = x + Math.sin(start + up * 5.4) * swing * up
    const half = (wide / 2) * (1 - up ** 2.2) * (0.72 + 0.28 * Math.sin(up * 26 + start)) + 0.6
    leftEdge.push(middle - half, y - up * high)
    rightEdge.unshift(middle + half, y - up * high)
  }
  const pairs: number[] = []
  for (let i = 0; i < rightEdge.length; i += 2) pairs.push(rightEdge[i]!, rightEdge[i + 1]!)
  shape(into)
    .poly([...leftEdge, ...pairs])
    .fill(down(mix(colour, '#bff8ff', 0.45), colour, mix(colour, '#04123f', 0.7)))
}

/** A coral with branches. */
export function coral(into: Container, x: number, y: number, size: number, colour: string, seed: number) {
  const random = dice(seed)
  const back = group(into, x, y)
  const branches: { from: [number, number]; to: [number, number]; wide: number }[] = []
  const grow = (from: [number, number], angle: number, long: number, wide: number, left: number) => {
    const to: [number, number] = [from[0] + Math.sin(angle) * long, from[1] - Math.cos(angle) * long]
    branches.push({ from, to, wide })
    if (!left) return
    for (const side of [-1, 1])
      grow(to, angle * 0.7 + side * (0.3 + random() * 0.34), long * (0.7 + random() * 0.16), wide * 0.76, left - 1)
  }
  for (const angle of [-0.55, 0.02, 0.55]) grow([angle * size * 0.1, 0], angle, size * 0.3, size * 0.105, 3)
  const line = (dx: number, dy: number, wider: number, fill: Parameters<ReturnType<typeof shape>['stroke']>[0]) => {
    const drawing = shape(back)
    for (const { from, to, wide } of branches)
      drawing
        .moveTo(from[0] + dx, from[1] + dy)
        .lineTo(to[0] + dx, to[1] + dy)
        .stroke({ ...(fill as object), width: Math.max(1, wide * wider), cap: 'round', join: 'round' })
  }
  line(0, 2, 1.12, { color: mix(colour, '#06123f', 0.72) })
  line(0, 0, 1, { color: colour })
  line(-size * 0.012, -size * 0.012, 0.34, { color: mix(colour, '#ffffff', 0.5), alpha: 0.75 })
}

/** A large stone with light from above. */
function boulder(into: Container, x: number, y: number, wide: number, high: number, colour: string, turn = 0) {
  const inside = group(into, x, y, { turn })
  const outline = (inset: number) =>
    shape(inside)
      .moveTo(-wide / 2 + inset, high * 0.5)
      .bezierCurveTo(
        -wide * 0.56 + inset,
        -high * 0.1,
        -wide * 0.36,
        -high * 0.5 + inset,
        -wide * 0.04,
        -high * 0.5 + inset,
      )
      .bezierCurveTo(wide * 0.3, -high * 0.52 + inset, wide * 0.56 - inset, -high * 0.06, wide / 2 - inset, high * 0.5)
      .closePath()
  outline(0).fill(
    down(
      [0, mix(colour, '#a8f0ff', 0.55)],
      [0.12, mix(colour, '#6fc8ff', 0.2)],
      [0.5, colour],
      [1, mix(colour, '#05103c', 0.75)],
    ),
  )
}

/** The roofs of a sunken town, far away. Its lanterns still burn. */
function town(into: Container, x: number, y: number, scale: number, colour: string) {
  const inside = group(into, x, y, { scale })
  const drawing = soft(inside, 1)
  const stone = down(mix(colour, '#8fe4ff', 0.28), colour)
  for (const [floor, wide] of [
    [0, 156],
    [1, 122],
    [2, 88],
  ] as const) {
    const up = -floor * 62
    drawing.rect(-wide * 0.36, up - 46, wide * 0.72, 50).fill(colour)
    drawing
      .moveTo(-wide * 0.74, up - 40)
      .quadraticCurveTo(-wide * 0.36, up - 44, -wide * 0.24, up - 68)
      .lineTo(wide * 0.24, up - 68)
      .quadraticCurveTo(wide * 0.36, up - 44, wide * 0.74, up - 40)
      .quadraticCurveTo(wide * 0.5, up - 30, wide * 0.36, up - 30)
      .lineTo(-wide * 0.36, up - 30)
      .quadraticCurveTo(-wide * 0.5, up - 30, -wide * 0.74, up - 40)
      .fill(stone)
  }
  drawing.poly([-5, -190, 0, -236, 5, -190]).fill(stone)
  for (const [dx, dy] of [
    [-104, -24],
    [104, -24],
    [-80, -86],
    [80, -86],
    [0, -12],
  ] as const) {
    glow(inside, { x: dx, y: dy, width: 96, colour: '#ffb347', alpha: 0.6 })
    shape(inside)
      .roundRect(dx - 5, dy - 7, 10, 14, 5)
      .fill('#ffe2a0')
  }
}

/** The plants and corals at the left side. For the right side they are mirrored. */
function garden(into: Container, colours: readonly string[], seed: number) {
  boulder(into, -60, 700, 340, 450, '#12409a', -0.04)
  for (const [x, y, high, colour] of [
    [-6, 560, 230, '#13847e'],
    [26, 590, 190, '#1da38a'],
    [62, 640, 130, '#2fc39a'],
    [-34, 520, 200, '#0f7478'],
  ] as const)
    weed(into, x, y, high, colour, seed + high)
  boulder(into, 60, 782, 210, 270, '#0f3a92', 0.04)
  coral(into, 34, 690, 132, colours[0]!, seed + 2)
  coral(into, 122, 706, 104, colours[1]!, seed + 5)
  boulder(into, -30, 830, 300, 220, '#0c2f80')
  coral(into, 6, 752, 92, colours[2]!, seed + 9)
  for (const [x, y, size] of [
    [66, 760, 17],
    [92, 770, 12],
    [48, 776, 11],
  ] as const) {
    shape(into)
      .circle(x, y, size)
      .fill(down(mix(colours[3]!, '#ffffff', 0.5), colours[3]!, mix(colours[3]!, '#0a1450', 0.55)))
    shape(into)
      .ellipse(x, y - size * 0.42, size * 0.42, size * 0.2)
      .fill({ color: '#0a1450', alpha: 0.45 })
  }
}

/**
 * The sea without the light that waves throw on the ground and on the surface. The client draws that light, because it
 * moves.
 */
export function reef(into: Container) {
  const random = dice(9)
  shape(into)
    .rect(left, top, width, height)
    .fill(
      down([0, '#37bfe8'], [0.13, '#1c93d8'], [0.32, '#1169c4'], [0.6, '#0c429f'], [0.82, '#0a2d7d'], [1, '#081c56']),
    )
  glow(into, { x: 660, y: -90, width: 1900, height: 1100, colour: '#7fe9ff', alpha: 0.5 })

  const distant = soft(into, 3)
  distant
    .moveTo(left, 640)
    .bezierCurveTo(60, 470, 240, 560, 420, 604)
    .bezierCurveTo(700, 590, 900, 604, 1010, 604)
    .bezierCurveTo(1180, 540, 1330, 450, right, 600)
    .lineTo(right, foot)
    .lineTo(left, foot)
    .closePath()
    .fill(down('#1765bf', '#0c3d94', '#0a2d7a'))
  town(into, 716, 622, 0.9, '#1561bd')
  town(into, 900, 626, 0.6, '#1561bd')
  town(into, 548, 628, 0.54, '#1561bd')

  const floor = shape(into)
  floor
    .moveTo(left, 690)
    .bezierCurveTo(200, 628, 460, 652, 700, 640)
    .bezierCurveTo(980, 626, 1200, 660, right, 672)
    .lineTo(right, foot)
    .lineTo(left, foot)
    .closePath()
    .fill(down([0, '#2a7cc8'], [0.22, '#1c5db2'], [1, '#0b2f80']))

  // Rays of light in the water.
  const shafts = group(into, 0, 0)
  for (let i = 0; i < 11; i++) {
    const x = 160 + i * 105 + random() * 60
    const [wide, lean] = [26 + random() * 70, (x - 660) * 0.5]
    shape(shafts)
      .poly([x - wide * 0.3, -40, x + wide * 0.3, -40, x + wide + lean, 700, x - wide + lean, 700])
      .fill(
        down(
          [0, `rgba(190,250,255,${0.14 + random() * 0.16})`],
          [0.6, 'rgba(150,235,255,.07)'],
          [1, 'rgba(150,235,255,0)'],
        ),
      )
  }
  shafts.filters = [new BlurFilter({ strength: 9, quality: 4 })]
  shafts.blendMode = 'add'

  garden(into, ['#d8663f', '#d04f86', '#7c56d8', '#d9973a'], 4)
  const mirrored = group(into, 1398, 0)
  mirrored.scale.x = -1
  garden(mirrored, ['#a8479a', '#cf7a3c', '#2f9fb0', '#9a63d8'], 31)
  shape(into)
    .rect(left, foot - 250, width, 250)
    .fill(down('rgba(5,12,52,0)', 'rgba(5,12,52,.62)'))
}

export function bubble(into: Container, x: number, y: number, size: number) {
  shape(into)
    .circle(x, y, size)
    .fill(
      around(0.5, 0.5, 0.5, [0, 'rgba(190,245,255,.06)'], [0.7, 'rgba(190,245,255,.12)'], [1, 'rgba(220,252,255,.55)']),
    )
  shape(into)
    .ellipse(x - size * 0.36, y - size * 0.42, size * 0.26, size * 0.18)
    .fill(white(0.85))
}
