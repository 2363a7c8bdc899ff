/*
 * Draws the wheel with its two sets of numbers, one for the road and one for fights, and turns it
 * to a given value. `updateVQMM` selects the set and `showMulti` writes the multiplier; both only
 * change what is shown. `spinVQMM` looks the value up in the selected set, so the set must be
 * right before the turn starts. The hub button reports presses through callbacks and does not turn
 * the wheel by itself.
 */
import { HoldButton } from '#core/kit/HoldButton'
import { WheelTurn } from '#core/kit/WheelTurn'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { fieldOf, type Multi, restingAngle, vqmmFights, vqmmJumps } from '../wheel'

const radius = 222
/**
 * Degrees per field. Both lists have twelve values, and 360 / 12 = 30 must agree with the step
 * that `restingAngle` uses.
 */
const field = 30
const best = { size: 54, colour: colour.onGold }
const usual = { size: 42, colour: '#fff8e8' }

const strongest = Math.max(...vqmmFights)

const hubLooks = { up: 'treasure-hub', down: 'treasure-hub-down', off: 'treasure-hub-off' } as const

/** The numbers on the wheel. Each stands upright in its field. */
class Numbers {
  private readonly labels: readonly NumberLabel[]
  readonly node: Node

  constructor(
    private readonly values: readonly number[],
    y: number,
  ) {
    // The highest value gets the larger style. It is found before any multiplier is applied, so
    // the style stays right when `show` changes the texts.
    const most = Math.max(...values)
    this.labels = values.map(value => numberLabel({ y, maxWidth: 92, ...(value === most ? best : usual) }))
    // Each label sits at the height `y` in a node of its own that is turned about the middle. The
    // label with index 2 is therefore 60 degrees from the top.
    this.node = new Node({ children: this.labels.map((one, i) => new Node({ angle: i * field, children: [one] })) })
  }

  show(times: number) {
    this.labels.forEach((one, i) => {
      one.text = String(this.values[i]! * times)
    })
  }
}

/** The wheel: it decides the steps on the road and the damage in a fight. A button in its middle starts a spin. */
export class TreasureVQMMView extends Component {
  /** Called after a short press. `onHold` is called after a long one. */
  onSpin: () => void = () => {}
  onHold: () => void = () => {}
  private readonly spin = new HoldButton({
    frames: hubLooks,
    caption: 'Quay',
    // The callback is looked up at the moment of the press, so the owner can set it after the view
    // was built.
    tap: () => this.onSpin(),
    hold: () => this.onHold(),
  })
  private readonly face = picture('treasure-wheel-road', { width: 2 * radius, height: 2 * radius })
  private readonly steps = new Numbers(vqmmJumps, 172)
  private readonly damages = new Numbers(vqmmFights, 178)
  /**
   * Small tags such as X5 beside the damages. They have the same order as `vqmmFights`, so each
   * one gets the angle of its damage.
   */
  private readonly times = vqmmFights.map(damage =>
    text('', 'tag', { size: 24, colour: damage === strongest ? colour.onGold : colour.gold300, y: 140 }),
  )
  private readonly lbFightBoosts = new Node({
    children: this.times.map((one, i) => new Node({ angle: i * field, children: [one] })),
  })
  private readonly wheel = new Node({
    children: [this.face, this.steps.node, this.damages.node, this.lbFightBoosts],
  })
  private readonly rim = picture('treasure-rim', { width: 504, height: 504 })
  private readonly pointer = picture('treasure-pointer', { width: 70, height: 90, anchor: [0.5, 0.9], y: 283 })
  /** In a fight the pointer is a dagger. It is turned, because its picture is. */
  private readonly sword = new Node({
    y: 214,
    children: [picture('treasure-weapon-4', { width: 72, height: 72, y: 34, angle: -45 })],
  })
  private readonly title = text('QUAY', 'buttonGold', { size: 46, y: 12 })
  private readonly price = label({ style: 'buttonGold', size: 32, text: '1' })
  private readonly writing: Node
  private isSpinJump = true
  private readonly turn = new WheelTurn({
    wheel: this.wheel,
    rim: this.rim.node,
    lampStep: 15,
    field,
    // A function, because the pointer changes between road and fight while this object stays the
    // same.
    pointer: () => (this.isSpinJump ? this.pointer.node : this.sword),
  })

  constructor(props: NodeProps = {}) {
    super()
    const cost = new Node({
      y: -32,
      children: [picture('icon-carrot', { width: 34, height: 34, x: -19 }), this.price],
    })
    this.price.node.x = 16
    this.writing = new Node({ children: [this.title, cost] })
    this.spin.node.add(this.writing)
    const light = picture('glow', { width: 900, height: 900, tint: '#8a5cff', opacity: 90 })
    new Node({
      ...props,
      width: 504,
      height: 504,
      children: [light, this.rim, this.wheel, this.pointer, this.sword, this.spin],
    }).attach(this)
    this.node.attach(this.turn)
    // The number labels are made without text. These two calls fill them and leave one of the two
    // pointers visible.
    this.updateVQMM(true)
    this.showMulti(1)
  }

  set interactable(interactable: boolean) {
    this.spin.interactable = interactable
    this.writing.opacity = interactable ? 255 : 170
    for (const word of [this.title, this.price]) {
      word.colour = interactable ? colour.onGold : colour.mist
      word.hasShadow = interactable
    }
  }

  /** True shows the numbers for the road, false those for a fight. */
  updateVQMM(isJump: boolean) {
    // `spinVQMM` and the pointer function read this flag, so it has to change together with the
    // pictures.
    this.isSpinJump = isJump
    this.face.frame = isJump ? 'treasure-wheel-road' : 'treasure-wheel-fight'
    this.steps.node.active = isJump
    this.damages.node.active = !isJump
    this.lbFightBoosts.active = !isJump
    this.pointer.node.active = isJump
    this.sword.active = !isJump
  }

  showMulti(multi: Multi) {
    this.steps.show(multi)
    // Steps are shown multiplied, damages are not: with X10 the road shows 150 for 15, while a
    // fight shows 90 with the tag X10.
    this.damages.show(1)
    for (const one of this.times) one.text = multi === 1 ? '' : `X${multi}`
    this.price.text = String(multi)
  }

  /** Turns until this value is below the pointer. */
  spinVQMM(value: number, ended: () => void) {
    const fields = this.isSpinJump ? vqmmJumps : vqmmFights
    // `value` is the number before multiplication, because the lists hold only those. A damage of
    // 45 has index 3, so the wheel rests between -100 and -81. A field reaches 15 degrees to each
    // side and the chance moves the wheel by 10 at most, so it does not stop on a border.
    this.turn.turnTo(restingAngle(fieldOf(fields, value), Math.random()), ended)
  }
}
