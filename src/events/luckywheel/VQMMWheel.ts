import { rotateTo, WheelTurn } from '#core/kit/WheelTurn'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { type Picture, picture } from '#engine/widgets/picture'
import type { SpinResult } from './commands'
import { bigField, bigRest, smallField, smallRest } from './spin'

/** In the picture of the wheel, the first prize is at the top. */
const prizesFace = bigField(1)
const shade = { usual: '#ffffff', lost: '#9a9aa8' }
const flash = { times: 3, seconds: 0.15 }

/** A ring that turns, with a light on the field that has won. */
class Ring extends Component {
  private readonly light: Node

  constructor(
    private readonly face: Picture,
    won: Picture,
  ) {
    super()
    this.light = new Node({ active: false, children: [won] })
    new Node({ children: [face, this.light] }).attach(this)
  }

  /** Lights the field at this angle and makes the others darker. Null switches the light off. */
  set won(field: number | null) {
    const { face, light } = this
    stopTweens(light)
    light.active = field !== null
    face.tint = field === null ? shade.usual : shade.lost
    if (field === null) return
    light.angle = field
    light.opacity = 0
    const lit = tween(light)
    for (let i = 0; i < flash.times; i++) {
      lit.to({ opacity: 255 }, flash.seconds)
      if (i < flash.times - 1) lit.to({ opacity: 60 }, flash.seconds)
    }
  }
}

/** Two rings that turn in opposite directions. The outer one has money, the inner one free spins. */
export class VQMMWheel extends Component {
  private readonly big = new Ring(
    picture('luckywheel-prizes', { angle: prizesFace }),
    picture('luckywheel-prize-won', { y: 246, additive: true }),
  )
  private readonly small = new Ring(
    picture('luckywheel-spins'),
    picture('luckywheel-spin-won', { y: 120, additive: true }),
  )
  private readonly turn: WheelTurn

  constructor(props: NodeProps = {}) {
    super()
    const rim = picture('luckywheel-rim')
    const pointer = new Node({ y: 272, children: [picture('luckywheel-pointer', { y: 48 })] })
    new Node({
      ...props,
      children: [
        picture('rays', { width: 1050, height: 1050, tint: '#ffb83a', opacity: 70 }),
        picture('glow', { width: 980, height: 980, tint: '#ff9a3a', opacity: 110 }),
        rim,
        this.big,
        picture('luckywheel-spins-rim'),
        this.small,
        picture('luckywheel-shine'),
        picture('luckywheel-coin'),
        pointer,
      ],
    }).attach(this)
    const wheel = this.big.node
    // At the beginning the best prizes are below the pointer.
    wheel.angle = -bigField(1)
    this.small.node.angle = -smallField(1)
    this.turn = new WheelTurn({ wheel, rim: rim.node, lampStep: 360 / 32, field: 30, pointer: () => pointer })
    this.node.attach(this.turn)
  }

  /** Turns both rings until the won prizes are below the pointer. */
  spin({ PrizeID, FreeSpinID }: SpinResult, ended: () => void) {
    this.big.won = null
    this.small.won = null
    rotateTo(this.small.node, smallRest(FreeSpinID, Math.random()))
    this.turn.turnTo(
      bigRest(PrizeID, Math.random()),
      () => {
        this.big.won = bigField(PrizeID)
        this.small.won = smallField(FreeSpinID)
        ended()
      },
      false,
    )
  }
}
