import { BalanceController } from '#core/balance/BalanceController'
import { type Check, submit } from '#core/kit/form'
import type { Answer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'

/**
 * Takes a reward, a prize or a loan. The request is sent only once. Afterwards the player gets a message, and the new
 * balance is shown. Returns true when it was granted.
 */
export async function claim(send: () => Promise<Answer<{ Balance?: number }>>, checks: readonly Check[] = []) {
  const answer = await submit({ checks, send })
  if (!answer) return false
  PopupController.closePopup()
  PopupController.showMessage(answer.message)
  const { Balance } = answer.data
  if (Balance !== undefined) {
    BalanceController.setBalance(Balance)
  }
  return true
}
