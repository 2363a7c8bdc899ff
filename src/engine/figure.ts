import { applyClip, type Clip } from './clips'
import { Component } from './component'
import { type Child, Node, type NodeProps } from './node'
import type { Movable } from './tween'

/** How a figure looks and moves. `draw` builds its parts, and the clips move them by their names. */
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

/** The drawn figure, and the pose in which it started. */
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
 * A figure with named movements. It can play several at the same time, each on its own numbered track. Unknown names
 * are ignored, so a figure needs only some of the movements.
 */
export class Figure extends Component {
  /** 2 is twice as fast. */
  timeScale = 1
  /** Called when a movement ends, and after each round of a movement that repeats. */
  onComplete: (track: number, name: string) => void = () => {}
  private readonly tracks = new Map<number, Track>()
  /** Drawn figures are kept and used again, because reels change their figures with every spin. */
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
  /** Changes the figure. Null shows nothing. */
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

  /** Plays a movement now. What the track was playing, and what was waiting, is dropped. */
  play(track: number, name: string, loop = false) {
    const clip = this.shown?.clips[name]
    if (!clip) return
    this.tracks.set(track, { now: { name, clip, loop }, time: 0, next: [] })
    this.pose(clip, 0)
  }

  /** Plays a movement after the present one. If the present one repeats, it finishes its round first. */
  queue(track: number, name: string, loop = false) {
    const clip = this.shown?.clips[name]
    const playing = this.tracks.get(track)
    if (clip && playing) playing.next.push({ name, clip, loop })
    else this.play(track, name, loop)
  }

  /** Stops all movements. The figure stays in its present pose. */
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
