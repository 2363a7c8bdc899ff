/*
 * Offers deposits by text message for the operators that the server lists. Each opening reads the
 * prices and decides whether the page shows the offers or a notice that the service is closed.
 * Choosing a card shows its message, and the button passes that message to the phone or copies it.
 */
import { Config } from '#core/config'
import { faintIcon } from '#core/kit/largeIcon'
import { pageSize } from '#core/kit/tabbedWindow'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { space, stack } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { CardChoice, type CardOffer, operatorCodes } from '../kit/CardChoice'
import { valueNote } from '../kit/parts'
import { GetListSMSCommand } from './commands'
import { besideWidth, depositPage, formWidth } from './depositPage'

interface Offer extends CardOffer {
  message: string
}

function smsLayout() {
  const prices = new CardChoice<Offer>(besideWidth, pageSize.height, true)
  const phone = valueNote(formWidth, 'Gửi tới số')
  const message = valueNote(formWidth, 'Nội dung tin nhắn')
  const send = button({ text: 'GỬI TIN NHẮN', height: 84, width: formWidth })
  const open = depositPage(
    [phone.node, message.node, space(), send],
    [prices, faintIcon('icon-mobile-phone', { width: 180, height: 180 })],
  )
  const closed = text('Dịch vụ nạp SMS đang tạm đóng.', 'heading', { active: false })
  // The offers stay hidden until the first answer shows that an operator is available.
  open.active = false
  return { node: stack(pageSize, [open, closed]), prices, phone, message, send, open, closed }
}

/** Deposits by text message. The phone prepares the message, and the player sends it. No button of the portal opens it. */
export class SMSView extends Component {
  private number = ''

  constructor(private readonly ui = smsLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.prices.onChange = offer => {
      ui.message.show(offer?.message ?? '')
    }
    ui.send.onPress = () => void this.openSMSClicked()
  }

  protected override onEnable() {
    void this.getPrices()
  }

  private async getPrices() {
    const { ui } = this
    const answer = await this.whileAlive(GetListSMSCommand.execute())
    const operators = answer.ok ? entriesOf(answer.data.Data) : []
    // Finds the first known code that the answer contains. A failed read gives no operators, so
    // first stays undefined and the closed notice appears.
    const first = operatorCodes.find(code => operators.some(({ Telecom }) => Telecom === code))
    ui.open.active = first !== undefined
    ui.closed.node.active = first === undefined
    // The test of ok adds nothing at run time, but TypeScript needs it to allow reading the data
    // below.
    if (!answer.ok || !first) return
    this.number = answer.data.To
    ui.phone.show(this.number)
    // The lists follow the order of operatorCodes, so an operator missing from the answer still
    // keeps its place, without cards.
    ui.prices.cards = operatorCodes.map(code =>
      entriesOf(operators.find(({ Telecom }) => Telecom === code)?.cards).map(({ Value, Amount, Systax }) => ({
        value: Value,
        unit: 'VNĐ',
        price: `${Tool.formatNumber(Amount)} ${Config.currency()}`,
        message: Systax,
      })),
    )
    // The server's first operator is preferred. With known codes A, B and C, an answer listing C,
    // B selects C, while X, B selects B because X is unknown.
    ui.prices.operator = operatorCodes.find(code => code === operators[0]?.Telecom) ?? first
  }

  private async openSMSClicked() {
    const message = this.ui.prices.offer?.message
    if (!message) return
    // iOS expects the body after "&", other systems after "?". The message is encoded, so "A 10"
    // becomes "A%2010" and a "&" inside it cannot cut it short.
    const separator = device.system === 'iOS' ? '&' : '?'
    const address = `sms:${this.number}${separator}body=${encodeURIComponent(message)}`
    // Outside the native app the text is only copied, and success is reported only if the copying
    // worked.
    if (device.isNative) device.openUrl(address, ['sms'])
    else if (await Tool.copyToClipboard(message)) PopupController.showMessage('Đã sao chép nội dung tin nhắn nạp SMS.')
  }
}
