import { BalanceController } from '#core/balance/BalanceController'
import { type Order, submitOrder } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'

/**
 * Takes a reward, a prize or a loan. Afterwards the player gets a message, and the new balance is shown. Returns true
 * when it was granted. Read the list of offers again in any case: without an answer, it may have been granted, too.
 */
export async function claim(order: Order<{ Balance?: number }>) {
  // A question must not stay open after a lost answer, either: it would order again.
  const answer = await submitOrder({ ...order, spent: () => PopupController.closePopup() })
  if (!answer) return false
  PopupController.showMessage(answer.message)
  BalanceController.readBalance(answer.data.Balance)
  return true
}
