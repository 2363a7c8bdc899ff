import { Container, Sprite } from 'pixi.js'
import { Component } from '../component'
import { type FrameName, frameOf } from '../frames'
import { Node, type NodeProps } from '../node'

type Range = readonly [from: number, to: number]

export interface ParticlesProps extends Omit<NodeProps, 'layout' | 'children'> {
  frames: readonly FrameName[]
  /** How many fly at the same time. */
  count: number
  /** Seconds in which all of them start. With 0 they start together. */
  flow?: number
  /** How many seconds each one flies. */
  life?: Range
  size?: Range
  /** Speed in units per second. Directions are in degrees: 0 is upwards, and they grow clockwise. */
  speed?: Range
  direction?: Range
  /** Downwards, in units per second squared. */
  gravity?: number
  /** Degrees per second. */
  spin?: Range
}

interface Particle {
  sprite: Sprite
  /** Seconds since it started. Below 0 it has not started yet. */
  age: number
  life: number
  x: number
  y: number
  speedX: number
  speedY: number
  spin: number
}

const between = ([from, to]: Range) => from + Math.random() * (to - from)
/** The last part of the flight, in which a particle fades out. */
const fading = 0.3

/** Many small pictures that fly once, such as coins after a win. They start at random places in the node. */
export class Particles extends Component {
  private readonly drawing = new Container<Sprite>()
  private readonly particles: Particle[] = []
  private flying = false

  constructor(private readonly props: ParticlesProps) {
    super()
    new Node(props).attach(this)
    this.drawing.eventMode = 'none'
    this.node.draw(this.drawing)
  }

  /** Starts again, also while some are still flying. */
  restart() {
    const { count, flow = 0 } = this.props
    while (this.particles.length < count) this.particles.push(this.make())
    for (const particle of this.particles) this.launch(particle, -Math.random() * flow)
    this.flying = true
  }

  stop() {
    this.flying = false
    for (const { sprite } of this.particles) sprite.visible = false
  }

  protected override onDisable() {
    this.stop()
  }

  protected override update(seconds: number) {
    if (!this.flying) return
    const { gravity = 0 } = this.props
    this.flying = false
    for (const particle of this.particles) {
      const { sprite, life } = particle
      particle.age += seconds
      if (particle.age < life) this.flying = true
      sprite.visible = particle.age >= 0 && particle.age < life
      if (!sprite.visible) continue
      particle.speedY += gravity * seconds
      particle.x += particle.speedX * seconds
      particle.y += particle.speedY * seconds
      sprite.position.set(particle.x, particle.y)
      sprite.angle += particle.spin * seconds
      sprite.alpha = Math.min((life - particle.age) / (life * fading), 1)
    }
  }

  private make(): Particle {
    const sprite = new Sprite()
    sprite.anchor.set(0.5)
    this.drawing.addChild(sprite)
    return { sprite, age: 0, life: 0, x: 0, y: 0, speedX: 0, speedY: 0, spin: 0 }
  }

  private launch(particle: Particle, age: number) {
    const {
      frames,
      life = [1, 2],
      size = [20, 40],
      speed = [0, 0],
      direction = [0, 360],
      spin = [-90, 90],
    } = this.props
    const { x, y, width, height } = this.node.box
    const { sprite } = particle
    const turn = (between(direction) * Math.PI) / 180
    const way = between(speed)
    const frame = frameOf(frames[Math.floor(Math.random() * frames.length)]!)
    sprite.texture = frame.texture
    sprite.scale.set(between(size) / (frame.width || 1))
    sprite.angle = Math.random() * 360
    sprite.visible = false
    Object.assign(particle, {
      age,
      life: between(life),
      x: x + Math.random() * width,
      y: y + Math.random() * height,
      speedX: Math.sin(turn) * way,
      speedY: -Math.cos(turn) * way,
      spin: between(spin),
    })
  }
}

export const particles = (props: ParticlesProps) => new Particles(props)
