import { Component } from '#engine/component'
import { type FrameName, frameOf, numberedFrame } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { stage } from '#engine/stage'
import { Swarm } from '../draw/Swarm'
import type { Fish } from '../water/Fish'
import type { Point } from '../water/field'
import { fishKinds } from '../water/kinds'
import type { Water } from '../water/Water'
import { type CoinWay, coinAt, coinSeconds, flashAt, netAt } from './looks'

const dark = 0x03103f
const far = [0x4f, 0x9a, 0xe6] as const
const hurt = [255, 54, 54] as const
const dragon = 24

const leaning = (20 * Math.PI) / 180

/** The eighth kind looks like the ninth. */
export const fishFrame = (type: number): FrameName =>
  numberedFrame('fishing-fish', type === 8 || !fishKinds[type] ? 9 : type)

const mix = (from: number, to: number, share: number) => Math.round(from + (to - from) * share)
const tintOf = (depth: number, red: number) =>
  far.reduce((tint, channel, i) => (tint << 8) | mix(mix(255, channel, depth), hurt[i]!, red), 0)

const colourOf = (hex: string) => Number.parseInt(hex.slice(1), 16)

/** Where bubbles rise, and how large they are. */
const bubbles = Array.from({ length: 16 }, (_, i) => ({
  x: ((i * 389) % 1500) - 750,
  start: (i * 211) % 900,
  size: 10 + ((i * 7) % 16),
}))
const bubbleSpeed = 40

interface Flash extends Point {
  at: number
}

/** Draws the water at one moment of the server's time: everything in it goes to the graphics card at once. */
export class WaterView extends Component {
  /** Shows where the gun aims. */
  marker: Point | null = null
  private readonly swarm = new Swarm('fishing-reef')
  private coins: readonly (CoinWay & { at: number })[] = []
  private flashes: readonly Flash[] = []

  constructor(
    private readonly water: Water,
    props: NodeProps = {},
  ) {
    super()
    new Node(props).attach(this)
    this.node.draw(this.swarm.drawing)
    this.until(this.swarm.end)
  }

  /** Coins fly from a dead fish to whoever killed it. */
  throwCoin(way: CoinWay, time: number) {
    this.coins = [...this.coins, { ...way, at: time }]
  }

  /** Light where a shot leaves, or where a fish dies. */
  flash(place: Point, time: number) {
    this.flashes = [...this.flashes, { ...place, at: time }]
  }

  clear() {
    this.coins = this.flashes = []
    this.marker = null
  }

  draw(time: number) {
    const { water } = this
    const seconds = time / 1000
    for (const fish of water.fishs) if (!fish.isDie) this.drawShadow(fish, seconds)
    for (const fish of water.fishs) if (!fish.isDie) this.drawFish(fish, seconds)
    this.drawBubbles(seconds)
    this.drawShots(time)
    this.drawFlashes(time)
    this.drawCoins(time)
    if (this.marker) this.swarm.put({ frame: 'fishing-aim', ...this.marker, angle: seconds * 0.8 })
    this.swarm.draw()
    stage.redraw()
  }

  private drawShadow(fish: Fish, seconds: number) {
    const body = bodyOf(fish, seconds)
    const { width } = body
    const { depth } = fishKinds[fish.type] ?? fishKinds[0]!
    body.x += Math.abs(width) * 0.04
    body.y -= Math.min(Math.abs(width) * 0.2, 34)
    this.swarm.put({ ...body, tint: dark, alpha: 0.36 * (1 - depth * 0.6) })
  }

  private drawFish(fish: Fish, seconds: number) {
    const body = bodyOf(fish, seconds)
    const { aura, depth } = fishKinds[fish.type] ?? fishKinds[0]!
    const { x, y } = fish
    if (aura) {
      const tint = colourOf(aura)
      const size = Math.max(fish.length, fish.breadth)
      const breath = 1 + 0.06 * Math.sin(seconds * 2 + fish.id)
      const light = { x, y, tint, light: true }
      this.swarm.put({
        ...light,
        frame: 'fishing-glow',
        width: size * 2 * breath,
        height: size * 2 * breath,
        alpha: 0.6,
      })
      if (fish.type === dragon)
        this.swarm.put({
          ...light,
          frame: 'fishing-rays',
          width: size * 2.8,
          height: size * 2.8,
          alpha: 0.32,
          angle: seconds * 0.15,
        })
    }
    const red = flashAt(seconds - fish.hurtAt / 1000)
    this.swarm.put({ ...body, tint: tintOf(depth, red), alpha: 1 - depth * 0.25 })
  }

  private drawBubbles(seconds: number) {
    for (const { x, start, size } of bubbles) {
      const way = (start + seconds * bubbleSpeed) % 900
      this.swarm.put({
        frame: 'fishing-bubble',
        x: x + 12 * Math.sin(seconds * 1.3 + start),
        y: way - 450,
        width: size,
        height: size,
        alpha: 0.75,
      })
    }
  }

  private drawShots(time: number) {
    for (const { hitAt, props, x, y, angle } of this.water.bullets) {
      const type = Math.min(Math.max(props.type, 1), 4) - 1
      if (hitAt === null) {
        this.swarm.put({ frame: numberedFrame('fishing-shot', type), x, y, angle })
        continue
      }
      const net = netAt((time - hitAt) / 1000)
      const size = 150 * net.scale
      const frame = numberedFrame('fishing-net', type)
      this.swarm.put({ frame, x, y, width: size, height: size, alpha: net.alpha, angle: net.angle })
    }
  }

  private drawFlashes(time: number) {
    this.flashes = this.flashes.filter(({ at }) => time - at < 220)
    for (const { x, y, at } of this.flashes) {
      const share = Math.max(time - at, 0) / 220
      const size = 70 + 120 * share
      const light = { x, y, width: size, height: size, tint: 0xfff0b0, light: true }
      this.swarm.put({ ...light, frame: 'fishing-glow', alpha: 1 - share })
    }
  }

  private drawCoins(time: number) {
    this.coins = this.coins.filter(({ at, wait }) => time - at < coinSeconds(wait) * 1000)
    for (const coin of this.coins) {
      const { x, y, scale } = coinAt(coin, (time - coin.at) / 1000)
      if (scale > 0) this.swarm.put({ frame: 'fishing-coin', x, y, width: 56 * scale, height: 56 * scale })
    }
  }
}

/** The picture of a fish as it lies in the water. Its back stays up, whichever way it swims. */
function bodyOf({ id, type, x, y, angle, bend, length }: Fish, seconds: number) {
  const frame = fishFrame(type)
  const kind = fishKinds[type] ?? fishKinds[0]!
  const { width } = frameOf(frame)
  const size = width * (length > 0 ? length / kind.length : 1)
  // While it turns around it is seen from the front for a moment.
  const facing = Math.min(Math.max(Math.cos(angle) * 5, -1), 1)
  const phase = (seconds / kind.beat) * 2 * Math.PI + id * 1.7
  const body = { frame, x, y, swing: kind.swing * size, phase }
  if (!kind.upright) return { ...body, width: size, height: size * facing, angle, bend: -bend * size * 0.2 }
  const lean = Math.sin(angle) * leaning * Math.sign(facing)
  return { ...body, width: size * facing, height: size, angle: lean }
}
