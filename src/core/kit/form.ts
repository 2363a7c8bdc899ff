import { BalanceController } from '#core/balance/BalanceController'
import { readIfShort } from '#core/balance/funds'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { type Answer, noAnswer, refused, type Success } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import type { Button } from '#engine/widgets/button'
import { lockOrder } from './OtpCooldown'

/** A condition for a filled form, and the message that is shown when it is false. It can be empty. */
export type Check = readonly [holds: unknown, text: string]

export interface Form<Data> {
  /** Checked in this order. Put them in the order of the fields. */
  checks: readonly Check[]
  send: () => Promise<Answer<Data>>
  /** After a refusal a captcha cannot be used again, so the field loads a new one. */
  captcha?: { readonly alive: boolean; refresh(): Promise<void> }
}

/** Shows the message of the first condition that is false. Returns true when all conditions are true. */
export function passes(checks: readonly Check[]): boolean {
  const failed = checks.find(([holds]) => !holds)
  if (failed?.[1]) PopupController.showMessageError(failed[1])
  return !failed
}

/** Guests fill in forms, too. */
const sameSenderCheck = () => (LoginController.getLoginState() ? LoginController.samePlayerCheck() : () => true)

/**
 * Checks a form and sends it under the busy overlay. If a check fails or the server refuses, the player gets a message
 * and the result is null.
 */
export async function submit<Data>({ checks, send, captcha }: Form<Data>): Promise<Success<Data> | null> {
  // When the overlay has just covered the field, the return key can still reach it.
  if (PopupController.isBusy || !passes(checks)) return null
  const isSamePlayer = sameSenderCheck()
  const answer = await PopupController.busyWhile(send())
  // The next player must not be told what the last one has ordered.
  if (!isSamePlayer()) return null
  if (answer.ok) return answer
  PopupController.showMessageError(answer.message, answer.code)
  if (captcha?.alive) void captcha.refresh()
  return null
}

export interface Order<Data> extends Form<Data> {
  /** The button that sends the order. Null after a question, which must have closed already. */
  button: Button | null
  /** What the player must have, and the message if he has less. An old balance is read again before he gets it. */
  needs?: readonly [amount: number, text: string]
  /**
   * Called when the order was carried out or may have been. Clear the fields here, so that nothing is ordered twice.
   */
  spent?: () => void
  /** Called after a refusal or without an answer. Read again what the page shows: the money may have been moved. */
  recheck?: () => void
}

/**
 * Sends an order of money. Its button cannot be pressed again until the player has had 3 seconds to read the answer: a
 * second press would order twice, or its message would replace the answer. Afterwards the account is always read again:
 * if an answer is lost, the order may still have been carried out. Declare the command with `{ money: true }`, so that
 * the player gets the right message in that case.
 */
export async function submitOrder<Data>({ button, needs = [0, ''], spent, recheck, ...form }: Order<Data>) {
  // The return key in a field reaches the form also while its button waits.
  if (button && !button.interactable) return null
  return submit({
    ...form,
    send: async (): Promise<Answer<Data>> => {
      const isSamePlayer = sameSenderCheck()
      const [amount, text] = needs
      const reading = readIfShort(amount)
      // Only then: without a wait the button is locked at once, before a second press can reach the form.
      if (reading) await reading
      // The player may have signed out in the meantime. The next one must not pay for his order.
      if (!isSamePlayer() || BalanceController.getBalance() < amount) return refused(text)
      if (button) lockOrder(button)
      const answer = await form.send()
      // The next player may already have filled in the same fields.
      if (!isSamePlayer()) return answer
      if (button?.alive) lockOrder(button)
      LobbyController.refreshAccountInfo()
      if (answer.ok || answer.code === noAnswer) spent?.()
      if (!answer.ok) recheck?.()
      return answer
    },
  })
}
