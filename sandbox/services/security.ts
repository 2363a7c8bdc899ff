/*
 * Manages one-time codes and what they protect: the linked phone, the linked code app and the
 * second step at sign-in. To link a phone, register-phone keeps the number in `phoneAsked`, GetOTP
 * can then send a code by SMS, and register-otp checks it and moves the number to `PhoneNumber`.
 * Only with a confirmed number can UpdateAuthenType change the second step. Both services work on
 * the same account object.
 */
import { OTPType } from '#core/config/otp'
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { anything, optional, text, whole } from '../fields'
import { checkCode } from '../portal/checks'
import { refuse } from '../refusal'
import { done, given } from '../replies'
import { service } from '../service'

const notReachable = -4

/** Refuses ways of sending a code that this player cannot receive. */
function checkChannel({ info, phoneAsked }: Account, channel: string, appAccount: string) {
  if (channel === OTPType.TELEGRAM && !info.TeleID)
    refuse(notReachable, 'Bạn chưa kết nối OTP Telegram', { Type: Number(channel) })
  // A number or name that came with the request is enough, because while the app is being linked
  // the account has neither stored yet.
  if (channel === OTPType.TELE_SAFE && !appAccount && !info.PhoneSafeNo && !info.UserNameSafeNo)
    refuse(notReachable, 'Bạn chưa liên kết App OTP', { Type: Number(channel) })
  // A number that is entered but not confirmed counts too; otherwise the code that confirms it
  // could not be requested.
  if (channel === OTPType.SMS && !info.PhoneNumber && !phoneAsked)
    refuse(notReachable, 'Bạn chưa xác thực số điện thoại.', { Type: Number(channel) })
}

const portal = service(SubdomainName.PORTAL, ({ codes, post }) => {
  const request = { PhoneNumber: optional(text), UserNameSafeNo: optional(text), Type: optional(text) }
  post('api/Otp/GetOTP', request, ({ input, player }) => {
    const channel = input.Type ?? OTPType.SMS
    // `||` also skips an empty phone number and goes on to the user name, which `??` would not do.
    checkChannel(player, channel, input.PhoneNumber || input.UserNameSafeNo || '')
    codes.issue(player, channel)
    return done({ Message: 'Mã OTP đã được gửi' })
  })

  const switching = { AuthenType: whole, AuthenTypeV2: whole, Otp: optional(text), OtpType: anything }
  post('api/Account/UpdateAuthenType', switching, ({ input, player }) => {
    if (!player.info.PhoneNumber) refuse(-1, 'Bạn chưa xác thực số điện thoại.')
    // Switching off needs a code, while switching on needs only the confirmed phone.
    if (input.AuthenType === 0) checkCode(codes, player, input.Otp ?? '')
    // Stores just 0 or 1: a requested 2 becomes 1. The portal asks for a code at sign-in when the
    // value is above 0.
    player.info.AuthenType = input.AuthenType === 0 ? 0 : 1
    return done({ Message: input.AuthenType === 0 ? 'Đã tắt đăng nhập OTP' : 'Đã bật đăng nhập OTP' })
  })

  post('api/Account/DeleteSecurity', { Otp: optional(text), OtpType: anything }, ({ input, player }) => {
    checkCode(codes, player, input.Otp ?? '')
    // The second step is switched off together with the phone, as it may only be used with a
    // confirmed number.
    Object.assign(player.info, { PhoneNumber: null, IsFirstUseOtp: 0, AuthenType: 0 })
    return done({ Message: 'Hủy số điện thoại thành công' })
  })

  const link = { PhoneNumber: optional(text), UserNameSafeNo: optional(text), Otp: text }
  post('api/Otp/OtpSafeLinkAccount', link, ({ input, player }) => {
    const { PhoneNumber = null, UserNameSafeNo = null } = input
    if (!PhoneNumber && !UserNameSafeNo) refuse(-1, 'Vui lòng nhập tài khoản App OTP')
    checkCode(codes, player, input.Otp)
    // Both fields are overwritten: linking by user name alone sets `PhoneSafeNo` to null, even if
    // a number was linked before.
    Object.assign(player.info, { PhoneSafeNo: PhoneNumber, UserNameSafeNo })
    return done({ Message: 'Liên kết App OTP thành công' })
  })
  post('api/Otp/OtpSafeUnLinkAccount', { Otp: text }, ({ input, player }) => {
    checkCode(codes, player, input.Otp)
    Object.assign(player.info, { PhoneSafeNo: null, UserNameSafeNo: null })
    return done({ Message: 'Hủy liên kết App OTP thành công' })
  })
  post('api/Otp/CheckSafeLinkAccount', { DeviceId: text, DeviceType: whole }, ({ player }) =>
    done({ OptLinkStatus: player.info.PhoneSafeNo ? 1 : 0, Status: 1 }),
  )
})

/** Links a phone: first the player enters his number, then the code that was sent to it. */
const phone = service(SubdomainName.API, ({ accounts, codes, post }) => {
  post('api/v1/verify/register-phone', { phone: text }, ({ input, player }) => {
    // Allows an optional plus and 9 to 13 digits, without spaces or dashes.
    if (!/^\+?\d{9,13}$/.test(input.phone)) refuse(-1, 'Số điện thoại không hợp lệ')
    // `info` is compared by identity, so a player may enter his own number again, but not one that
    // another account has confirmed.
    if (accounts.list().some(({ info }) => info.PhoneNumber === input.phone && info !== player.info))
      refuse(-1, 'Số điện thoại đã được sử dụng')
    player.phoneAsked = input.phone
    return given(null, 'Vui lòng nhập mã OTP để xác thực')
  })
  post('api/v1/verify/register-otp', { otp: text }, ({ input, player }) => {
    if (!player.phoneAsked) refuse(-1, 'Vui lòng nhập số điện thoại')
    checkCode(codes, player, input.otp)
    Object.assign(player.info, { PhoneNumber: player.phoneAsked, IsFirstUseOtp: 1 })
    // The number is used up, so repeating register-otp is refused until a number is entered again.
    player.phoneAsked = null
    return given(null, 'Xác thực số điện thoại thành công')
  })
})

export default [portal, phone]
