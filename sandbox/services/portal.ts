/*
 * Signs players in and out and reports their account data. A sign-in first finds the account, by
 * credentials or by a token from a link, and then either signs the device in or, if `AuthenType`
 * is above 0, only asks for a code. GetLoginOtp issues that code and LoginV2 checks it. Both take
 * the credentials again, so this service keeps no half-finished sign-in between the requests.
 */
import { HubName } from '#core/net/hubs'
import { SubdomainName } from '#core/net/subdomains'
import { optional, text, whole } from '../fields'
import { checkCode } from '../portal/checks'
import { accountReply, askForCode, checkCaptcha, checkCredentials, signedIn, topVP } from '../portal/signIn'
import { refuse } from '../refusal'
import { done } from '../replies'
import { service } from '../service'

const device = { DeviceId: text, DeviceType: whole }
const captcha = { PrivateKey: optional(text), Captcha: optional(text) }
const credentials = {
  LoginType: whole,
  UserName: optional(text),
  Password: optional(text),
  AccessToken: optional(text),
}

/** Signing in and out, and the hub for news about the whole session. */
export default service(SubdomainName.PORTAL, tools => {
  const { accounts, captchas, codes, get, hub, post } = tools

  get('api/Account/Captcha', {}, () => {
    const { id, picture } = captchas.create()
    return [id, picture]
  })

  post('api/Account/Login', { ...credentials, ...device, ...captcha }, ({ input }) => {
    // The captcha is checked before the credentials, so a wrong one ends the request before the
    // password is looked at.
    checkCaptcha(captchas, input)
    const account = checkCredentials(accounts, input)
    // Returns before `signedIn`, so the device is not signed in until the second step succeeds.
    if (account.info.AuthenType > 0) return askForCode(account)
    return { ...signedIn(accounts, account, input.DeviceId), ...topVP(account) }
  })

  post('api/Account/NewLogin', { TK: text, LoginType: whole, ...device }, ({ input }) => {
    // A token that `takeOver` does not accept gives no account, and the player is told that the
    // link has expired.
    const account = accounts.takeOver(input.TK) ?? refuse(-1, 'Liên kết đăng nhập đã hết hạn')
    if (account.info.AuthenType > 0) return askForCode(account)
    return { ...signedIn(accounts, account, input.DeviceId), ...topVP(account) }
  })

  post('api/Otp/GetLoginOtp', { ...credentials, ...device, Type: text }, ({ input }) => {
    // The inner call refuses wrong credentials first, so no code is issued for them.
    codes.issue(checkCredentials(accounts, input), input.Type)
    return done({ Message: 'Mã OTP đã được gửi' })
  })

  const secondStep = { ...credentials, ...device, ...captcha, Otp: text, OtpType: text, Country: optional(text) }
  post('api/Account/LoginV2', secondStep, ({ input }) => {
    checkCaptcha(captchas, input)
    const account = checkCredentials(accounts, input)
    checkCode(codes, account, input.Otp)
    return signedIn(accounts, account, input.DeviceId)
  })

  get('api/Account/GetAccountInfo', {}, ({ player }) => ({ ...accountReply(player), ...topVP(player) }))

  post('api/Account/Logout', {}, ({ token }) => {
    // Without a token there is no session to end, and the client still gets the normal reply.
    if (token) accounts.signOut(token)
    return done()
  })

  hub(HubName.PortalHub, { manyDevices: true })
})
