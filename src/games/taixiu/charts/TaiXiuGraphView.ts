/*
 * Shows a table's past results as a popup with two tabs of two charts each, below a line about the
 * newest session. `ChartsView` receives the table's command for fetching the results and `charts`,
 * which builds the parts from them.
 */
import { colour } from '#engine/widgets/colours'
import { richText } from '#engine/widgets/richText'
import { ChartsView } from '#games/kit/charts/ChartsView'
import { tabbedPages } from '#games/kit/charts/tabbedPages'
import { commandsOf, type SessionResult } from '../history/commands'
import { nameOfSide, sideText } from '../sides'
import type { DiceTable } from '../table'
import { taiXiuGraph100View, taiXiuGraphCatCauView, taiXiuGraphDice3View, taiXiuGraphDiceSumView } from './resultCharts'

function charts(results: readonly SessionResult[]) {
  // Needs at least one result, with the newest first. Dice 6, 6 and 5 end the line with `(6-6-5)`.
  const { BetSide, FirstDice, SecondDice, SessionId, ThirdDice } = results[0]!
  const newest = richText({
    width: 560,
    align: 'right',
    lines: 1,
    pin: { right: 40, top: 78 },
    pieces: [
      { text: `Phiên gần nhất: #${SessionId} `, colour: colour.mist },
      { ...sideText(BetSide), text: `${nameOfSide(BetSide)}(${FirstDice}-${SecondDice}-${ThirdDice})` },
    ],
  })
  const pages = tabbedPages([
    { title: 'Bảng cầu', parts: [taiXiuGraph100View(results), taiXiuGraphCatCauView(results)] },
    { title: 'Biểu đồ', parts: [taiXiuGraphDiceSumView(results), taiXiuGraphDice3View(results)] },
  ])
  return [newest, ...pages]
}

/** Past results in four charts. */
export class TaiXiuGraphView extends ChartsView<SessionResult> {
  constructor(table: DiceTable) {
    // `execute` is passed without its command object, so it must not depend on `this`.
    super(commandsOf(table).TXGetSoiCauCommand.execute, charts)
  }
}
