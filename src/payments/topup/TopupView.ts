/*
 * Lets the player choose a card's value, type its serial and code, and send it as an order. The
 * offers load through `NeededData`, which passes them to the card choice, and a chosen offer
 * updates the preview of the amount received. After an order with an answer, the view shows a
 * message and asks again how many bonus cards are left. That count is kept, because using up the
 * last bonus card makes the offers load again.
 */
import { GetTotalCardBonusCommand } from '#account/vip/commands'
import { submitOrder } from '#core/kit/form'
import { pageSize } from '#core/kit/tabbedWindow'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { space } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { CardChoice, type CardOffer } from '../kit/CardChoice'
import { NeededData } from '../kit/NeededData'
import { captioned, received } from '../kit/parts'
import { bonusOf } from './bonus'
import { ChargeCardCommand, type DepositCard, GetListCardCommand } from './commands'
import { besideWidth, depositPage, formWidth } from './depositPage'

interface Offer extends CardOffer {
  card: DepositCard
}

/**
 * `value` is what the order later sends as `card_amount`, while the price text shows what the
 * player receives.
 */
const offerOf = (card: DepositCard): Offer => ({
  card,
  value: card.Amount,
  price: `Nhận ${Tool.formatNumber(card.AmountReceive)}`,
})

function topupLayout() {
  const cards = new CardChoice<Offer>(besideWidth, pageSize.height)
  const serial = editBox({ placeholder: 'Nhập số seri' })
  const pin = editBox({ placeholder: 'Nhập mã thẻ' })
  const preview = received(formWidth)
  const bonusCards = text('', 'caption', { size: 21 })
  const send = button({ text: 'NẠP TIỀN', height: 84, width: formWidth })
  const node = depositPage(
    [captioned('Số seri', serial), captioned('Mã thẻ', pin), preview.node, space(), bonusCards, space(), send],
    [cards],
  )
  return { node, cards, serial, pin, preview, bonusCards, send }
}

/**
 * Deposits with a prepaid phone card. The service accepts the card at once, but the money comes later. The portal's hub
 * tells when it has arrived.
 */
export class TopupView extends Component {
  /**
   * Null until the first count arrives, so a first answer of 0 is not taken for a last bonus card
   * just used.
   */
  private bonusCount: number | null = null
  private readonly cards

  constructor(private readonly ui = topupLayout()) {
    super()
    ui.node.attach(this)
    this.cards = ui.node.attach(
      new NeededData({
        load: () => GetListCardCommand.execute(),
        // A null operator still becomes one entry of the outer list, so the operators after it
        // keep their index.
        show: operators => (ui.cards.cards = (operators ?? []).map(operator => entriesOf(operator?.List).map(offerOf))),
        tell: note => (ui.cards.note = note),
      }),
    )
  }

  protected override onLoad() {
    const { ui } = this
    // Without a chosen offer the preview falls back to 0.
    ui.cards.onChange = offer => ui.preview.show(offer?.card.AmountReceive ?? 0)
    ui.cards.onEmpty = () => this.cards.ask()
    ui.pin.onReturn = () => void this.topupClicked()
    ui.send.onPress = () => void this.topupClicked()
    void this.whileAlive(bonusOf('card')).then(ui.preview.showBonus)
  }

  protected override onEnable() {
    this.clear()
    void this.getTotalCardBonus()
  }

  private clear() {
    this.ui.serial.text = ''
    this.ui.pin.text = ''
  }

  /** The number of bonus cards decides how much the player gets for a card. */
  private async getTotalCardBonus() {
    const answer = await this.whileAlive(GetTotalCardBonusCommand.execute())
    if (!answer.ok) return
    const { TotalCard } = answer.data
    this.ui.bonusCards.text = `Thẻ khuyến mại còn lại: ${TotalCard}`
    // Only the step from 1 to 0 reloads the offers: 1 then 0 does, but null then 0 does not. The
    // old count must be compared before the next line overwrites it.
    if (this.bonusCount === 1 && TotalCard === 0) void this.cards.reload()
    this.bonusCount = TotalCard
  }

  private async topupClicked() {
    const { ui } = this
    // The choice is fixed at the press, while the serial and the code are read when `send` runs.
    const { operator, offer } = ui.cards
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [offer, 'Vui lòng chọn mệnh giá.'],
        [ui.serial.text, 'Vui lòng nhập seri thẻ.'],
      ],
      send: () =>
        ChargeCardCommand.execute({
          card_amount: offer!.value,
          card_type: operator,
          card_seri: ui.serial.text,
          card_code: ui.pin.text,
        }),
      spent: () => this.clear(),
    })
    // Stands before the test for an answer, so it also runs when the order gave none.
    this.cards.ask()
    if (!answer) return
    const accepted = 'Gửi thẻ thành công. Vui lòng chờ hệ thống xử lý...'
    PopupController.showMessage(answer.message || answer.data?.Description || accepted)
    // The view can be gone by the time the answer is there. The message is shown anyway, but the
    // count is only asked for a living view.
    if (this.alive) void this.getTotalCardBonus()
  }
}
