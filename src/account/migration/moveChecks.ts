import type { DulmOffCheckData } from '#core/controllers/LobbyController'
import type { Check } from '#core/kit/form'
import type { NewAccount } from './commands'

/** The checks of the form, in the order of its fields. Fields that this player does not need are not checked. */
export function moveChecks(
  { UserName, NickName, Otp, Password }: NewAccount,
  repeated: string,
  { OtpNeed, UserType }: DulmOffCheckData,
): Check[] {
  const noPassword = UserType !== 1
  return [
    [UserName, 'Vui lòng nhập tên tài khoản mới'],
    [NickName, 'Vui lòng nhập tên nhân vật mới'],
    [!OtpNeed || Otp, 'Vui lòng nhập mã OTP'],
    [noPassword || Password, 'Vui lòng nhập mật khẩu'],
    [noPassword || repeated, 'Vui lòng nhập mật khẩu xác nhận'],
    [noPassword || repeated === Password, 'Mật khẩu xác nhận không đúng'],
    [NickName !== UserName, 'Tên nhân vật không được trùng với Tên đăng nhập'],
  ]
}
