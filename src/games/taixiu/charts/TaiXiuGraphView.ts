import { listSize, popupWindow } from '#core/kit/PopupWindow'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { richText } from '#engine/widgets/richText'
import { tabbedPages } from '#games/kit/charts/tabbedPages'
import { commandsOf, type SessionResult } from '../history/commands'
import { opening } from '../opening'
import { nameOfSide, sideText } from '../sides'
import type { DiceTable } from '../table'
import { taiXiuGraph100View, taiXiuGraphCatCauView, taiXiuGraphDice3View, taiXiuGraphDiceSumView } from './resultCharts'

/** Past results in four charts. Some players look for patterns in them. */
export class TaiXiuGraphView extends Component {
  private readonly lbResult = richText({ width: 560, align: 'right', lines: 1, pin: { right: 40, top: 78 } })
  private readonly content = stack(listSize, [this.lbResult])

  constructor(private readonly table: DiceTable) {
    super()
    popupWindow({ title: 'SOI CẦU', size: 'list', content: this.content }).node.attach(this)
  }

  protected override onLoad() {
    this.lbResult.text = 'Đang tải...'
    this.after(opening, () => void this.fetch())
  }

  private async fetch() {
    const answer = await this.whileAlive(commandsOf(this.table).TXGetSoiCauCommand.execute())
    if (answer.ok) return this.draw(answer.data)
    this.lbResult.text = 'Không tải được dữ liệu'
    PopupController.showMessageError(answer.message)
  }

  private draw(results: readonly SessionResult[]) {
    const [newest] = results
    if (!newest) {
      this.lbResult.text = 'Chưa có dữ liệu'
      return
    }
    const { BetSide, FirstDice, SecondDice, SessionId, ThirdDice } = newest
    this.lbResult.pieces = [
      { text: `Phiên gần nhất: #${SessionId} `, colour: colour.mist },
      { ...sideText(BetSide), text: `${nameOfSide(BetSide)}(${FirstDice}-${SecondDice}-${ThirdDice})` },
    ]
    const pages = tabbedPages([
      { title: 'Bảng cầu', parts: [taiXiuGraph100View(results), taiXiuGraphCatCauView(results)] },
      { title: 'Biểu đồ', parts: [taiXiuGraphDiceSumView(results), taiXiuGraphDice3View(results)] },
    ])
    for (const page of pages) this.content.add(page)
  }
}
