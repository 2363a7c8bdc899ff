import { LobbyController } from '#core/controllers/LobbyController'
import { type Answer, noAnswer, type Success } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'

/** A condition on a filled form, and what the player reads while it does not hold. */
export type Check = readonly [holds: unknown, text: string]

export interface Form<Data> {
  /** In the order in which the player meets them. */
  checks: readonly Check[]
  send: () => Promise<Answer<Data>>
  /** A refusal spends the captcha, whatever the reason was: the field gets a fresh one. */
  captcha?: { readonly alive: boolean; refresh(): Promise<void> }
}

/** Tells the player the first thing that is wrong; true when nothing is. */
export function passes(checks: readonly Check[]): boolean {
  const failed = checks.find(([holds]) => !holds)
  if (failed) PopupController.showMessageError(failed[1])
  return !failed
}

/** Checks a form and sends it under the busy overlay. None when something was wrong, which the player has read then. */
export async function submit<Data>({ checks, send, captcha }: Form<Data>): Promise<Success<Data> | null> {
  // The return key reaches a field that the overlay has only just covered.
  if (PopupController.isBusy || !passes(checks)) return null
  const answer = await PopupController.busyWhile(send())
  if (answer.ok) return answer
  PopupController.showMessageError(answer.message, answer.code)
  if (captcha?.alive) void captcha.refresh()
  return null
}

export interface Order<Data> extends Form<Data> {
  /** Called when the order was carried out, or may have been: what it was made of must not leave a second time. */
  spent?: () => void
}

/**
 * Submits an order of money. Once it has left, the account is read anew, however it ended: an answer that got lost may
 * have been a yes. Declare the command with `{ money: true }`, so that the player is told so, too.
 */
export const submitOrder = <Data>({ spent, ...form }: Order<Data>) =>
  submit({
    ...form,
    send: async () => {
      const answer = await form.send()
      LobbyController.refreshAccountInfo()
      if (answer.ok || answer.code === noAnswer) spent?.()
      return answer
    },
  })
