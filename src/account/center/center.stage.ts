/*
 * Provides scenes of the account window, and the sample player that the browser tests use too. An
 * account scene prepares the shared state first, namely the flags, the account, the balance and
 * the start tab, and only then creates the view that reads it.
 */
import { loadSheet } from '#assets/sheets'
import type { AccountInfo } from '#core/account'
import { BalanceController } from '#core/balance/BalanceController'
import { AccountTab } from '#core/config/tabs'
import { LoginController } from '#core/controllers/LoginController'
import { asPlayer } from '#core/session/sandboxPlayer'
import { Tool } from '#core/tool'
import { AccountView } from './AccountView'
import { create as appSafeHelp } from './app-safe-help.popup'
import { UpdateUsernamePopupView } from './UpdateUsernamePopupView'

/**
 * This player has a confirmed phone, a user name and password, and no linked code app. Scenes
 * replace single fields: `PhoneNumber: null` with `IsFirstUseOtp: 0` gives a player without a
 * phone.
 */
export const player: AccountInfo = {
  AccountID: 10293847,
  AccountName: 'hoangyen_88',
  AuthenType: 0,
  Balance: 128_450_000,
  SafeBalance: 20_000_000,
  AvatarID: 3,
  PhoneNumber: '0912345678',
  IsFirstUseOtp: 1,
  PhoneSafeNo: null,
  UserNameSafeNo: null,
  TeleID: 1,
  NationCode: 'TW',
  Country: 'tw',
  RankID: 4,
  RankName: 'VIP 4',
  VP: 1250,
  IsFBReward: true,
  IsUpdatedFB: true,
}

/**
 * Returns a function, so shared state stays untouched until the scene is opened. Each opening
 * starts from a new copy of `player`.
 */
const account =
  (tab: AccountTab, changes: Partial<AccountInfo> = {}) =>
  async () => {
    await loadSheet('flags')
    LoginController.setLoginResponse({ ...player, ...changes })
    BalanceController.updateRealBalance(player.Balance)
    Tool.setItem('@startTab', tab)
    return new AccountView()
  }

export const scenes = {
  'account-profile': account(AccountTab.PROFILE),
  'account-phone': account(AccountTab.SECURITY),
  'account-no-phone': account(AccountTab.SECURITY, { PhoneNumber: null, IsFirstUseOtp: 0 }),
  'account-safe': account(AccountTab.KETANTOAN),
  'account-password': account(AccountTab.CHANGE_PASS),
  'account-app-otp': account(AccountTab.SAFE_PLUS),
  'account-app-otp-linked': account(AccountTab.SAFE_PLUS, { PhoneSafeNo: '0987654321' }),
  'account-inbox': account(AccountTab.INBOX),
  'account-facebook': account(AccountTab.PROFILE, { IsUpdatedFB: false }),
  'update-username': asPlayer('fb01', () => new UpdateUsernamePopupView()),
  'app-safe-help': appSafeHelp,
}
