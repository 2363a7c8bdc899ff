import { LobbyController } from '#core/controllers/LobbyController'
import { moneyOrderText, noAnswerText } from '#core/net/answer'
import { type CallEnd, isInDoubt } from '#core/net/Calls'
import { HubError, hubErrorOf } from '#core/net/hubErrors'
import { PopupController } from '#core/popups/PopupController'

const lostBetText = 'Mất kết nối khi đang đặt cược. Vui lòng kiểm tra lại tiền cược của bạn!'

/** For a bet or a purchase that got no answer. The balance is read again, because the money may be gone. */
export function tellDoubt() {
  LobbyController.refreshAccountInfo()
  PopupController.showMessageError(moneyOrderText)
}

/**
 * Shows a message when a bet was not taken. For a taken bet the table itself shows it. In trial play no money is at stake.
 */
export function tellBetEnd(end: CallEnd, isTrial = false) {
  if (end.is === 'cut') return PopupController.showMessageError(lostBetText)
  if (isInDoubt(end)) return isTrial ? PopupController.showMessageError(noAnswerText) : tellDoubt()
  if (end.is !== 'refused') return
  const { text, shown } = hubErrorOf(end.code)
  // The other errors are shown by the hub for every call.
  if (shown === 'none') PopupController.showMessageError(text || HubError.ERROR_15_BET)
}
