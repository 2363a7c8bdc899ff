/** The remaining waiting times for the next one-time code, one for each form. They are deleted at each start. */
export const codeWaits = [
  '@TimeGetOTP',
  '@TimeGetOTPChangePass',
  '@TimeGetOTPForgotPass',
  '@TimeGetOTPLoginOTP',
  '@TimeGetOTPPopupOTP',
  '@TimeGetOTPRedeem',
  '@TimeGetOTPSafe',
  '@TimeGetOTPSecurity',
  '@TimeGetOTPTeleSafe',
  '@TimeGetOTPTransfer',
  '@TimeGetOTPUpdateUsername',
] as const

/** The tab with which a window opens. Whoever opens the window stores it first. */
type StartTab =
  | '@startHistoryTab'
  | '@startShopCastOutTab'
  | '@startShopTab'
  | '@startTab'
  | '@startTabEvent'
  | '@startTabSecurity'
  | '@startTabX2'

/** Everything that the client stores in the browser. Add a new key here. */
export type StorageKey =
  | (typeof codeWaits)[number]
  | StartTab
  // The session
  | '@atn'
  | '@DeviceId'
  | '@password'
  | '@rememberPassword'
  | '@username'
  // Forms that other windows fill in
  | '@GC'
  | '@gameIDAPI'
  | '@isLanding'
  | '@nickNameAgency'
  | '@openFormButton'
  | '@passwordRegis'
  | '@rePasswordRegis'
  | '@usernameRegis'
  // Sounds
  | '@Music'
  | '@onAudioBg'
  | '@Sound'
  // Games
  | '@cardSeat'
  | '@InfoBetTaiXiu'
  | '@InfoBetTaiXiuMD5'
  | 'gameLiveID'
  | 'sicbosession'
  | 'X250Item'
  // The app for phones
  | 'HotUpdateSearchPaths'
