import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { type RoadMark, RoadView, roadFrame } from '../kit/RoadView'
import { countsOf, markOf, type PastRound } from './marks'
import { DragonTigerBetSide } from './rules'

const { RONG, HOA, HO } = DragonTigerBetSide

const dot = ({ colour, letter }: RoadMark) =>
  new Node({
    width: 28,
    height: 28,
    children: [picture(roadFrame(colour), { width: 28, height: 28 }), text(letter, 'tag', { size: 18 })],
  })

/** Shows the last rounds, the newest first, and how often each side has won. Pressing a round opens its details. */
export class RoadStrip extends Component {
  /** The rounds in the order in which they are shown. */
  rounds: readonly PastRound[] = []
  private readonly road: RoadView
  private readonly counts = { dragon: text('0', 'strong'), tie: text('0', 'strong'), tiger: text('0', 'strong') }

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
    const { counts } = this
    const totals = row({ gap: 26, y: -68 }, [
      row({ gap: 6 }, [dot(markOf(RONG)!), counts.dragon]),
      row({ gap: 6 }, [dot(markOf(HOA)!), counts.tie]),
      row({ gap: 6 }, [dot(markOf(HO)!), counts.tiger]),
    ])
    const well = picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } })
    new Node({ x: 518, y: -284, width: 344, height: 190, children: [well, this.road, totals] }).attach(this)
  }

  /** The server sends the oldest round first. */
  draw(history: readonly PastRound[]) {
    this.rounds = [...history].reverse().slice(0, this.road.places)
    this.road.show(this.rounds.flatMap(({ Result }) => markOf(Result) ?? []))
    const { dragon, tie, tiger } = countsOf(this.rounds)
    this.counts.dragon.text = String(dragon)
    this.counts.tie.text = String(tie)
    this.counts.tiger.text = String(tiger)
  }
}
