import { Component } from '#engine/component'
import { RoadView } from '../kit/RoadView'
import { markDot, RoadCounts, roadBoard } from '../kit/roadBoard'
import { countsOf, markOf, type PastRound } from './marks'
import { DragonTigerBetSide } from './rules'

const { RONG, HOA, HO } = DragonTigerBetSide

/** Shows the last rounds, the newest first, and how often each side has won. Pressing a round opens its details. */
export class RoadStrip extends Component {
  /** The rounds in the order in which they are shown. */
  rounds: readonly PastRound[] = []
  private readonly road: RoadView
  private readonly counts = new RoadCounts(
    [RONG, HOA, HO].map(side => markDot(markOf(side)!, 28)),
    { gap: 26 },
  )

  constructor(openDetail: (index: number) => void) {
    super()
    this.road = new RoadView({
      columns: 10,
      rows: 4,
      step: 32,
      y: 22,
      press: index => {
        if (this.rounds[index]) openDetail(index)
      },
    })
    roadBoard([this.road, this.counts]).attach(this)
  }

  /** The server sends the oldest round first. */
  draw(history: readonly PastRound[]) {
    this.rounds = [...history].reverse().slice(0, this.road.places)
    this.road.show(this.rounds.flatMap(({ Result }) => markOf(Result) ?? []))
    const { dragon, tie, tiger } = countsOf(this.rounds)
    this.counts.show([dragon, tie, tiger])
  }
}
