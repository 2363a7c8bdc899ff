import { OTPType } from '#core/config/otp'
import { LoginController } from '#core/controllers/LoginController'
import type { OtpField } from '#core/kit/OtpField'
import { PopupController } from '#core/popups/PopupController'
import { openCodeBot, requestCode } from '#core/session/codes'

/** Lets a code come by the way chosen. The bot hands its codes out itself, to players whose phone is known. */
export function getCode(field: OtpField) {
  if (Number(LoginController.getLoginResponse()?.IsFirstUseOtp) !== 1)
    return PopupController.showMessageError('Bạn chưa xác thực số điện thoại.')
  if (field.channel !== OTPType.TELEGRAM) askForCode(field)
  else if (openCodeBot()) field.begin()
}

/** Has the portal send a code, whatever the way. */
export function askForCode(field: OtpField) {
  field.begin()
  void requestCode(field.channel)
}
