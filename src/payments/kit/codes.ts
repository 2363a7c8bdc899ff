import { OTPType } from '#core/config/otp'
import { LoginController } from '#core/controllers/LoginController'
import type { OtpField } from '#core/kit/OtpField'
import { PopupController } from '#core/popups/PopupController'
import { askForCode, openCodeBot } from '#core/session/codes'

/**
 * Requests a one-time code in the chosen way. The player needs a confirmed phone number. The bot sends its codes itself,
 * so it is only opened.
 */
export function getCode(field: OtpField) {
  if (Number(LoginController.getLoginResponse()?.IsFirstUseOtp) !== 1)
    return PopupController.showMessageError('Bạn chưa xác thực số điện thoại.')
  if (field.channel !== OTPType.TELEGRAM) askForCode(field)
  else if (openCodeBot()) field.begin()
}
