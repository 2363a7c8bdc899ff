/*
 * A page for withdrawing money as a prepaid card. NeededData loads the cards on offer, and its
 * show function turns them into one group for each operator. Choosing a card fills the slip, and
 * the button or the return key in the code field starts rutCardClicked, which sends the order and
 * asks for the offers again.
 */
import { getCardTypeByCode } from '#core/config/cards'
import { submitOrder } from '#core/kit/form'
import { otpChannels } from '#core/kit/OtpField'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { CardOffer } from '../kit/CardChoice'
import { cardPage } from '../kit/cardPage'
import { getCode } from '../kit/codes'
import { NeededData } from '../kit/NeededData'
import { BuyCardCommand, GetWithdrawCardsCommand } from './commands'

/**
 * Adds what the order needs to the value that is displayed, so the chosen offer is enough to buy
 * the card without another lookup.
 */
interface Offer extends CardOffer {
  id: number
  cardType: string
}

/** Pays money out as a prepaid phone card. */
export class CasoutCardView extends Component {
  private readonly cards

  constructor(private readonly ui = cardPage<Offer>({ channels: [otpChannels.bot] })) {
    super()
    ui.node.attach(this)
    this.cards = ui.node.attach(
      new NeededData({
        load: () => GetWithdrawCardsCommand.execute(),
        show: offers => {
          // A null operator still takes its place in the outer array, so the groups after it keep
          // their index. A card with id 7 and Amount 50000 becomes an offer with id 7, value 50000
          // and the operator's cardType.
          ui.cards.cards = (offers?.data ?? []).map(operator =>
            entriesOf(operator?.List).map(({ id, Amount }) => ({ id, cardType: operator!.cardType, value: Amount })),
          )
        },
        tell: note => (ui.cards.note = note),
        fresh: true,
      }),
    )
  }

  protected override onLoad() {
    // Handlers are attached here and not in the constructor, where only the nodes and the loading
    // are set up.
    const { ui } = this
    // When the choice is cleared, card is empty and the slip goes back to 0 without a name.
    ui.cards.onChange = card =>
      ui.slip.show(card?.value ?? 0, card ? `${getCardTypeByCode(card.cardType)} ${Tool.formatNumber(card.value)}` : '')
    ui.cards.onEmpty = () => this.cards.ask()
    ui.otp.onGetCode = () => getCode(ui.otp)
    ui.otp.onReturn = () => void this.rutCardClicked()
    ui.send.onPress = () => void this.rutCardClicked()
  }

  private async rutCardClicked() {
    const { ui } = this
    // The offer is read before the order starts, so the card that is checked is also the card that
    // is bought.
    const card = ui.cards.offer
    const otp = ui.otp.code
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [card, 'Vui lòng chọn mệnh giá.'],
        [otp, 'Vui lòng nhập mã OTP'],
      ],
      // The "!" relies on the check of the card above.
      send: () =>
        BuyCardCommand.execute({ card_amount: card!.value, card_type: card!.cardType, card_id: card!.id, otp }),
      spent: () => ui.otp.clearCode(),
    })
    // Asks again after success and failure alike, before the message is shown.
    this.cards.ask()
    if (answer) PopupController.showMessage(answer.message)
  }
}
