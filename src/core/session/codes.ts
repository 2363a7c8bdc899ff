import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { afterMs } from '#engine/wallclock'
import { GetOTPCommand } from './commands'

const notReachable = -4

/**
 * Milliseconds. The player can read the message before the page opens. Safari opens a page only within a second after
 * the press, and the request takes a part of it.
 */
const readingTime = 500

/**
 * Requests a one-time code and shows the result to the player. Returns true when a code was sent. While the code app is
 * not linked yet, `appAccount` names the player's account in it.
 */
export async function requestCode(channel: OTPType, appAccount = ''): Promise<boolean> {
  const answer = await GetOTPCommand.execute(
    Config.isAlternateEdition()
      ? { UserNameSafeNo: appAccount, Type: OTPType.TELEGRAM }
      : { PhoneNumber: appAccount, Type: channel },
  )
  if (answer.ok) {
    PopupController.showMessage(answer.message || 'Lấy OTP thành công')
    return true
  }
  PopupController.showMessageError(answer.message, answer.code)
  if (answer.code === notReachable && String(answer.data.Type) === OTPType.TELEGRAM)
    afterMs(readingTime, () => Config.openLink(Config.taiotpTarn()))
  return false
}

/** Requests a code in the way that the player has chosen in the field, and starts the waiting time. */
export function askForCode(field: { readonly channel: OTPType; begin(): void }) {
  field.begin()
  void requestCode(field.channel)
}

/** The only way in which this player can receive codes. Null when he has linked the code app: then he can choose. */
export function onlyCodeChannel(usual: OTPType = OTPType.SMS): OTPType | null {
  if (Config.isAlternateEdition()) return OTPType.TELE_SAFE
  return LoginController.getLoginResponse()?.PhoneSafeNo ? null : usual
}

/**
 * Opens the bot that sends codes. For a signed-in player the link contains his account's number. Returns false when the
 * bot's address is not known.
 */
export function openCodeBot(): boolean {
  const bot = LobbyController.getConfigServer()?.telegram_otp_bot
  if (bot) Config.openLink(LoginController.getLoginState() ? `${bot}?start=${LoginController.getUserId()}` : bot)
  else PopupController.showMessageError('Tính năng đang bảo trì!')
  return !!bot
}
