/*
 * Creates accounts with a welcome gift and gives a display name to accounts that have none. A new
 * account is signed in by the same request that creates it, so the client needs no separate login.
 * The two later routes both end in `name`, which holds the rule that a name is set only once.
 */
import { SubdomainName } from '#core/net/subdomains'
import type { Account } from '../accounts'
import { anything, text, whole } from '../fields'
import { checkDisplayName, checkPassword, checkUserName } from '../portal/checks'
import { accountReply, checkCaptcha, signedIn } from '../portal/signIn'
import { refuse } from '../refusal'
import { service } from '../service'

const welcome = 50_000

/** Registers new players and sets their display names. A display name cannot be changed later. */
export default service(SubdomainName.PORTAL, ({ accounts, captchas, ledger, post }) => {
  const registration = {
    LoginType: whole,
    UserName: text,
    Password: text,
    NickName: text,
    DeviceId: text,
    DeviceType: whole,
    PrivateKey: text,
    Captcha: text,
    IsLanding: anything,
    ReferUrl: anything,
  }
  post('api/Account/CreateAccount', registration, ({ input }) => {
    // All four checks come before `add`, because a refusal ends the request: a bad display name
    // must not leave an account without its gift behind.
    checkCaptcha(captchas, input)
    checkUserName(accounts, input.UserName)
    checkPassword(input.Password)
    checkDisplayName(accounts, input.NickName, input.UserName)
    const account = accounts.add(input.UserName, input.Password, { AccountName: input.NickName }, 'registered')
    ledger.give(account, welcome, 'Quà tân thủ')
    return signedIn(accounts, account, input.DeviceId)
  })

  function name(player: Account, chosen: string) {
    // A missing or empty name counts as not set. After the first success the name is filled, so
    // each later attempt is refused here.
    if (player.info.AccountName) refuse(-1, 'Tài khoản đã có tên hiển thị')
    checkDisplayName(accounts, chosen, player.userName)
    player.info.AccountName = chosen
    return { ...accountReply(player), Message: 'Cập nhật tên nhân vật thành công' }
  }
  post('api/Account/UpdateNickName', { AccountName: text }, ({ input, player }) => name(player, input.AccountName))
  post('api/Account/UpdateInfo', { AccountName: text, NationCode: text }, ({ input, player }) => {
    player.info.NationCode = input.NationCode
    return name(player, input.AccountName)
  })
})
