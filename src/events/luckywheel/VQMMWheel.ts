import { rotateTo, WheelTurn } from '#core/kit/WheelTurn'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { type Picture, picture } from '#engine/widgets/picture'
import { radialFill } from '#engine/widgets/radialFill'
import type { SpinResult } from './commands'
import { bigPrizes, freeSpinPrizes } from './prizes'
import { bigField, bigRest, smallField, smallRest } from './spin'

/** In the picture of the wheel, the first prize is at the top. */
const prizesFace = bigField(1)
/** Some light stays on the won field. With more of it, the prize could not be read. */
const flash = { times: 3, seconds: 0.15, rest: 70 }

/** A ring that turns. When a field has won, it is lit, and all others are darker. */
class Ring extends Component {
  private readonly mark: Node
  private readonly light: Node

  constructor(face: Picture, light: Picture, fields: number) {
    super()
    const others = radialFill({
      width: face.node.width,
      colour: colour.ink,
      opacity: 102,
      share: 1 - 1 / fields,
      angle: 180 / fields,
    })
    this.light = light.node
    this.mark = new Node({ active: false, children: [others, light] })
    new Node({ children: [face, this.mark] }).attach(this)
  }

  /** The angle of the field that has won, or null. */
  set won(field: number | null) {
    const { light, mark } = this
    stopTweens(light)
    mark.active = field !== null
    if (field === null) return
    mark.angle = field
    light.opacity = 0
    const lit = tween(light)
    for (let i = 0; i < flash.times; i++)
      lit.to({ opacity: 255 }, flash.seconds).to({ opacity: flash.rest }, flash.seconds)
  }
}

/** Two rings that turn in opposite directions. The outer one has money, the inner one free spins. */
export class VQMMWheel extends Component {
  private readonly big = new Ring(
    picture('luckywheel-prizes', { angle: prizesFace }),
    picture('luckywheel-prize-won', { y: 246, additive: true }),
    bigPrizes.length,
  )
  private readonly small = new Ring(
    picture('luckywheel-spins'),
    picture('luckywheel-spin-won', { y: 120, additive: true }),
    freeSpinPrizes.length,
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
