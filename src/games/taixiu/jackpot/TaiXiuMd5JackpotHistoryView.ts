/*
 * Loads the past jackpots of the MD5 table once and shows them in pages of two cards. The request
 * waits until the opening delay is over, and its answer fills the percentages and the list. The
 * pager and the answer both lead to updatePage, which reuses the same two cards for each page.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import { pager } from '#engine/widgets/pager'
import { richText } from '#engine/widgets/richText'
import { opening } from '../opening'
import { TaiXiuBetSide } from '../records'
import { sideText } from '../sides'
import { type Md5JackpotSession, TXMD5GetHistoryJackpotCommand } from './commands'
import { JackpotCard } from './JackpotCard'

/** Past jackpots of the MD5 table. A page shows two of them. */
export class TaiXiuMd5JackpotHistoryView extends Component {
  private readonly cards = [new JackpotCard(), new JackpotCard()]
  private readonly pages = pager({ change: page => this.updatePage(page) })
  private readonly lblPercent = richText({ width: 500, align: 'center', lines: 1 })
  private sessions: readonly Md5JackpotSession[] = []

  constructor() {
    super()
    // The cards stay hidden until there is a session for them, also when the request fails.
    for (const card of this.cards) card.node.active = false
    const content = column({ gap: 14, height: 570, y: -16 }, [
      this.lblPercent,
      row({ gap: 24 }, this.cards),
      this.pages,
    ])
    popupWindow({ title: 'LỊCH SỬ HŨ', size: 'list', content }).node.attach(this)
  }

  protected override onLoad() {
    this.lblPercent.text = 'Đang tải...'
    this.after(opening, () => void this.fetch())
  }

  private async fetch() {
    const answer = await this.whileAlive(TXMD5GetHistoryJackpotCommand.execute())
    if (!answer.ok) {
      this.lblPercent.text = 'Không tải được dữ liệu'
      return PopupController.showMessageError(answer.message)
    }
    const { list, percentTai, percentXiu } = answer.data
    this.lblPercent.pieces = [
      sideText(TaiXiuBetSide.TAI),
      { text: ` ${percentTai}%          ` },
      sideText(TaiXiuBetSide.XIU),
      { text: ` ${percentXiu}%` },
    ]
    this.sessions = entriesOf(list)
    // The sessions must be stored first, because updatePage reads them. Pages are counted from 1.
    this.updatePage(1)
  }

  private updatePage(page: number) {
    const { cards, sessions } = this
    this.pages.show(page, Math.ceil(sessions.length / cards.length))
    for (const [i, card] of cards.entries()) {
      // Five sessions give three pages. Page 3 begins at index (3 - 1) × 2 = 4, and the second
      // card finds nothing at 5 and is hidden.
      const session = sessions[(page - 1) * cards.length + i]
      card.node.active = !!session
      if (session) card.updateItem(session)
    }
  }
}
