import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { Point } from '#games/kit/ChipLayer'
import { BigRoad } from '../kit/BigRoad'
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

/** Both roads have the same middle, as the player sees one of them at a time. */
const roadMiddle = 22

/** A spot at a corner means a pair: blue for the player, red for the banker. */
function roundDot({ BigGateIDWin, HandValue, IsPlayerPair, IsBankerPair }: RoadRecord, place: Point) {
  const mark = marks[BigGateIDWin]
  if (!mark) return null
  const spot = (frame: FrameName, side: 1 | -1) => picture(frame, { width: 10, height: 10, x: side * 8, y: side * -8 })
  return new Node({
    ...place,
    children: [
      picture(roadFrame(mark.colour), { width: 24, height: 24 }),
      text(String(HandValue), 'tag', { size: 17 }),
      IsPlayerPair && spot(roadFrame('azure'), -1),
      IsBankerPair && spot(roadFrame('red'), 1),
    ],
  })
}

/** Shows past rounds and how often each side has won. A button changes between single rounds and runs. */
export class RoadBoard extends Component {
  private readonly road = new RoadView({ columns: 10, rows: 4, step: 32, y: roadMiddle })
  private readonly big = new BigRoad<RoadRecord>({
    columns: 12,
    rows: 5,
    step: 26,
    y: roadMiddle,
    active: false,
    sideOf: ({ BigGateIDWin }) => BigGateIDWin,
    dot: roundDot,
  })
  private records: readonly RoadRecord[] = []
  private readonly counts = new RoadCounts(
    sides.map(mark => markDot(mark, 28)),
    { gap: 20, x: -34 },
  )

  constructor() {
    super()
    const more = iconButton({ icon: 'icon-bar-chart', iconSize: 40, width: 72, caption: 'Soi cầu', x: 134, y: -68 })
    more.onPress = () => {
      this.road.node.active = !this.road.node.active
      this.big.node.active = !this.road.node.active
      this.drawBig()
    }
    roadBoard([this.road, this.big, this.counts, more]).attach(this)
  }

  draw(records: readonly RoadRecord[]) {
    if (records.length === 0) return
    const shown = records.slice(0, this.road.places).flatMap(({ BigGateIDWin }) => marks[BigGateIDWin] ?? [])
    this.road.show(shown)
    this.counts.show(sides.map(mark => shown.filter(one => one === mark).length))
    this.records = records
    this.drawBig()
  }

  private drawBig() {
    if (this.big.node.active) this.big.draw(this.records)
  }
}
