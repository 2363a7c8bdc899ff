import { type Clip, tracksOf } from '#engine/clips'
import { Component } from '#engine/component'
import { cubicOut, linear, quadOut, sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'

export const BunnyAnimationName = {
  IDLE: 'idle',
  IDLE_BOSS: 'idle_boss',
  JUMP0: 'jump0',
  JUMP1: 'jump1',
  KICK: 'kick',
  WIN: 'win',
} as const
export type BunnyAnimationName = (typeof BunnyAnimationName)[keyof typeof BunnyAnimationName]

const size = 164
const hopHeight = 100

type Moves = Parameters<typeof tracksOf>[1]

/** `feet` moves and turns the whole bunny around its feet, `body` around the middle of its body. */
const clip = (seconds: number, feet: Moves, body: Moves = {}): Clip => ({
  seconds,
  tracks: [...tracksOf('Feet', feet), ...tracksOf('Feet/Body', body)],
})

/** The body gets lower before the hop, long in the air, and low again on landing. */
const hopPose: Moves = {
  scaleY: [
    [0, 0.9],
    [0.12, 1.04, quadOut],
    [0.5, 0.97],
    [0.88, 1.05],
    [0.94, 0.9, quadOut],
    [1, 0.95],
  ],
  scaleX: [
    [0, 1.06],
    [0.12, 1, quadOut],
    [0.5, 1.08],
    [0.88, 1],
    [0.94, 1.08, quadOut],
    [1, 1.03],
  ],
}

const bunny: FigureData = {
  draw: () => {
    const body = picture('treasure-bunny', { name: 'Body', width: size, height: size, y: size / 2 - 8 })
    return new Node({ name: 'Feet', children: [body] })
  },
  clips: {
    [BunnyAnimationName.IDLE]: clip(2.6, {
      scaleY: [
        [0, 1],
        [0.7, 1.035, sineInOut],
        [1.4, 1, sineInOut],
        [2.1, 1.035, sineInOut],
        [2.6, 1, sineInOut],
      ],
      angle: [
        [0, 0],
        [1.3, 2, sineInOut],
        [2.6, 0, sineInOut],
      ],
    }),
    [BunnyAnimationName.IDLE_BOSS]: clip(0.9, {
      scaleY: [
        [0, 1],
        [0.45, 0.95, sineInOut],
        [0.9, 1, sineInOut],
      ],
      angle: [
        [0, 6],
        [0.45, 9, sineInOut],
        [0.9, 6, sineInOut],
      ],
    }),
    [BunnyAnimationName.JUMP0]: clip(1, hopPose, {
      angle: [
        [0, 0],
        [0.2, -11, quadOut],
        [0.85, 9, sineInOut],
        [1, 0],
      ],
    }),
    /** In long hops the bunny turns over in the air. */
    [BunnyAnimationName.JUMP1]: clip(1, hopPose, {
      angle: [
        [0, 0],
        [0.15, -14, quadOut],
        [0.85, 360, sineInOut],
        [1, 360],
      ],
    }),
    [BunnyAnimationName.KICK]: clip(1, {
      angle: [
        [0, 0],
        [0.3, -16, quadOut],
        [0.45, 20, cubicOut],
        [1, 0, sineInOut],
      ],
      scaleX: [
        [0, 1],
        [0.45, 1.08, cubicOut],
        [1, 1, sineInOut],
      ],
    }),
    [BunnyAnimationName.WIN]: clip(0.6, {
      y: [
        [0, 0],
        [0.3, 60, quadOut],
        [0.6, 0, t => t * t],
      ],
      scaleY: [
        [0, 0.88],
        [0.12, 1.06],
        [0.5, 1.04],
        [0.6, 0.88],
      ],
      angle: [
        [0, -6],
        [0.3, 6],
        [0.6, -6],
      ],
    }),
  },
}

const trail = (count: number, size: readonly [number, number]) =>
  particles({
    frames: ['title-star'],
    count,
    flow: 0.5,
    life: [0.35, 0.8],
    size,
    speed: [20, 90],
    direction: [200, 300],
    width: 40,
    height: 60,
    y: 40,
  })

/** The bunny stands on the place of its node. On the road it hops at the same place, and the road moves below it. */
export class Bunny extends Component {
  private readonly skeleton = figure(bunny)
  private readonly particleSmall = trail(16, [8, 16])
  private readonly particleBig = trail(36, [12, 26])

  constructor(props: NodeProps = {}) {
    super()
    new Node({ ...props, children: [this.particleSmall, this.particleBig, this.skeleton] }).attach(this)
    this.play(BunnyAnimationName.IDLE)
  }

  /** Kicks are played once. All other movements repeat. */
  play(name: BunnyAnimationName, speed = 1) {
    this.skeleton.clearTracks()
    this.skeleton.setToSetupPose()
    this.skeleton.timeScale = speed
    this.skeleton.play(0, name, name !== BunnyAnimationName.KICK)
  }

  idle() {
    stopTweens(this.skeleton.node)
    Object.assign(this.skeleton.node, { x: 0, y: 0 })
    this.particleSmall.stop()
    this.particleBig.stop()
    this.play(BunnyAnimationName.IDLE)
  }

  /** One hop over this number of mushrooms. At first the bunny moves ahead, then the road catches up. */
  hop(tiles: number, length: number, seconds: number) {
    const { node } = this.skeleton
    stopTweens(node)
    this.play(tiles >= 5 ? BunnyAnimationName.JUMP1 : BunnyAnimationName.JUMP0, 1 / seconds)
    if (tiles >= 10) this.particleBig.restart()
    else if (tiles > 1) this.particleSmall.restart()
    const ahead = Math.min(length, 400)
    tween(node).run(
      seconds,
      share => {
        const way = Math.sin((share * Math.PI) / 2)
        node.x = ahead * (way - share)
        node.y = 4 * hopHeight * way * (1 - way)
      },
      linear,
    )
  }
}
