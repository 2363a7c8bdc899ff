/*
 * Draws two views of the past races: a row with the latest winners, and a chart that can be
 * scrolled, with one column per race and one line per car. The list arrives with the newest race
 * first. The row uses that order, while `droughts` turns it round, so the chart runs from the
 * oldest race at the left to the newest at the right. Races with an unknown gate are removed
 * before both.
 */
import type { Answer } from '#core/net/answer'
import { numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
import { ChartsView } from '#games/kit/charts/ChartsView'
import { lineThrough } from '#games/kit/charts/lineChart'
import { droughts } from './droughts'
import type { PastRace } from './RoadStrip'
import { carGates } from './rules'

/**
 * The width of a race's column and the height of a car's line.
 */
const step = { x: 56.2, y: 53 }
const size = { width: 1050, height: 500 }
const [winnersY, chartY] = [232, -56]
const shownWinners = 20
/** The number of races in a full list. The newest race is marked only if the list is full. */
const wholeList = 50

const medal = (gate: number, width: number, place = {}) =>
  picture(numberedFrame('phixe-medal', gate), { width, height: width, ...place })
/**
 * The height of a car's line, by its index in `carGates` and not by its gate: 250 - 62 = 188 for
 * car 0, 135 for car 1.
 */
const lineOf = (car: number) => size.height / 2 - 62 - car * step.y

/** For how many races each car has not won. The winners are connected by a line. */
function droughtChart(races: readonly PastRace[]) {
  // 50 races need 50 * 56.2 = 2810. Ten need only 562, so the content keeps the 1050 of the view.
  const width = Math.max(races.length * step.x, size.width)
  const xOf = (i: number) => (i + 0.5) * step.x - width / 2
  const table = droughts(races)
  const line = new Node()
  // The winner's count is the only 0 in a row, because `charts` lets only known gates through.
  // Without a 0, `indexOf` would give -1 and the point would lie above the first line.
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
  const view = scrollView({ ...size, x: 40, y: chartY, direction: 'horizontal', content, bar: true })
  // The newest race is at the right end.
  view.scrollToEnd()
  return view
}

function charts(past: readonly PastRace[]) {
  // `droughts` compares gates with `===`, so a gate that came as text must become a number first.
  const races = past.map(({ GateID }) => ({ GateID: Number(GateID) })).filter(({ GateID }) => carGates.includes(GateID))
  const winners = races.slice(0, shownWinners).map(({ GateID }) => medal(GateID, 48))
  return [
    picture('well', { width: 1156, height: 58, y: winnersY }),
    picture('well', { width: 1156, height: size.height + 10, y: chartY }),
    row({ gap: 6, y: winnersY }, winners),
    ...carGates.map((gate, car) => medal(gate, 42, { x: -546, y: lineOf(car) + chartY })),
    droughtChart(races),
  ]
}

/** Shows the last winners, and for how many races each car has not won. */
export class PhiXeGraphView extends ChartsView<PastRace> {
  constructor(load: () => Promise<Answer<PastRace[]>>) {
    super(load, charts)
  }
}
