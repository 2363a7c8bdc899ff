import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { type RoadMark, RoadView } from '../kit/RoadView'

const even: RoadMark = { colour: 'azure', letter: 'C' }
const odd: RoadMark = { colour: 'red', letter: 'L' }

const isResult = (code: number) => Number.isInteger(code) && code >= 0 && code <= 4

/** Counts the results: even, odd and the four that pay more. Each result is the number of black coins. */
export function countsOf(codes: readonly number[]) {
  const count = (wins: (code: number) => boolean) => codes.filter(code => isResult(code) && wins(code)).length
  return {
    even: count(code => code % 2 === 0),
    odd: count(code => code % 2 === 1),
    fourUp: count(code => code === 4),
    fourDown: count(code => code === 0),
    threeDown: count(code => code === 1),
    threeUp: count(code => code === 3),
  }
}

/** Four small coins that show a result. */
const cluster = (blacks: number) =>
  new Node({
    width: 24,
    height: 24,
    children: [0, 1, 2, 3].map(i =>
      picture(i < blacks ? 'coin-black' : 'coin-white', {
        width: 12,
        height: 12,
        x: (i % 2) * 12 - 6,
        y: i < 2 ? 6 : -6,
      }),
    ),
  })

const dot = ({ colour, letter }: RoadMark) =>
  new Node({
    width: 24,
    height: 24,
    children: [picture(`road-${colour}`, { width: 24, height: 24 }), text(letter, 'tag', { size: 16 })],
  })

/** Shows past rounds and how often each gate has won. */
export class RoadBoard extends Component {
  private readonly road = new RoadView({ columns: 10, rows: 4, step: 32, y: 22 })
  private readonly counts = {
    even: text('0', 'strong', { size: 19 }),
    odd: text('0', 'strong', { size: 19 }),
    fourUp: text('0', 'strong', { size: 19 }),
    fourDown: text('0', 'strong', { size: 19 }),
    threeDown: text('0', 'strong', { size: 19 }),
    threeUp: text('0', 'strong', { size: 19 }),
  }

  constructor() {
    super()
    const { counts } = this
    const pair = (mark: Node, count: (typeof counts)['even']) => row({ gap: 2 }, [mark, count])
    new Node({
      x: 518,
      y: -284,
      width: 344,
      height: 190,
      children: [
        picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
        this.road,
        row({ gap: 9, y: -68 }, [
          pair(dot(even), counts.even),
          pair(dot(odd), counts.odd),
          pair(cluster(4), counts.fourUp),
          pair(cluster(0), counts.fourDown),
          pair(cluster(1), counts.threeDown),
          pair(cluster(3), counts.threeUp),
        ]),
      ],
    }).attach(this)
  }

  /** The newest result comes first. Each is the number of black coins. */
  draw(codes: readonly number[]) {
    const shown = codes.slice(0, this.road.places)
    this.road.show(shown.filter(isResult).map(code => (code % 2 ? odd : even)))
    if (shown.length === 0) return
    const counts = countsOf(shown)
    for (const name of Object.keys(this.counts) as (keyof typeof counts)[])
      this.counts[name].text = String(counts[name])
  }
}
