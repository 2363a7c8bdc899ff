import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { now } from '#engine/wallclock'
import { picture } from '#engine/widgets/picture'
import type { LiveTable } from '../kit/LiveTable'
import type { PhiXeResult } from './rules'
import { braking, gateAt, placeAt, raceLength, ring, slotOf } from './track'

const medalSize = 58
const usualRace = 8
const swell = 1.2

interface Race {
  readonly from: number
  readonly length: number
  /**
   * The start time in milliseconds. The car follows the clock, so it arrives in time even if the page was hidden for a
   * while.
   */
  readonly began: number
  readonly time: number
}

/** Shows the ring of slots, and the car that drives to the winning slot. */
export class TrackView extends Component {
  private readonly slots = ring.map((place, i) =>
    picture(numberedFrame('phixe-medal', gateAt(i + 1)), { ...place, width: medalSize, height: medalSize }),
  )
  private readonly car = picture('phixe-car', placeAt(0))
  /** The place of the car, in slots from slot 1. Null until the server has sent the past races. */
  private at: number | null = null
  private race: Race | null = null
  /** The place of the car while it drives, in slots from slot 1. */
  private distance = 0

  constructor(private readonly table: LiveTable<PhiXeResult>) {
    super()
    new Node({ y: 14, children: [picture('phixe-track'), ...this.slots, this.car] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('result', result => this.show(result)))
    this.addCleanup(
      this.table.on('phase', phase => {
        if (phase === 'bet' || phase === 'open') for (const slot of this.slots) this.calm(slot.node)
        if (phase === 'open') return
        this.race = null
        const { result } = this.table.state
        if (phase === 'result' && result) this.win(slotOf(result))
      }),
    )
  }

  /**
   * Puts the car at the end of the last race, for a player who has just come. He does not see a race that is already
   * running.
   */
  stand(gate: number) {
    if (this.at !== null) return
    this.put(slotOf({ GateID: gate, Position: 1 }) || 1)
  }

  private show(result: PhiXeResult) {
    const slot = slotOf(result)
    if (!slot) return
    if (this.table.state.phase === 'result') this.win(slot)
    else if (this.at !== null) this.run(this.at, slot)
  }

  private run(from: number, slot: number) {
    AudioController.playSound(AudioTypes.CHIP_SELECT)
    const time = 1000 * (this.table.countdown.left || usualRace)
    this.race = { from, length: raceLength(from, slot), began: now(), time }
    this.at = slot - 1
  }

  protected override update() {
    if (!this.race) return
    const { from, length, began, time } = this.race
    const share = Math.min((now() - began) / time, 1)
    const before = Math.floor(this.distance)
    this.distance = from + length * braking(share)
    Object.assign(this.car.node, placeAt(this.distance))
    const entered = Math.floor(this.distance)
    if (entered !== before) this.bump(this.slots[entered % ring.length]!.node)
    if (share === 1) this.race = null
  }

  private bump(slot: Node) {
    stopTweens(slot)
    tween(slot).to({ scale: swell }, 0.06).to({ scale: 1 }, 0.2)
  }

  private win(slot: number) {
    this.race = null
    if (!slot) return
    this.put(slot)
    const { node } = this.slots[slot - 1]!
    stopTweens(node)
    tween(node).to({ scale: swell }, 0.2).to({ scale: 1 }, 0.2).forever()
  }

  private put(slot: number) {
    this.at = slot - 1
    this.distance = this.at
    Object.assign(this.car.node, placeAt(this.at))
  }

  private calm(slot: Node) {
    stopTweens(slot)
    slot.scale = 1
  }
}
