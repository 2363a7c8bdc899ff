/*
 * Shows up to 18 past winners as a row of medals on a strip. The medals are made once, and `draw`
 * only changes their pictures and hides those that have no race.
 */
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { carGates } from './rules'

export interface PastRace {
  GateID: number
}

const places = 18
const step = 34.5

/** Shows the winners of the last races. The newest is at the left. */
export class RoadStrip extends Component {
  /**
   * Centres the row: the first medal is at (0.5 - 9) * 34.5 = -293.25, the last at 293.25.
   */
  private readonly medals = Array.from({ length: places }, (_, i) =>
    picture('phixe-medal-1', { x: (i + 0.5 - places / 2) * step, width: 32, height: 32, active: false }),
  )

  constructor() {
    super()
    new Node({
      y: -120,
      width: 640,
      height: 48,
      children: [picture('pill-50', { pin: { left: 0, right: 0 }, height: 50 }), ...this.medals],
    }).attach(this)
  }

  draw(races: readonly PastRace[]) {
    for (const [i, medal] of this.medals.entries()) {
      // A place without a race gives NaN, which is not among the gates, so its medal is hidden
      // just as for an unknown gate.
      const gate = Number(races[i]?.GateID)
      medal.node.active = carGates.includes(gate)
      if (medal.node.active) medal.frame = numberedFrame('phixe-medal', gate)
    }
  }
}
