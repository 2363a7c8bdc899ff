import { listSize, popupWindow } from '#core/kit/PopupWindow'
import type { Answer } from '#core/net/answer'
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { row, stack } from '#engine/layout'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
import { lineThrough } from '#games/kit/charts/lineChart'
import { droughts } from './droughts'
import type { PastRace } from './RoadStrip'
import { carGates } from './rules'

const step = { x: 56.2, y: 53 }
const size = { width: 1050, height: 500 }
const [winnersY, chartY] = [232, -56]
const shownWinners = 20
/** The number of races in a full list. The newest race is marked only if the list is full. */
const wholeList = 50

const medal = (gate: number, width: number, place = {}) =>
  picture(numberedFrame('phixe-medal', gate), { width, height: width, ...place })
const lineOf = (car: number) => size.height / 2 - 62 - car * step.y

/** Shows the last winners, and for how many races each car has not won. */
export class PhiXeGraphView extends Component {
  private readonly winners = row({ gap: 6, y: winnersY }, [])
  private readonly chart = new Node({ y: chartY + 6, ...size })
  private readonly hint = text('', 'body')

  constructor(private readonly load: () => Promise<Answer<PastRace[]>>) {
    super()
    const content = stack(listSize, [
      picture('well', { width: 1156, height: 58, y: winnersY }),
      picture('well', { width: 1156, height: size.height + 10, y: chartY }),
      this.winners,
      ...carGates.map((gate, car) => medal(gate, 42, { x: -546, y: lineOf(car) + chartY })),
      this.chart,
      this.hint,
    ])
    popupWindow({ title: 'SOI CẦU', size: 'list', content }).node.attach(this)
  }

  protected override onLoad() {
    void this.ask()
  }

  private async ask() {
    const answer = await this.load()
    if (!this.alive) return
    if (!answer.ok) this.hint.text = answer.message
    else if (!Array.isArray(answer.data) || answer.data.length === 0) this.hint.text = 'Chưa có dữ liệu'
    else this.draw(answer.data.filter(({ GateID }) => carGates.includes(GateID)))
  }

  private draw(races: readonly PastRace[]) {
    for (const { GateID } of races.slice(0, shownWinners)) this.winners.add(medal(GateID, 48))
    const width = Math.max(races.length * step.x, size.width)
    const xOf = (i: number) => (i + 0.5) * step.x - width / 2
    const table = droughts(races)
    const line = new Node()
    const points = table.map((counts, i) => ({ x: xOf(i), y: lineOf(counts.indexOf(0)) }))
    line.draw(lineThrough(points, colour.red500))
    const columns = table.map((counts, i) => {
      const isNewest = i === wholeList - 1
      return new Node({
        x: xOf(i),
        children: [
          text(String(i + 1), 'caption', { y: size.height / 2 - 22, colour: isNewest ? colour.gold300 : colour.mist }),
          ...counts.map((count, car) =>
            count === 0
              ? medal(carGates[car]!, 42, { y: lineOf(car) })
              : text(String(count), 'strong', { y: lineOf(car), size: 22 }),
          ),
        ],
      })
    })
    const content = new Node({ width, height: size.height, children: [line, ...columns] })
    const view = scrollView({ ...size, x: 40, y: -6, direction: 'horizontal', content, bar: true })
    this.chart.add(view.node)
    view.scrollToEnd()
  }
}
