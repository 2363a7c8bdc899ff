import { Component } from './component'
import { backOut, type Ease, linear, quadIn } from './ease'
import type { Node } from './node'
import type { Movable } from './tween'

/** The value that is reached at this second. The ease describes the way from the key before. */
export type Key = readonly [seconds: number, value: number, ease?: Ease]

export interface Track {
  property: keyof Movable
  keys: readonly Key[]
  /** Path of the node that moves, below the animated node. Without it, the animated node itself moves. */
  path?: string
}

/** A movement written as a timeline. At given times it can also call a method of a component on the node. */
export interface Clip {
  seconds: number
  tracks: readonly Track[]
  loop?: boolean
  calls?: readonly (readonly [seconds: number, operation: string])[]
}

/** The tracks of one node, one for each property that changes. */
export const tracksOf = (path: string, moves: Partial<Record<keyof Movable, readonly Key[]>>): Track[] =>
  Object.entries(moves).map(([property, keys]) => ({ path, property: property as keyof Movable, keys }))

function valueAt(keys: readonly Key[], time: number): number {
  const next = keys.findIndex(([seconds]) => seconds > time)
  if (next < 0) return keys.at(-1)![1]
  if (next === 0) return keys[0]![1]
  const [from, start] = keys[next - 1]!
  const [to, end, ease = linear] = keys[next]!
  return start + (end - start) * ease((time - from) / (to - from))
}

export function applyClip(clip: Clip, node: Node, time: number) {
  for (const { path, property, keys } of clip.tracks) {
    const target = path ? node.find(path) : node
    if (target) target[property] = valueAt(keys, time)
  }
}

/** Movements that all popups use. */
const commonClips = {
  openPopup: {
    seconds: 0.22,
    tracks: [
      {
        property: 'scale',
        keys: [
          [0, 0.86],
          [0.22, 1, backOut],
        ],
      },
      {
        property: 'opacity',
        keys: [
          [0, 0],
          [0.12, 255],
        ],
      },
    ],
  },
  closePopup: {
    seconds: 0.12,
    tracks: [
      {
        property: 'scale',
        keys: [
          [0, 1],
          [0.12, 0.92, quadIn],
        ],
      },
      {
        property: 'opacity',
        keys: [
          [0, 255],
          [0.12, 0, quadIn],
        ],
      },
    ],
  },
  showDropdownMenu: {
    seconds: 0.14,
    tracks: [
      {
        property: 'scaleY',
        keys: [
          [0, 0.6],
          [0.14, 1, backOut],
        ],
      },
      {
        property: 'opacity',
        keys: [
          [0, 0],
          [0.1, 255],
        ],
      },
    ],
  },
  hideDropdownMenu: {
    seconds: 0.1,
    tracks: [
      {
        property: 'scaleY',
        keys: [
          [0, 1],
          [0.1, 0.8],
        ],
      },
      {
        property: 'opacity',
        keys: [
          [0, 255],
          [0.1, 0],
        ],
      },
    ],
  },
  openMessageFade: {
    seconds: 2,
    tracks: [
      {
        property: 'opacity',
        keys: [
          [0, 0],
          [0.2, 255],
          [1.6, 255],
          [2, 0],
        ],
      },
    ],
  },
} satisfies Record<string, Clip>

/** Seconds that "closePopup" lasts. A window is hidden or destroyed after them. */
export const closingTime = commonClips.closePopup.seconds

interface Playing {
  name: string
  clip: Clip
}

/** Earlier than the first call of any clip. */
const before = -1

/** Plays clips on its node by name. */
export class Animation extends Component {
  onEnd: (name: string) => void = () => {}
  private playing: Playing | null = null
  private time = 0
  /** All calls of the clip up to this second have been made. */
  private called = before

  constructor(private readonly clips: Readonly<Record<string, Clip>> = commonClips) {
    super()
  }

  /** Plays a clip from its beginning and stops the one before. Unknown names are ignored. */
  play(name: string) {
    const clip = this.clips[name]
    if (!clip) return
    this.playing = { name, clip }
    this.time = 0
    this.called = before
    applyClip(clip, this.node, 0)
  }

  stop() {
    this.playing = null
  }

  get isPlaying() {
    return this.playing !== null
  }

  protected override update(seconds: number) {
    const { playing } = this
    if (!playing) return
    const { clip, name } = playing
    this.time += seconds
    if (clip.loop && this.time >= clip.seconds) {
      this.runCalls(playing, clip.seconds)
      if (this.playing !== playing) return
      this.time %= clip.seconds
      this.called = before
    }
    applyClip(clip, this.node, this.time)
    this.runCalls(playing, this.time)
    if (this.playing !== playing || !this.activeInTree || this.time < clip.seconds) return
    this.playing = null
    this.onEnd(name)
  }

  private runCalls(playing: Playing, until: number) {
    for (const [at, operation] of playing.clip.calls ?? []) {
      if (at <= this.called || at > until) continue
      this.node.call(operation)
      // The call may have started another clip.
      if (this.playing !== playing) return
    }
    this.called = until
  }
}
