import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { after } from '#engine/wallclock'
import { GetOTPCommand } from './commands'

const notReachable = -4

/** Long enough to read why the page opens. */
const readingTime = 1000

/**
 * Asks for a one-time code and tells the player how it went; true when one is on its way. The code app is asked by the
 * account in it, while it is not linked yet.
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
    after(readingTime, () => Config.openLink(Config.taiotpTarn()))
  return false
}

/** The one way by which codes reach this player; none where the code app is linked, so that there is a choice. */
export function onlyCodeChannel(usual: OTPType = OTPType.SMS): OTPType | null {
  if (Config.isAlternateEdition()) return OTPType.TELE_SAFE
  return LoginController.getLoginResponse()?.PhoneSafeNo ? null : usual
}

/**
 * Opens the bot that hands out codes; it knows a signed-in player by the account's number, and asks a guest. False while
 * its address is not known.
 */
export function openCodeBot(): boolean {
  const bot = LobbyController.getConfigServer()?.telegram_otp_bot
  if (bot) Config.openLink(LoginController.getLoginState() ? `${bot}?start=${LoginController.getUserId()}` : bot)
  else PopupController.showMessageError('Tính năng đang bảo trì!')
  return !!bot
}
