/*
 * Turns a list of past rounds into two tabs of charts: the winners as roads with counts and
 * shares, and the ranks of the dealt cards as lines. GraphView gives the command and the charts
 * function to ChartsView. charts cuts the list once, and the panels it builds work on that same
 * cut, so their counts, roads and lines cover the same rounds.
 */
import { column, row } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import { ChartsView } from '#games/kit/charts/ChartsView'
import { chartPanel, tallChartSize } from '#games/kit/charts/chartPanel'
import { dottedLine, lineSwitch, scrolled } from '#games/kit/charts/lineChart'
import { tabbedPages } from '#games/kit/charts/tabbedPages'
import { roadChart } from '../kit/BigRoad'
import { RoadView, roadFrame } from '../kit/RoadView'
import { DragonTigerGetSoiCauCommand } from './commands'
import { countsOf, markOf, type PastRound, sharesOf } from './marks'
import { DragonTigerBetSide, rankOf, sideNames } from './rules'

/** The largest number of rounds in the charts. */
const longest = 45
const shades = { dragon: colour.red500, tie: colour.jade300, tiger: colour.gold500 }

/**
 * A result without a mark gives null instead of a picture.
 */
const runs = (rounds: readonly PastRound[]) =>
  roadChart(rounds, {
    sideOf: ({ Result }) => Result,
    dot: ({ Result }, place) => {
      const mark = markOf(Result)
      return mark ? picture(roadFrame(mark.colour), { ...place, width: 34, height: 34 }) : null
    },
  })

/** How often each side has won, and its share without ties. */
function shares(rounds: readonly PastRound[]) {
  const counts = countsOf(rounds)
  const share = sharesOf(counts)
  // Without part, as for ties, the line has neither a percentage nor a bar. The conditions test
  // for undefined, so a share of 0 still shows both.
  const line = (name: string, count: number, shade: string, part?: number) =>
    column({ gap: 2, align: 'start' }, [
      row({ gap: 10 }, [
        text(`${name}: ${count}`, 'strong', { colour: shade, size: 22 }),
        part !== undefined && text(`${part}%`, 'caption'),
      ]),
      part !== undefined && progressBar({ width: 210, progress: part / 100, withText: false }),
    ])
  // With 20 dragon wins and 13 tiger wins the shares are 60% and 40%, since 39.4 is rounded up for
  // the tiger. Ties change only their own count.
  return [
    line('Rồng', counts.dragon, shades.dragon, share.dragon),
    line('Hổ', counts.tiger, shades.tiger, share.tiger),
    line('Hòa', counts.tie, shades.tie),
  ]
}

/** A line for the cards of each side. Ties have dots in another colour. */
function cardLines(rounds: readonly PastRound[]) {
  // The position given to the dot callback is looked up in rounds, so cards must keep the order
  // and length of rounds. Ranks run from 1 to 13, which are also the limits of the scale.
  const line = (cards: readonly number[], shade: string) =>
    dottedLine(
      cards.map(rankOf),
      [1, 13],
      shade,
      at => (rounds[at]?.Result === DragonTigerBetSide.HOA ? shades.tie : shade),
      tallChartSize,
    )
  const dragon = line(
    rounds.map(({ DragonCard }) => DragonCard),
    shades.dragon,
  )
  const tiger = line(
    rounds.map(({ TigerCard }) => TigerCard),
    shades.tiger,
  )
  // Undefined when there are no rounds; the texts below then fall back to empty strings.
  const [newest] = rounds
  return chartPanel(
    'Lá bài',
    [
      text(`Phiên gần nhất (#${newest?.SessionID ?? ''})`, 'caption', { maxWidth: 230 }),
      text(newest ? (sideNames[newest.Result] ?? '') : '', 'strong', {
        colour: newest?.Result === DragonTigerBetSide.HOA ? shades.tie : colour.gold300,
      }),
      lineSwitch('Rồng', shades.dragon, dragon),
      lineSwitch('Hổ', shades.tiger, tiger),
    ],
    scrolled(rounds.length, [dragon, tiger], tallChartSize),
    tallChartSize,
  )
}

function charts(past: readonly PastRound[]) {
  // The command delivers the newest round first, so the cut keeps the newest 45. That is also 15
  // columns times 3 rows, the size of the road below.
  const rounds = past.slice(0, longest)
  const road = new RoadView({ columns: 15, rows: 3, step: 40 })
  // An unknown result becomes an empty array, which flatMap drops, so it takes up no place in the
  // road.
  road.show(rounds.flatMap(({ Result }) => markOf(Result) ?? []))
  return tabbedPages([
    {
      title: 'Bảng cầu',
      parts: [chartPanel(`${rounds.length} phiên`, shares(rounds), runs(rounds)), chartPanel('Kết quả', [], road)],
    },
    { title: 'Lá bài', parts: [cardLines(rounds)] },
  ])
}

/** Shows past rounds in charts. */
export class GraphView extends ChartsView<PastRound> {
  constructor() {
    super(DragonTigerGetSoiCauCommand.execute, charts)
  }
}
