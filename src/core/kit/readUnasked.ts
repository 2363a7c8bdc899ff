import type { Answer, Success } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'

/**
 * Waits for data that a page reads by itself, such as a new list after an order. Returns null when they do not come. The
 * player is told, but not while he reads another message: nobody may think that his order has failed because a list
 * could not be read afterwards.
 */
export async function readUnasked<Data>(request: Promise<Answer<Data>>): Promise<Success<Data> | null> {
  const answer = await request
  if (answer.ok) return answer
  PopupController.mentionError(answer.message, answer.code)
  return null
}
