import { applyClip, type Clip } from './clips'
import { Component } from './component'
import { type Child, Node, type NodeProps } from './node'
import type { Movable } from './tween'

/** How a figure looks and moves. Its clips move the named parts that `draw` puts together. */
export interface FigureData {
  draw(skin: string): Child
  clips: Readonly<Record<string, Clip>>
}

interface Movement {
  name: string
  clip: Clip
  loop: boolean
}

interface Track {
  now: Movement
  time: number
  next: Movement[]
}

const posed = ['x', 'y', 'scaleX', 'scaleY', 'angle', 'opacity'] as const

/** A figure as it was drawn, with the pose that it returns to. */
class Look {
  readonly node = new Node()
  private readonly pose: (readonly [Node, Pick<Movable, (typeof posed)[number]>])[] = []

  constructor(drawing: Child) {
    this.node.add(drawing)
    this.keep(this.node)
  }

  reset() {
    for (const [node, pose] of this.pose) Object.assign(node, pose)
  }

  private keep(node: Node) {
    const { x, y, scaleX, scaleY, angle, opacity } = node
    this.pose.push([node, { x, y, scaleX, scaleY, angle, opacity }])
    for (const child of node.children) this.keep(child)
  }
}

/**
 * A thing that moves by named movements, several at a time on numbered tracks. Unknown names are ignored, so that a
 * figure may know fewer movements than its callers ask for.
 */
export class Figure extends Component {
  /** 2 moves twice as fast. */
  timeScale = 1
  /** Told at the end of every movement, and of every round of one that repeats. */
  onComplete: (track: number, name: string) => void = () => {}
  private readonly tracks = new Map<number, Track>()
  /** What was drawn once stays, since reels change their figures with every spin. */
  private readonly looks = new Map<FigureData, Map<string, Look>>()
  private look: Look | null = null
  private shown: FigureData | null = null
  private dressed = ''

  constructor(data: FigureData | null = null, props: NodeProps = {}) {
    super()
    new Node(props).attach(this)
    this.data = data
  }

  get data() {
    return this.shown
  }
  /** Another figure in the same place; none shows nothing. */
  set data(data: FigureData | null) {
    if (data === this.shown) return
    this.shown = data
    this.clearTracks()
    this.dress()
  }

  set skin(skin: string) {
    if (skin === this.dressed) return
    this.dressed = skin
    this.dress()
  }

  /** In place of what the track was playing, and of what was to follow. */
  play(track: number, name: string, loop = false) {
    const clip = this.shown?.clips[name]
    if (!clip) return
    this.tracks.set(track, { now: { name, clip, loop }, time: 0, next: [] })
    this.pose(clip, 0)
  }

  /** After what the track is playing; a movement that repeats first ends its round. */
  queue(track: number, name: string, loop = false) {
    const clip = this.shown?.clips[name]
    const playing = this.tracks.get(track)
    if (clip && playing) playing.next.push({ name, clip, loop })
    else this.play(track, name, loop)
  }

  /** Stops where it is. */
  clearTracks() {
    this.tracks.clear()
  }

  setToSetupPose() {
    this.look?.reset()
  }

  protected override update(seconds: number) {
    if (this.tracks.size === 0) return
    for (const [number, track] of [...this.tracks].sort(([a], [b]) => a - b)) {
      if (this.tracks.get(number) === track) this.step(number, track, seconds * this.timeScale)
    }
  }

  private step(number: number, track: Track, seconds: number) {
    const { name, clip, loop } = track.now
    track.time += seconds
    if (track.time < clip.seconds) return this.pose(clip, track.time)
    const next = track.next.shift()
    if (next) {
      track.time -= clip.seconds
      track.now = next
    } else if (loop) track.time %= clip.seconds || 1
    else this.tracks.delete(number)
    this.pose(track.now.clip, next || loop ? track.time : clip.seconds)
    this.onComplete(number, name)
  }

  private pose(clip: Clip, time: number) {
    if (this.look) applyClip(clip, this.look.node, time)
  }

  private dress() {
    const { shown, dressed } = this
    if (this.look) this.look.node.active = false
    this.look = null
    if (!shown) return
    const looks = this.looks.get(shown) ?? new Map<string, Look>()
    this.looks.set(shown, looks)
    this.look = looks.get(dressed) ?? new Look(shown.draw(dressed))
    looks.set(dressed, this.look)
    if (!this.look.node.parent) this.node.add(this.look.node)
    this.look.reset()
    this.look.node.active = true
  }
}

export const figure = (data: FigureData | null = null, props: NodeProps = {}) => new Figure(data, props)
