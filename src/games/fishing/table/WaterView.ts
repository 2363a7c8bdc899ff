import { Component } from '#engine/component'
import { type FrameName, frameOf, numberedFrame } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { stage } from '#engine/stage'
import { Sprite, Swarm } from '../draw/Swarm'
import type { Fish } from '../water/Fish'
import type { Point } from '../water/field'
import { fishKinds } from '../water/kinds'
import type { Water } from '../water/Water'
import { type CoinWay, coinAt, coinSeconds, flashAt, netAt } from './looks'

const far = [0x4f, 0x9a, 0xe6] as const
const hurt = [255, 54, 54] as const
const dragon = 24

const leaning = (20 * Math.PI) / 180

/** There is no picture for the eighth kind. It looks like the ninth. */
export const fishFrame = (type: number): FrameName => fishFrames[type] ?? fishFrames[9]!
const framesOf = (name: 'fishing-fish' | 'fishing-shadow') =>
  fishKinds.map((_, type) => numberedFrame(name, type === 8 ? 9 : type))
const fishFrames = framesOf('fishing-fish')
const shadowFrames = framesOf('fishing-shadow')

const mix = (from: number, to: number, share: number) => Math.round(from + (to - from) * share)
const tintOf = (depth: number, red: number) =>
  far.reduce((tint, channel, i) => (tint << 8) | mix(mix(255, channel, depth), hurt[i]!, red), 0)

const colourOf = (hex: string) => Number.parseInt(hex.slice(1), 16)

const types = [0, 1, 2, 3]
const shots = types.map(type => numberedFrame('fishing-shot', type))
const nets = types.map(type => numberedFrame('fishing-net', type))

/** Places and sizes of the bubbles. */
const bubbles = Array.from({ length: 16 }, (_, i) => ({
  x: ((i * 389) % 1500) - 750,
  y: 0,
  start: (i * 211) % 900,
  size: 10 + ((i * 7) % 16),
}))
const bubbleSpeed = 40

interface Flash extends Point {
  at: number
}

/** A fish that was killed. It turns over, rises and disappears. */
interface Corpse {
  at: number
  sprite: Sprite
}
const dyingTime = 600

/** Draws the water with everything in it, as it is at one time of the server's clock. */
export class WaterView extends Component {
  /** The place where the gun aims. */
  marker: Point | null = null
  private readonly swarm = new Swarm('fishing-reef')
  private readonly sprite = new Sprite()
  private arranged: readonly Fish[] = []
  /** The fish in drawing order. Small ones are in front, so that large ones do not hide them. */
  private order: Fish[] = []
  /** One for each fish. It is drawn twice, first as its shadow. */
  private readonly bodies: Sprite[] = []
  private coins: readonly (CoinWay & { at: number })[] = []
  private flashes: readonly Flash[] = []
  private dying: readonly Corpse[] = []

  constructor(
    private readonly water: Water,
    props: NodeProps = {},
  ) {
    super()
    new Node(props).attach(this)
    this.node.draw(this.swarm.drawing)
    this.addCleanup(this.swarm.end)
  }

  /** Coins fly from a dead fish to the player who has killed it. */
  throwCoin(way: CoinWay, time: number) {
    this.coins = [...this.coins, { ...way, at: time }]
  }

  /** A flash of light for a shot or a dead fish. */
  flash(place: Point, time: number) {
    this.flashes = [...this.flashes, { ...place, at: time }]
  }

  /** Call it before the fish is removed, because its place is needed. */
  killFish(fish: Fish, time: number) {
    const sprite = new Sprite()
    lay(sprite, fish, time / 1000)
    this.dying = [...this.dying, { at: time, sprite }]
    this.flash(fish, time)
  }

  clear() {
    this.coins = this.flashes = this.dying = []
    this.marker = null
  }

  draw(time: number) {
    const seconds = time / 1000
    this.arrange()
    // First all shadows are drawn and then all fish, so that no shadow falls on another fish.
    for (const [i, fish] of this.order.entries()) if (!fish.isDie) this.drawShadow(fish, this.bodies[i]!, seconds)
    for (const [i, fish] of this.order.entries()) if (!fish.isDie) this.drawFish(fish, this.bodies[i]!, seconds)
    this.drawDying(time)
    this.drawBubbles(seconds)
    this.drawShots(time)
    this.drawFlashes(time)
    this.drawCoins(time)
    if (this.marker) {
      const marker = this.sprite.show('fishing-aim', this.marker, 110)
      marker.angle = seconds * 0.8
      this.swarm.put(marker)
    }
    this.swarm.draw()
    stage.redraw()
  }

  private arrange() {
    const { fishs } = this.water
    if (fishs !== this.arranged) this.order = [...fishs]
    this.arranged = fishs
    this.order.sort(largestFirst)
    while (this.bodies.length < fishs.length) this.bodies.push(new Sprite())
  }

