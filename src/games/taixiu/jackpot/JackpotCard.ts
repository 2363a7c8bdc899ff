/*
 * Shows one won jackpot as a card: session, time, result, number of winners, amount and a list of
 * winners. The constructor builds the widgets once, and updateItem refills them, so one card can
 * serve many sessions as pages turn. Long lists begin with three winners, and a button opens the
 * rest.
 */
import { entriesOf } from '#core/net/answer'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { type ListRow, listView } from '#engine/widgets/listView'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import type { Md5JackpotSession } from './commands'

type Honour = NonNullable<Md5JackpotSession['vinhDanh']>[number]

const size = { width: 566, height: 444 }
const rowHeight = 44
/** How many winners are shown at first. */
const few = 3
/** How many rows fit at the same time when all are shown. */
const many = 5.5

/** One winner with his prize. */
class HonourRow implements ListRow<Honour> {
  private readonly stripe = picture('row-light', { pin: everywhere })
  private readonly lblNickname = richText({ width: 290, lines: 1 })
  private readonly lblCoin = richText({ width: 180, lines: 1, align: 'right', colour: colour.jade300 })
  readonly node = new Node({
    children: [this.stripe, row({ gap: 10 }, [this.lblNickname, this.lblCoin])],
  })

  updateItem({ coin, nickname }: Honour, index: number) {
    // Rows 0, 2 and 4 get the stripe. It is set both ways, so a row that gets another index does
    // not keep the old look.
    this.stripe.node.active = index % 2 === 0
    this.lblNickname.text = nickname ?? ''
    this.lblCoin.text = `+${Tool.formatNumber(coin)}`
  }
}

/** A session in which somebody has won the jackpot of the MD5 table. */
export class JackpotCard extends Component {
  private readonly lblSession = richText({ width: 250, lines: 1, colour: colour.gold300 })
  private readonly lblTime = richText({ width: 250, lines: 1, align: 'right', colour: colour.mist })
  private readonly lblResult = richText({ width: 250, lines: 1 })
  private readonly lblUserCount = richText({ width: 250, lines: 1, align: 'right', colour: colour.mist })
  private readonly lblJackpot = numberLabel({ size: 44 })
  /**
   * The height of 0 is only a start. Each call of show sets the real one before it fills the list.
   */
  private readonly vinhDanh = listView<Honour>({ width: 516, height: 0, rowHeight, makeRow: () => new HonourRow() })
  private readonly btnMore = button({ text: 'XEM THÊM', kind: 'night', height: 62, width: 220, pin: { bottom: 16 } })

  constructor() {
    super()
    stack(size, [
      picture('well', { pin: everywhere }),
      column({ gap: 10, pin: { top: 16 } }, [
        row({ gap: 10 }, [this.lblSession, this.lblTime]),
        row({ gap: 10 }, [this.lblResult, this.lblUserCount]),
        this.lblJackpot,
        this.vinhDanh,
      ]),
      this.btnMore,
    ]).attach(this)
  }

  updateItem({ jackpot, result, session, time, userCount, vinhDanh }: Md5JackpotSession) {
    const honours = entriesOf(vinhDanh)
    this.lblSession.text = `#${session}`
    this.lblTime.text = time ?? ''
    this.lblResult.text = `Kết quả ${result ?? ''}`
    this.lblUserCount.text = `${userCount} người thắng`
    this.lblJackpot.text = Tool.formatNumber(jackpot)
    this.show(honours.slice(0, few))
    // Exactly three winners are all visible already, so the button appears from four.
    this.btnMore.node.active = honours.length > few
    // The handler holds the winners of this session, so it has to be replaced with each update.
    // Otherwise a reused card would open the list of an earlier session.
    this.btnMore.onPress = () => {
      this.btnMore.node.active = false
      this.show(honours)
    }
  }

  private show(honours: readonly Honour[]) {
    // Three rows need 44 × 3 = 132, and fewer winners keep that height. With four or more the full
    // list gets 44 × 5.5 = 242, which leaves half of a sixth row in sight.
    this.vinhDanh.node.height = rowHeight * (honours.length > few ? many : few)
    this.vinhDanh.initialize(honours)
  }
}
