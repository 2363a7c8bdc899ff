import { popupWindow } from '#core/kit/PopupWindow'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { column, stack } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { richText } from '#engine/widgets/richText'
import { tabs } from '#engine/widgets/tabs'
import { commandsOf, type SessionResult } from '../history/commands'
import { opening } from '../opening'
import { nameOfSide, sideText } from '../sides'
import type { DiceTable } from '../table'
import { taiXiuGraphDice3View, taiXiuGraphDiceSumView } from './lineCharts'
import { taiXiuGraph100View, taiXiuGraphCatCauView } from './resultCharts'

const panel = { width: 1220, height: 672 }

function graphLayout() {
  const pages = [0, 1].map(page => column({ gap: 10, pin: { bottom: 26 }, active: page === 0 }, []))
  const choice = tabs({
    items: [
      { id: '0', text: 'Bảng cầu' },
      { id: '1', text: 'Biểu đồ' },
    ],
    pin: { left: 32, top: 62 },
  })
  const lbResult = richText({ width: 560, align: 'right', lines: 1, pin: { right: 40, top: 78 } })
  const window = popupWindow({ title: 'SOI CẦU', size: 'list', content: stack(panel, [choice, lbResult, ...pages]) })
  return { window, choice, pages, lbResult }
}

/** Past results in four charts. Some players look for patterns in them. */
export class TaiXiuGraphView extends Component {
  private readonly ui = graphLayout()

  constructor(private readonly table: DiceTable) {
    super()
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { choice, pages } = this.ui
    choice.onChange = id => {
      for (const [i, page] of pages.entries()) page.active = i === Number(id)
    }
    this.ui.lbResult.text = 'Đang tải...'
    this.after(opening, () => void this.fetch())
  }

  private async fetch() {
    const answer = await this.whileAlive(commandsOf(this.table).TXGetSoiCauCommand.execute())
    if (answer.ok) return this.draw(answer.data)
    this.ui.lbResult.text = 'Không tải được dữ liệu'
    PopupController.showMessageError(answer.message)
  }

  private draw(results: readonly SessionResult[]) {
    const { ui } = this
    const [newest] = results
    if (!newest) {
      ui.lbResult.text = 'Chưa có dữ liệu'
      return
    }
    const { BetSide, FirstDice, SecondDice, SessionId, ThirdDice } = newest
    ui.lbResult.pieces = [
      { text: `Phiên gần nhất: #${SessionId} `, colour: colour.mist },
      { ...sideText(BetSide), text: `${nameOfSide(BetSide)}(${FirstDice}-${SecondDice}-${ThirdDice})` },
    ]
    ui.pages[0]!.add(taiXiuGraph100View(results))
    ui.pages[0]!.add(taiXiuGraphCatCauView(results))
    ui.pages[1]!.add(taiXiuGraphDiceSumView(results))
    ui.pages[1]!.add(taiXiuGraphDice3View(results))
  }
}
