import { StepPlayer } from '#core/kit/play/StepPlayer'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { type Chip, ChipLayer, type Point } from '#games/kit/ChipLayer'
import type { TableBet } from './bets'
import type { GateLook } from './GateView'
import type { LiveTable } from './LiveTable'
import type { PayoutTimes } from './rules'
import { seatIndex } from './seats'

/** The places where chips start and end. */
export interface ChipSpots {
  /** The first one is the player's own seat. */
  readonly seats: readonly Point[]
  /** The place for the chips of players without a seat. */
  readonly crowd: Point
  readonly dealer: Point
}

interface FieldSpots extends ChipSpots {
  /** The place from which the player throws a chip of this value. */
  ownChip(value: number): Point
}

interface Laid extends TableBet {
  readonly chip: Chip
}

interface Way {
  seconds?: number
  go(): void
}

const level = { x: 0, y: 0, angle: 0 }
const degree = Math.PI / 180

/** The chips of a gate leave one after another. From the sixth on all leave together. */
const stagger = { step: 0.1, most: 5 }

/** All chips on the table. When the round is over, a chip goes to the dealer or back to its owner. */
export class ChipField extends Component {
  private readonly layer: ChipLayer
  private readonly steps = new StepPlayer<Way>(way => way.go())
  private laid: Laid[] = []
  /** Shows at once how the round ended. Null while no chips are being paid. */
  private finish: (() => void) | null = null

  constructor(
    private readonly table: LiveTable,
    private readonly gates: readonly GateLook[],
    private readonly spots: FieldSpots,
    size: number,
  ) {
    super()
    this.layer = new ChipLayer(size)
    new Node({ children: [this.layer] }).attach(this)
    this.node.view.eventMode = 'none'
  }

  protected override onLoad() {
    this.node.attach(this.steps)
    this.addCleanup(this.table.on('bet', bet => this.throw(bet)))
    this.addCleanup(this.table.on('bets', bets => this.lay(bets)))
    this.addCleanup(this.table.on('settle', (...told) => this.settle(...told)))
    this.addCleanup(device.onForeground(() => this.finish?.()))
    this.lay(this.table.state.bets)
  }

  /** Puts down the chips of all bets without a flight, for players who come during a round. */
  private lay(bets: readonly TableBet[]) {
    this.removeAll()
    for (const bet of bets) this.put(bet, (home, to, size) => this.layer.lay(bet.value, home, to, size))
  }

  private removeAll() {
    this.finish = null
    this.steps.stop()
    this.cancelTimers()
    this.layer.clear()
    this.laid = []
  }

  private throw(bet: TableBet) {
    const { value } = bet
    const isOwn = bet.accountId === this.table.ownId
    this.put(bet, (home, to, size) =>
      loop.paused
        ? this.layer.lay(value, home, to, size)
        : this.layer.throw(value, home, to, { from: isOwn ? this.spots.ownChip(value) : home, size }),
    )
    AudioController.playSound(AudioTypes.CHIP_BET)
  }

  private put(bet: TableBet, make: (home: Point, to: Point, size?: number) => Chip) {
    const look = this.gates.find(one => one.gate === bet.gate)
    if (look) this.laid.push({ ...bet, chip: make(this.homeOf(bet.accountId), placeOn(look), look.chipSize) })
  }

  private homeOf(accountId: number): Point {
    const { seats, crowd } = this.spots
    return seats[accountId === this.table.ownId ? 0 : seatIndex(this.table.state.seats, accountId)] ?? crowd
  }

  private settle(winners: readonly number[], { lose, dealerPays, pay }: PayoutTimes, refunds: readonly number[]) {
    // On a hidden page nothing moves. Who comes back sees the winning gates, and no chips that are still being paid.
    this.finish = () => {
      this.removeAll()
      this.table.light(winners)
    }
    if (loop.paused) return this.finish()
    this.steps.play([
      { seconds: lose, go: () => {} },
      { seconds: dealerPays - lose, go: () => this.lose(winners, refunds) },
      { seconds: pay - dealerPays, go: () => this.dealerPays(winners) },
      { go: () => this.pay() },
    ])
  }

  private lose(winners: readonly number[], refunds: readonly number[]) {
    this.table.light(winners)
    const stay = [...winners, ...refunds]
    const losing = this.laid.filter(({ gate }) => !stay.includes(gate))
    this.laid = this.laid.filter(one => !losing.includes(one))
    this.sendAll(losing, () => this.spots.dealer)
  }

  private dealerPays(winners: readonly number[]) {
    for (const bet of this.laid.filter(({ gate }) => winners.includes(gate)))
      this.put(bet, (home, to, size) => this.layer.throw(bet.value, home, to, { from: this.spots.dealer, size }))
  }

  private pay() {
    this.finish = null
    this.sendAll(this.laid, ({ chip }) => chip.home)
    this.laid = []
  }

  private sendAll(laid: readonly Laid[], to: (one: Laid) => Point) {
    const ofGate = new Map<number, number>()
    for (const one of laid) {
      const at = ofGate.get(one.gate) ?? 0
      ofGate.set(one.gate, at + 1)
      this.after(Math.min(at, stagger.most) * stagger.step, () => this.layer.send(one.chip, to(one)))
    }
  }
}

/** A random point in the part of the gate that is meant for chips. */
function placeOn({ x, y, chips, tilt = level }: GateLook): Point {
  const place = {
    x: chips.x + (Math.random() - 0.5) * chips.width,
    y: chips.y + (Math.random() - 0.5) * chips.height,
  }
  const [cos, sin] = [Math.cos(tilt.angle * degree), Math.sin(tilt.angle * degree)]
  // Positive angles turn clockwise.
  return { x: x + tilt.x + place.x * cos + place.y * sin, y: y + tilt.y - place.x * sin + place.y * cos }
}
