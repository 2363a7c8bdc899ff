import type { GameId } from '#core/config/games'
import type { Pushes } from '#core/net/HubSession'
import { HubError } from '#core/net/hubErrors'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'

/** The text of a "message". Some servers send only the text, others a record. Without a text the result is empty. */
export function textOf(told: unknown): string {
  if (typeof told !== 'object' || told === null) return told ? String(told) : ''
  const { Description, Message } = told as { Description?: string | null; Message?: string | null }
  return Description || Message || ''
}

/** What all games receive: messages for the player, and the news that he has signed in on another device. */
export const usualPushes = (gameId: GameId, say = (text: string) => PopupController.showNote(text)): Pushes => ({
  [MethodHubOnName.MESSAGE]: (told: unknown) => {
    const text = textOf(told)
    if (text) say(text)
  },
  [MethodHubOnName.OTHER_DEVICE]: (_: unknown, text: string) =>
    PopupController.showPopupOtherDevice(textOf(text) || HubError.ERROR_98_OTHER_DEVICE, gameId),
})
