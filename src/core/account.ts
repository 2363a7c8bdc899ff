/** The player's account, as the portal sends it. */
export interface AccountInfo {
  AccountID: number
  /** Null until the player has chosen a display name. */
  AccountName: string | null
  /** Above 0, the player needs a one-time code to sign in. */
  AuthenType: number
  Balance: number
  SafeBalance: number
  AvatarID: number
  PhoneNumber: string | null
  IsFirstUseOtp: number | null
  PhoneSafeNo: string | null
  UserNameSafeNo: string | null
  /** 0 while the player has not linked the code bot. */
  TeleID: number | null
  NationCode: string
  Country: string
  RankID: number
  RankName: string
  VP: number
  IsFBReward: boolean | number | null
  IsUpdatedFB: boolean
}

/** The next VIP level and the points that it needs. */
export interface NextVIP {
  RankID: number
  VP: number
}

/** The portal's answer to every successful sign-in. */
export interface SignIn {
  Token?: string | null
  AccountInfo: AccountInfo
  NextVIP: NextVIP | null
  TopVP?: unknown
}
