/** The player's account as the portal describes it. */
export interface AccountInfo {
  AccountID: number
  /** Null until the player has chosen a display name. */
  AccountName: string | null
  /** Above 0, signing in asks for a one-time code. */
  AuthenType: number
  Balance: number
  SafeBalance: number
  AvatarID: number
  PhoneNumber: string | null
  IsFirstUseOtp: number | null
  PhoneSafeNo: string | null
  UserNameSafeNo: string | null
  /** 0 while the code bot is not linked. */
  TeleID: number | null
  NationCode: string
  Country: string
  RankID: number
  RankName: string
  VP: number
  IsFBReward: boolean | number | null
  IsUpdatedFB: boolean
}

/** The next VIP level and the points it needs. */
export interface NextVIP {
  RankID: number
  VP: number
}

/** What every successful sign-in brings. */
export interface SignIn {
  Token?: string | null
  AccountInfo: AccountInfo
  NextVIP: NextVIP | null
  TopVP?: unknown
}
