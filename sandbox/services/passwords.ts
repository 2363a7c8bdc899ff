/*
 * Changes passwords for signed-in players, completes accounts that came from Facebook, and resets
 * forgotten passwords by a code. Each route runs its checks first and writes last, so a refusal
 * leaves the user name and password as they were. The portal and the API have separate services
 * with different field names, but both work on the same kind of account and use the same checks.
 */
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { anything, text } from '../fields'
import { checkCode, checkPassword, checkUserName } from '../portal/checks'
import { checkCaptcha } from '../portal/signIn'
import { refuse } from '../refusal'
import { done, given } from '../replies'
import { service } from '../service'

const largestReward = 1_000_000

const portal = service(SubdomainName.PORTAL, ({ accounts, captchas, codes, ledger, post }) => {
  const change = { OldPass: text, NewPass: text, PrivateKey: text, Captcha: text }
  post('api/Account/ChangePassword', change, ({ input, player }) => {
    checkCaptcha(captchas, input)
    if (player.password !== input.OldPass) refuse(-1, 'Mật khẩu cũ không đúng')
    checkPassword(input.NewPass)
    player.password = input.NewPass
    return done({ Message: 'Đổi mật khẩu thành công' })
  })

  /** Sets a user name and a password for a player who has signed in with Facebook. */
  function settle(player: Account, userName: string, password: string) {
    // This flag lets an account pass here only once, whichever of the two routes it comes from.
    if (player.info.IsUpdatedFB) refuse(-1, 'Tài khoản đã cập nhật tên đăng nhập')
    checkUserName(accounts, userName, player)
    checkPassword(password)
    Object.assign(player, { userName, password })
    player.info.IsUpdatedFB = true
    return done({ Message: 'Cập nhật tên đăng nhập thành công' })
  }
  post('api/Account/ChangeFBInfor', { UserName: text, Password: text, Otp: text }, ({ input, player }) => {
    checkCode(codes, player, input.Otp)
    return settle(player, input.UserName, input.Password)
  })
  const popup = { UserName: text, Password: text, PrivateKey: text, Captcha: text }
  post('api/Account/ChangeFBInforPopup', popup, ({ input, player }) => {
    checkCaptcha(captchas, input)
    // `settle` must come before the reward: its refusal ends the request, so a second attempt
    // never reaches the payment.
    const reply = settle(player, input.UserName, input.Password)
    const { info } = player
    // The reward doubles what the player owns, up to the limit: 300,000 in the balance and 200,000
    // in the safe give 500,000, while 1,500,000 in total gives 1,000,000. The flag is then
    // cleared.
    if (info.IsFBReward)
      ledger.give(player, Math.min(largestReward, info.Balance + info.SafeBalance), 'Thưởng cập nhật tài khoản')
    info.IsFBReward = false
    return reply
  })

  // These requests are only sent by older clients.
  const lost = { UserName: text, PhoneNumber: anything, Otp: text, Password: text, PrivateKey: text, Captcha: text }
  post('api/Account/ForgotPassword', lost, ({ input }) => {
    checkCaptcha(captchas, input)
    // Nobody is signed in here, so the account is found by its user name.
    const account = accounts.named(input.UserName) ?? refuse(-1, 'Tài khoản không tồn tại')
    checkCode(codes, account, input.Otp)
    checkPassword(input.Password)
    account.password = input.Password
    return done({ Message: 'Đặt lại mật khẩu thành công' })
  })
  post('api/Otp/GetOTPForgotPassword', { UserName: text, PhoneNumber: anything, Type: text }, ({ input }) => {
    codes.issue(accounts.named(input.UserName) ?? refuse(-1, 'Tài khoản không tồn tại'), input.Type)
    return done()
  })
})

/** Some players enter their number with the code of the country, others without it. */
const sameNumber = (a: string, b: string) => a.slice(-9) === b.slice(-9)

const reset = service(SubdomainName.API, ({ accounts, captchas, codes, post }) => {
  const form = {
    user_name: text,
    phone: text,
    password: text,
    password_confirmation: text,
    cp: text,
    cid: text,
    otp: text,
  }
  post('api/v1/verify/reset-pass', form, ({ input }) => {
    // This form calls the captcha's key `cid` and its answer `cp`, so they are renamed for the
    // shared check.
    checkCaptcha(captchas, { PrivateKey: input.cid, Captcha: input.cp })
    const account = accounts.named(input.user_name)
    // An unknown name, an account without a number and a wrong number all get the same reply,
    // which does not tell which one it was.
    if (!account?.info.PhoneNumber || !sameNumber(account.info.PhoneNumber, input.phone))
      return refuse(-1, 'Tên tài khoản hoặc số điện thoại không đúng')
    if (input.password !== input.password_confirmation) refuse(-1, 'Nhập lại mật khẩu không khớp')
    checkPassword(input.password)
    checkCode(codes, account, input.otp)
    account.password = input.password
    return given(null, 'Đặt lại mật khẩu thành công')
  })
})

export default [portal, reset]
