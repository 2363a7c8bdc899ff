/*
 * Lets fish cross the screen in a Water of its own, without a server. Each gets a random path of
 * 24 timed points, and `free` holds the time of the last one. Once that has passed, update() sends
 * the same fish on a new path, then moves the water and draws it.
 */
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import { WaterView } from '../table/WaterView'
import { fishKinds } from '../water/kinds'
import { Water } from '../water/Water'

/** x at which a fish is no longer visible. */
const outside = 1050

const swimmers = [1, 1, 1, 6, 6, 9, 11, 11, 7, 2, 21, 5]

/** Fish that swim behind the rooms. They are only decoration. */
export class Aquarium extends Component {
  private readonly water = new Water()
  private readonly view = new WaterView(this.water)
  private readonly free: number[] = []

  constructor() {
    super()
    this.view.node.attach(this)
  }

  protected override onLoad() {
    const start = now()
    // The starts lie up to 16 seconds back, for id 1 it is 7.919. A crossing takes at least 18, so
    // no fish has finished yet.
    const records = swimmers.map((_, id) => this.crossing(id, start - ((id * 7919) % 16_000)))
    this.water.load(records, 0, start)
    for (const { id, path } of records) this.free[id] = path.at(-1)!.t
  }

  protected override update() {
    const time = now()
    for (const fish of this.water.fishs) {
      if (time < this.free[fish.id]!) continue
      const record = this.crossing(fish.id, time)
      this.free[fish.id] = record.path.at(-1)!.t
      fish.setData(record, 0, time)
    }
    this.water.moveTo(time)
    this.view.draw(time)
  }

  private crossing(id: number, start: number) {
    const t = swimmers[id]!
    const { length: H, breadth: w } = fishKinds[t]!
    const side = id % 2 ? 1 : -1
    const [y, wave, seconds] = [Math.random() * 620 - 300, 20 + Math.random() * 50, 18 + Math.random() * 14]
    // x runs from one edge to the other: odd ids go from -1050 to 1050, even ones the opposite
    // way.
    const path = Array.from({ length: 24 }, (_, i) => ({
      t: start + (i / 23) * seconds * 1000,
      x: side * outside * ((2 * i) / 23 - 1),
      y: y + wave * Math.sin(i * 0.6),
    }))
    return { id, h: 1, t, H, w, dx: side, dy: 0, px: path[0]!.x, py: path[0]!.y, path }
  }
}