  private drawShadow(fish: Fish, body: Sprite, seconds: number) {
    lay(body, fish, seconds)
    body.frame = shadowFrames[fish.type] ?? shadowFrames[9]!
    const size = Math.abs(body.width)
    const { depth } = kindOf(fish)
    body.x += size * 0.04
    body.y -= Math.min(size * 0.2, 34)
    body.tint = 0xffffff
    body.alpha = 0.36 * (1 - depth * 0.6)
    this.swarm.put(body)
  }

  private drawFish(fish: Fish, body: Sprite, seconds: number) {
    const { x, y } = fish
    const { aura, depth } = kindOf(fish)
    if (aura) {
      const size = Math.max(fish.length, fish.breadth)
      this.drawLight('fishing-glow', fish, size * (2 + 0.12 * Math.sin(seconds * 2 + fish.id)), colourOf(aura), 0.6)
      if (fish.type === dragon) this.drawLight('fishing-rays', fish, size * 2.8, colourOf(aura), 0.32, seconds * 0.15)
    }
    body.frame = fishFrame(fish.type)
    body.x = x
    body.y = y
    body.tint = tintOf(depth, flashAt(seconds - fish.hurtAt / 1000))
    body.alpha = 1 - depth * 0.25
    this.swarm.put(body)
  }

  private drawDying(time: number) {
    this.dying = this.dying.filter(({ at }) => time - at < dyingTime)
    for (const { at, sprite } of this.dying) {
      const share = Math.max(time - at, 0) / dyingTime
      const corpse = this.sprite.show(
        sprite.frame,
        sprite,
        sprite.width * (1 - 0.35 * share),
        sprite.height * (1 - 0.35 * share),
      )
      corpse.y += 46 * share
      corpse.angle = sprite.angle + share * share * 2.6
      corpse.tint = tintOf(0, 0.35 * (1 - share))
      corpse.alpha = 1 - share ** 2
      this.swarm.put(corpse)
    }
  }

  private drawLight(frame: FrameName, place: Point, size: number, tint: number, alpha: number, angle = 0) {
    const light = this.sprite.show(frame, place, size)
    light.tint = tint
    light.alpha = alpha
    light.angle = angle
    light.light = true
    this.swarm.put(light)
  }

  private drawBubbles(seconds: number) {
    for (const bubble of bubbles) {
      const { start, size } = bubble
      const sprite = this.sprite.show('fishing-bubble', bubble, size)
      sprite.x += 12 * Math.sin(seconds * 1.3 + start)
      sprite.y = ((start + seconds * bubbleSpeed) % 900) - 450
      sprite.alpha = 0.75
      this.swarm.put(sprite)
    }
  }

  private drawShots(time: number) {
    for (const bullet of this.water.bullets) {
      const { hitAt, props, angle } = bullet
      const type = Math.min(Math.max(props.type, 1), 4) - 1
      const sprite = this.sprite.show(shots[type]!, bullet, 200, 60)
      sprite.angle = angle
      if (hitAt !== null) {
        const net = netAt((time - hitAt) / 1000)
        sprite.show(nets[type]!, bullet, 150 * net.scale)
        sprite.alpha = net.alpha
        sprite.angle = net.angle
      }
      this.swarm.put(sprite)
    }
  }

  private drawFlashes(time: number) {
    this.flashes = this.flashes.filter(({ at }) => time - at < 220)
    for (const flash of this.flashes) {
      const share = Math.max(time - flash.at, 0) / 220
      this.drawLight('fishing-glow', flash, 70 + 120 * share, 0xfff0b0, 1 - share)
    }
  }

  private drawCoins(time: number) {
    this.coins = this.coins.filter(({ at, wait }) => time - at < coinSeconds(wait) * 1000)
    for (const way of this.coins) {
      const coin = coinAt(way, (time - way.at) / 1000)
      if (coin.scale > 0) this.swarm.put(this.sprite.show('fishing-coin', coin, 56 * coin.scale))
    }
  }
}

const largestFirst = (a: Fish, b: Fish) => b.length - a.length || a.id - b.id

const kindOf = ({ type }: Fish) => fishKinds[type] ?? fishKinds[0]!

/** Fills in the picture of a fish. Its back is always up, in whichever direction it swims. */
function lay(body: Sprite, fish: Fish, seconds: number) {
  const { angle, length } = fish
  const kind = kindOf(fish)
  body.frame = fishFrame(fish.type)
  const size = frameOf(body.frame).width * (length > 0 ? length / kind.length : 1)
  // While it turns around, it looks thin for a moment, as if seen from the front.
  const facing = Math.min(Math.max(Math.cos(angle) * 5, -1), 1)
  body.x = fish.x
  body.y = fish.y
  body.swing = kind.swing * size
  body.phase = (seconds / kind.beat) * 2 * Math.PI + fish.id * 1.7
  body.width = kind.upright ? size * facing : size
  body.height = kind.upright ? size : size * facing
  body.angle = kind.upright ? Math.sin(angle) * leaning * Math.sign(facing) : angle
  body.bend = kind.upright ? 0 : -fish.bend * size * 0.2
}
