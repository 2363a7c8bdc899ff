import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { runsOf } from '#games/kit/charts/runs'
import { type RoadMark, RoadView, roadFrame } from '../kit/RoadView'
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

const bigRoad = { columns: 12, rows: 5, step: 34 }
const inside = { left: 0, right: 0, top: 0, bottom: 0 }

/**
 * Each column shows a run of equal results. A blue spot means that the player had a pair, a red one that the banker
 * had one.
 */
class BigRoad extends Component {
  private readonly cells = Array.from({ length: bigRoad.columns * bigRoad.rows }, (_, i) => {
    const [column, line] = [Math.floor(i / bigRoad.rows), i % bigRoad.rows]
    const dot = picture('road-none', { width: 30, height: 30 })
    const value = text('', 'tag', { size: 20 })
    const spots = (['azure', 'red'] as const).map((colour, at) =>
      picture(roadFrame(colour), { width: 13, height: 13, x: at ? 12 : -12, y: at ? -12 : 12 }),
    )
    return {
      dot,
      value,
      spots,
      node: new Node({
        x: 187 - column * bigRoad.step,
        y: (bigRoad.rows / 2 - 0.5 - line) * bigRoad.step,
        active: false,
        children: [dot, value, ...spots],
      }),
    }
  })

  constructor() {
    super()
    new Node({
      x: 478,
      y: -82,
      z: 10,
      width: 424,
      height: 196,
      active: false,
      children: [picture('panel', { pin: inside }), ...this.cells.map(({ node }) => node)],
    }).attach(this)
  }

  /** Draws the newest run at the right. */
  draw(records: readonly RoadRecord[]) {
    const columns = runsOf(records, ({ BigGateIDWin }) => BigGateIDWin, bigRoad.rows)
    for (const [i, { node, dot, value, spots }] of this.cells.entries()) {
      const run = columns[Math.floor(i / bigRoad.rows)] ?? []
      // The last record of a run stands at the top.
      const record = run[run.length - 1 - (i % bigRoad.rows)]
      const mark = record && marks[record.BigGateIDWin]
      node.active = !!mark
      if (!mark) continue
      dot.frame = roadFrame(mark.colour)
      value.text = String(record.HandValue)
      spots[0]!.node.active = record.IsPlayerPair
      spots[1]!.node.active = record.IsBankerPair
    }
  }
}

/** Shows past rounds and how often each side has won. A button also shows the rounds as runs. */
export class RoadBoard extends Component {
  private readonly road = new RoadView({ columns: 10, rows: 4, step: 32, y: 22 })
  private readonly big = new BigRoad()
  private readonly counts = Object.values(marks).map(mark => ({ mark, count: text('0', 'strong', { size: 22 }) }))

  constructor() {
    super()
    const totals = this.counts.map(({ mark, count }) =>
      row({ gap: 5 }, [
        new Node({
          width: 28,
          height: 28,
          children: [
            picture(roadFrame(mark.colour), { width: 28, height: 28 }),
            text(mark.letter, 'tag', { size: 18 }),
          ],
        }),
        count,
      ]),
    )
    const more = iconButton({ icon: 'icon-bar-chart', iconSize: 40, width: 72, caption: 'Soi cầu', x: 134, y: -68 })
    more.onPress = () => {
      this.big.node.active = !this.big.node.active
    }
    const board = new Node({
      x: 518,
      y: -284,
      width: 344,
      height: 190,
      children: [picture('well', { pin: inside }), this.road, row({ gap: 20, x: -34, y: -68 }, totals), more],
    })
    new Node({ z: 5, children: [board, this.big] }).attach(this)
  }

  draw(records: readonly RoadRecord[]) {
    if (records.length === 0) return
    const shown = records.slice(0, this.road.places).flatMap(({ BigGateIDWin }) => marks[BigGateIDWin] ?? [])
    this.road.show(shown)
    for (const { mark, count } of this.counts) count.text = String(shown.filter(one => one === mark).length)
    this.big.draw(records)
  }
}
