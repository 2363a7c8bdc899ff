/*
 * Shows the wallet's account, the text for the transfer and a short list of rates, and asks the
 * service for them again every minute while it is enabled. Each answer decides between two stacked
 * faces: the open one with list, slip and rules, or the closed one with just the message of the
 * failed answer.
 */
import { Config } from '#core/config'
import { moneyColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { entriesOf } from '#core/net/answer'
import { Component } from '#engine/component'
import { column, row, stack } from '#engine/layout'
import { label } from '#engine/widgets/label'
import { transferSlip } from '../kit/slip'
import { GetListViettelPayCommand, type ViettelPayOrders } from './commands'
import { besideWidth } from './depositPage'

/**
 * Seven rows of 53 take 371 of the list's height of 430.
 */
const mostRates = 7
/** The longest rule needs it to stay on one line. */
const width = 1000
/** The list of rates is as high as the slip beside it, and both have no empty part. */
const slipHeight = 430
const gap = 24
const refreshSeconds = 60

const rules = (currency: string) =>
  [
    'Lưu ý:',
    `- Nhập SAI: Số điện thoại, nội dung chuyển khoản sẽ không nhận được ${currency}`,
    '- Chỉ chuyển khoản tối thiểu 10.000.',
    '- Kiểm tra nội dung chuyển khoản trước khi thực hiện chuyển khoản.',
    `- Hệ thống sẽ tự động cộng ${currency} trong vòng 3 phút kể từ khi nhận được tiền trong tài khoản MoMo`,
  ].join('\n')

function viettelPayLayout() {
  const currency = Config.currency() ?? ''
  const rates = recordList<NonNullable<ViettelPayOrders['List']>[number]>({
    width: width - gap - besideWidth,
    height: slipHeight,
    rowHeight: 53,
    columns: [
      moneyColumn('Số tiền', rate => rate.Amount, { width: 140 }),
      moneyColumn(`${currency} nhận`, rate => rate.AmountReceive),
    ],
  })
  const slip = transferSlip(besideWidth, '', [
    { caption: 'Số tài khoản', copied: 'Đã sao chép số tài khoản.' },
    { caption: 'Nội dung chuyển khoản', copied: 'Đã sao chép nội dung chuyển khoản.', main: true },
  ])
  const notes = label({ text: rules(currency), style: 'caption', wrap: width - 8, align: 'left', lineHeight: 25 })
  // Both faces start inactive, so neither shows until the first answer has come.
  const open = column({ width, gap: 14, active: false }, [row({ width, gap }, [rates, slip.node]), notes])
  const closed = label({ style: 'heading', active: false, wrap: 700 })
  return { node: stack({ width, height: 568 }, [open, closed]), rates, slip, open, closed }
}

/**
 * A transfer to the portal's phone wallet. A list shows how much the player gets for each amount. No button of the
 * portal opens it.
 */
export class ViettelPayView extends Component {
  constructor(private readonly ui = viettelPayLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onEnable() {
    void this.getOrders()
    this.every(refreshSeconds, () => void this.getOrders())
  }

  /**
   * `onEnable` starts a new timer each time, so one left running would go on asking beside the
   * next.
   */
  protected override onDisable() {
    this.cancelTimers()
  }

  private async getOrders() {
    const { ui } = this
    const answer = await this.whileAlive(GetListViettelPayCommand.execute())
    // Exactly one face is active after each answer. A failed refresh therefore hides data that
    // were already shown, and the next good answer brings them back.
    ui.open.active = answer.ok
    ui.closed.node.active = !answer.ok
    if (!answer.ok) {
      ui.closed.text = answer.message
      return
    }
    const { WalletAccount, WalletAccountName, Message, List } = answer.data.Orders
    // Rates after the seventh are dropped, in the order in which the service sends them.
    ui.rates.records = entriesOf(List).slice(0, mostRates)
    // The two values follow the order of the slip's lines: first the account number, then the
    // transfer's text.
    ui.slip.show('icon-wallet', WalletAccountName, [WalletAccount, Message])
  }
}
