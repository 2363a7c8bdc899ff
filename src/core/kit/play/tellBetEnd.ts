import { moneyOrderText } from '#core/net/answer'
import { type CallEnd, serverFault } from '#core/net/Calls'
import { HubError, hubErrorOf } from '#core/net/hubErrors'
import { PopupController } from '#core/popups/PopupController'

const lostBetText = 'Mất kết nối khi đang đặt cược. Vui lòng kiểm tra lại tiền cược của bạn!'

/** Shows a message when a bet was not taken. For a taken bet the table itself shows it. */
export function tellBetEnd(end: CallEnd) {
  if (end.is === 'cut') return PopupController.showMessageError(lostBetText)
  if (end.is === 'taken') return
  const isInDoubt = end.is === 'silent' || end.code === serverFault
  if (isInDoubt) return PopupController.showMessageError(moneyOrderText)
  const { text, shown } = hubErrorOf(end.code)
  // The other errors are shown by the hub for every call.
  if (shown === 'none') PopupController.showMessageError(text || HubError.ERROR_15_BET)
}
