import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { now } from '#engine/wallclock'
import { Reef } from '../draw/Reef'
import { fishKinds } from '../water/kinds'
import { Water } from '../water/Water'
import { WaterView } from './WaterView'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }

/** All kinds in rows, swimming to and fro. */
class Aquarium extends Component {
  private readonly water = new Water()
  private readonly view = new WaterView(this.water)

  constructor() {
    super()
    stack({ pin: everywhere }, [new Reef(), this.view]).attach(this)
    const start = now()
    const records = fishKinds.map(({ length, breadth }, i) => {
      const [x, y] = [((i % 7) - 3) * 190, (1.5 - Math.floor(i / 7)) * 170]
      const path = Array.from({ length: 60 }, (_, step) => ({
        t: start + step * 3000,
        x: x + (step % 2 ? 60 : -60),
        y: y + (step % 3) * 14,
      }))
      return { id: i + 1, h: 1, t: i, H: length, w: breadth, dx: 1, dy: 0, px: path[0]!.x, py: path[0]!.y, path }
    })
    this.water.load(records, 0, start)
    this.every(1.5, () => {
      this.view.throwCoin({ from: { x: 0, y: 0 }, to: { x: -400, y: -300 }, wait: 0.4, size: 1 }, now())
      for (const type of [1, 2, 3, 4])
        this.water.fire({
          x: -600 + type * 60,
          y: -340,
          angle: 0.8,
          born: now(),
          speed: 900,
          radius: 14,
          type,
          target: -1,
        })
    })
  }

  protected override update() {
    this.water.moveTo(now())
    this.view.draw(now())
  }
}

export const scenes = { fishingWater: () => new Aquarium() }
