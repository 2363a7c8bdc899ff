/*
 * Sells phone cards for the portal's money. The loaded cards become offers, sorted by operator,
 * and choosing one writes its price and name into the summary. The order is sent with the one-time
 * code, and the cards are then loaded again whatever the outcome.
 */
import { Config } from '#core/config'
import { getCardTypeByCode } from '#core/config/cards'
import { OTPType } from '#core/config/otp'
import { submitOrder } from '#core/kit/form'
import { otpChannels } from '#core/kit/OtpField'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { askForCode, onlyCodeChannel } from '#core/session/codes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { text } from '#engine/widgets/label'
import { type CardOffer, operatorCodes } from '../kit/CardChoice'
import { cardPage } from '../kit/cardPage'
import { NeededData } from '../kit/NeededData'
import { described, type ExchangeCard, GetExchangeCardsCommand, RedeemCardCommand } from './commands'

/**
 * Carries the card from the server along with the offer, because the order needs its codes.
 */
interface Offer extends CardOffer {
  card: ExchangeCard
}

/**
 * The price is cut to a whole number: 10.000 at a rate of 1.15625 is 11.562,5 and becomes 11.562.
 * The offer and the summary both use this function, so they show the same price.
 */
const priceOf = ({ CardValue, ExchangeRate }: ExchangeCard) => Math.trunc(CardValue * ExchangeRate)

const offerOf = (card: ExchangeCard): Offer => ({
  card,
  value: card.CardValue,
  price: `Giá ${Tool.formatNumber(priceOf(card))}`,
})

/** The player buys phone cards with the portal's money. */
export class RedeemRewardView extends Component {
  private readonly cards

  constructor(
    private readonly ui = cardPage<Offer>(
      {
        channels: [{ value: OTPType.TELEGRAM, text: 'Telegram' }, otpChannels.app, otpChannels.sms],
        cooldownKey: '@TimeGetOTPRedeem',
      },
      text(`Lưu ý: Phí lấy OTP là 1.000 ${Config.currency()}`, 'caption'),
    ),
  ) {
    super()
    ui.node.attach(this)
    this.cards = ui.node.attach(
      new NeededData({
        load: () => GetExchangeCardsCommand.execute(),
        show: ({ list }) => {
          // Cards that are switched off are left out here, so they can't be chosen.
          const offered = entriesOf(list).filter(({ ExchangeStatus }) => ExchangeStatus)
          // One list for each operator, in the order of `operatorCodes`. An operator without cards
          // keeps an empty list, so the others don't move up.
          ui.cards.cards = operatorCodes.map(code =>
            offered.filter(({ OperatorCode }) => OperatorCode.includes(code)).map(offerOf),
          )
        },
        tell: note => (ui.cards.note = note),
      }),
    )
  }

  protected override onLoad() {
    const { ui } = this
    // Without an offer the sum is 0, which turns the summary dark again and empties its line.
    ui.cards.onChange = offer => {
      const name = offer && getCardTypeByCode(offer.card.OperatorCode)
      ui.slip.show(offer ? priceOf(offer.card) : 0, offer ? `${name} ${Tool.formatNumber(offer.value)}` : '')
    }
    ui.cards.onEmpty = () => this.cards.ask()
    ui.otp.onGetCode = () => askForCode(ui.otp)
    ui.otp.onReturn = () => void this.redeemClicked()
    ui.send.onPress = () => void this.redeemClicked()
  }

  /**
   * Only the code is cleared. The chosen card is left as it is.
   */
  protected override onEnable() {
    this.ui.otp.fixChannel(onlyCodeChannel(OTPType.TELEGRAM))
    this.ui.otp.clearCode()
  }

  private async redeemClicked() {
    const { ui } = this
    // Read once before the wait, so a later choice does not change the order that is being sent.
    const card = ui.cards.offer?.card
    const Otp = ui.otp.code
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [card, 'Vui lòng chọn mệnh giá.'],
        [Otp, 'Vui lòng nhập mã OTP'],
      ],
      send: async () => {
        // `card!` relies on the first check, which stops an order without a card.
        const reply = await RedeemCardCommand.execute({ CardCode: card!.CardCode, TeleCode: card!.OperatorCode, Otp })
        return described(reply)
      },
      // Here `submitOrder` is given the clearing of the code, while the bank page does it inside
      // `send`.
      spent: () => ui.otp.clearCode(),
    })
    this.cards.ask()
    if (answer) PopupController.showMessage(answer.message)
  }
}
