/*
 * Tells a player whether his account has to move and carries out the move once. Both routes depend
 * on `cutOff` in the account: it decides whether an update is allowed, whether a new password is
 * stored and whether a code is needed.
 */
import { SubdomainName } from '#core/net/subdomains'
import { text } from '../fields'
import { checkCode, checkDisplayName, checkPassword, checkUserName } from '../portal/checks'
import { refuse } from '../refusal'
import { done } from '../replies'
import { service } from '../service'

/** For players of a site that closes. They get a new name and move to another site. */
export default service(SubdomainName.PORTAL, ({ accounts, codes, get, post }) => {
  get('api/ServiceOff/DulmOffCheck', {}, ({ player }) => done(player.cutOff))

  const move = { UserName: text, NickName: text, Otp: text, Password: text }
  post('api/ServiceOff/DulmOffUpdate', move, ({ input, player }) => {
    const { CutOffType, OtpNeed, UserType } = player.cutOff
    if (CutOffType !== 1) refuse(-1, 'Tài khoản không cần cập nhật')
    // All checks stand before the first assignment, so a refused request leaves the old names and
    // password unchanged.
    checkUserName(accounts, input.UserName)
    checkDisplayName(accounts, input.NickName, input.UserName)
    if (UserType === 1) checkPassword(input.Password)
    if (OtpNeed) checkCode(codes, player, input.Otp)
    player.userName = input.UserName
    player.info.AccountName = input.NickName
    if (UserType === 1) player.password = input.Password
    // With `CutOffType` back at 0, a second update is refused at the start.
    player.cutOff = { CutOffType: 0, UserType: 0, OtpNeed: false }
    return done({ Message: 'Cập nhật tài khoản thành công' })
  })
})
