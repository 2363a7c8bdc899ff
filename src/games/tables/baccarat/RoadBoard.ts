import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
import type { Point } from '#games/kit/ChipLayer'
import { runsOf } from '#games/kit/charts/runs'
import { type RoadMark, RoadView, roadFrame } from '../kit/RoadView'
import { markDot, RoadCounts, roadBoard } from '../kit/roadBoard'
import { BacaratBetSite } from './rules'

/** A past round in the form that "gameHistory" sends. */
export interface RoadRecord {
  BigGateIDWin: number
  IsPlayerPair: boolean
  IsBankerPair: boolean
  HandValue: number
}

const marks: Readonly<Record<number, RoadMark>> = {
  [BacaratBetSite.PLAYER]: { colour: 'azure', letter: 'P' },
  [BacaratBetSite.TIE]: { colour: 'jade', letter: 'H' },
  [BacaratBetSite.BANKER]: { colour: 'red', letter: 'B' },
}

const sides = Object.values(marks)

const bigRoad = { columns: 12, rows: 5, step: 26 }
/** Both roads have the same middle, as the player sees one of them at a time. */
const roadMiddle = 22

/** A spot at a corner means a pair: blue for the player, red for the banker. */
function roundDot({ HandValue, IsPlayerPair, IsBankerPair }: RoadRecord, { colour }: RoadMark, place: Point) {
  const spot = (frame: FrameName, side: 1 | -1) => picture(frame, { width: 10, height: 10, x: side * 8, y: side * -8 })
  return new Node({
    ...place,
    children: [
      picture(roadFrame(colour), { width: 24, height: 24 }),
      text(String(HandValue), 'tag', { size: 17 }),
      IsPlayerPair && spot(roadFrame('azure'), -1),
      IsBankerPair && spot(roadFrame('red'), 1),
    ],
  })
}

/** Each column shows a run of equal results. The newest run is at the right, and the player can scroll to older ones. */
class BigRoad extends Component {
  private readonly content = new Node({ height: bigRoad.rows * bigRoad.step })
  private readonly view = scrollView({
    width: bigRoad.columns * bigRoad.step,
    height: bigRoad.rows * bigRoad.step,
    direction: 'horizontal',
    content: this.content,
  })
  private records: readonly RoadRecord[] = []

  constructor() {
    super()
    new Node({ y: roadMiddle, active: false, children: [this.view] }).attach(this)
  }

  show(shown: boolean) {
    this.node.active = shown
    this.draw(this.records)
  }

  draw(records: readonly RoadRecord[]) {
    this.records = records
    if (!this.node.active) return
    const { rows, step, columns } = bigRoad
    const runs = runsOf(records, ({ BigGateIDWin }) => BigGateIDWin, rows)
    const width = Math.max(runs.length, columns) * step
    this.content.destroyChildren()
    this.content.resize(width, this.content.height)
    for (const [column, run] of runs.entries())
      for (const [i, record] of run.entries()) {
        const mark = marks[record.BigGateIDWin]
        const x = width / 2 - (column + 0.5) * step
        // The last record of a run stands at the top.
        const y = (rows / 2 - 0.5 - (run.length - 1 - i)) * step
        if (mark) this.content.add(roundDot(record, mark, { x, y }))
      }
    this.view.scrollToEnd()
  }
}

/** Shows past rounds and how often each side has won. A button changes between single rounds and runs. */
export class RoadBoard extends Component {
  private readonly road = new RoadView({ columns: 10, rows: 4, step: 32, y: roadMiddle })
  private readonly big = new BigRoad()
  private readonly counts = new RoadCounts(
    sides.map(mark => markDot(mark, 28)),
    { gap: 20, x: -34 },
  )

  constructor() {
    super()
    const more = iconButton({ icon: 'icon-bar-chart', iconSize: 40, width: 72, caption: 'Soi cầu', x: 134, y: -68 })
    more.onPress = () => {
      this.road.node.active = !this.road.node.active
      this.big.show(!this.road.node.active)
    }
    roadBoard([this.road, this.big, this.counts, more]).attach(this)
  }

  draw(records: readonly RoadRecord[]) {
    if (records.length === 0) return
    const shown = records.slice(0, this.road.places).flatMap(({ BigGateIDWin }) => marks[BigGateIDWin] ?? [])
    this.road.show(shown)
    this.counts.show(sides.map(mark => shown.filter(one => one === mark).length))
    this.big.draw(records)
  }
}
