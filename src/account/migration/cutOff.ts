import { type DulmOffCheckData, LobbyController } from '#core/controllers/LobbyController'
import { PopupController } from '#core/popups/PopupController'
import { DulmOffCheckCommand } from './commands'

/**
 * Asks whether the player has to move to the new site. The form reads the answer later. Null when the request failed.
 */
export async function checkCutOff(): Promise<DulmOffCheckData | null> {
  const answer = await DulmOffCheckCommand.execute()
  if (answer.ok) return LobbyController.setDulmOffCheckData(answer.data)
  PopupController.showMessageError(answer.message, answer.code)
  return null
}
