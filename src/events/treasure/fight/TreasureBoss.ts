/*
 * Draws the boss from a single picture and moves it with three clips. `index` chooses the figure,
 * and `idle`, `hit` and `dead` play a clip on its "Body" node. `arrive` moves the outer node
 * instead, so the jump and the clips do not disturb each other.
 */
import { type Clip, tracksOf } from '#engine/clips'
import { Component } from '#engine/component'
import { cubicOut, quadIn, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'

const size = 350
const frames: readonly FrameName[] = ['treasure-boss-1', 'treasure-boss-2', 'dragon-green']
const hitSeconds = 0.3
/**
 * Used twice: the hit clip holds the boss aside for this time, and `hit` hides the red copy after
 * it.
 */
const flash = 0.1
const arrival = { from: { x: 853, y: -218 }, to: { x: -63, y: -250 }, seconds: 1, height: 100 }

const clip = (seconds: number, moves: Parameters<typeof tracksOf>[1]): Clip => ({
  seconds,
  tracks: tracksOf('Body', moves),
})

/**
 * The names "Body" and "Red" are used by the clips and by `hit`. The idle clip ends with the
 * values of its beginning, so its loop has no jerk.
 */
const figureOf = (frame: FrameName): FigureData => ({
  draw: () => {
    const look = (props: { name: string; tint?: string }) =>
      picture(frame, { ...props, width: size, height: size, y: size / 2 - 10 })
    const red = new Node({ name: 'Red', opacity: 0, children: [look({ name: 'Hurt', tint: '#ff3a2a' })] })
    return new Node({ name: 'Body', children: [look({ name: 'Look' }), red] })
  },
  clips: {
    idle: clip(2.2, {
      scaleY: [
        [0, 1],
        [1.1, 1.03, sineInOut],
        [2.2, 1, sineInOut],
      ],
      angle: [
        [0, -1.5],
        [1.1, 1.5, sineInOut],
        [2.2, -1.5, sineInOut],
      ],
    }),
    hit: clip(hitSeconds, {
      x: [
        [0, 14],
        [flash, 14],
        [hitSeconds, 0, cubicOut],
      ],
      angle: [
        [0, 5],
        [hitSeconds, 0, cubicOut],
      ],
    }),
    die: clip(1.1, {
      x: [
        [0, 14],
        [0.5, 60, cubicOut],
      ],
      angle: [
        [0, 4],
        [0.6, 84, quadIn],
      ],
      opacity: [
        [0, 255],
        [0.6, 255],
        [1.1, 0],
      ],
    }),
  },
})

/**
 * In the order of `frames`, so one index gives the same boss here and in `bossFace`.
 */
const figures = frames.map(figureOf)

export const bossFace = (index: number) => frames[index] ?? frames[0]!

/** The boss that guards a golden treasure. It stands on the place of its node. */
export class TreasureBoss extends Component {
  private readonly skeleton = figure(figures[0])

  constructor(props: NodeProps = {}) {
    super()
    const shadow = picture('treasure-shadow', { width: 320, height: 44 })
    new Node({ ...props, children: [shadow, this.skeleton] }).attach(this)
    this.idle()
  }

  /** 0, 1 or 2: each part of the road has its own boss. */
  set index(index: number) {
    this.skeleton.data = figures[index] ?? figures[0]!
    this.idle()
  }

  /** The boss jumps onto the road. */
  arrive() {
    const { from, to, seconds, height } = arrival
    const { node } = this
    Object.assign(node, { ...from, active: true })
    stopTweens(node)
    tween(node).run(seconds, time => {
      // The boss starts slowly and lands fast. At half time the share is 0.0625, so x is still
      // about 796. The last term is the arc: it reaches 100 at a share of 0.5 and is 0 at both
      // ends.
      const share = time ** 4
      node.x = from.x + share * (to.x - from.x)
      node.y = from.y + share * (to.y - from.y) + 4 * height * share * (1 - share)
    })
  }

  idle() {
    this.play('idle', true)
  }

  hit() {
    this.play('hit')
    // Without this the boss would not go back to its idle movement after the blow.
    this.skeleton.queue(0, 'idle', true)
    const red = this.skeleton.node.children.find(({ active }) => active)?.find('Body/Red')
    if (!red) return
    red.opacity = 190
    this.after(flash, () => {
      red.opacity = 0
    })
  }

  dead() {
    // No idle clip is queued here, because the boss has faded out at the end.
    this.play('die')
  }

  private play(name: string, loop = false) {
    this.skeleton.clearTracks()
    // The idle clip does not set x or opacity. Without this reset a boss would stay invisible
    // after the die clip.
    this.skeleton.setToSetupPose()
    this.skeleton.play(0, name, loop)
  }
}
