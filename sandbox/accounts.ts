import { randomUUID } from 'node:crypto'
import type { AccountInfo } from '#core/account'
import { type Benefits, benefitsOf } from './portal/benefits'
import { rankOf } from './vip'

export interface Account {
  userName: string
  password: string
  /** What this player can be used to test. */
  note: string
  /** True for players who have played and paid in before the sandbox started. */
  hasPast: boolean
  info: AccountInfo
  /**
   * True when the first step of a sign-in succeeds although a code is needed. Only `AuthenType` tells the client to ask
   * for it.
   */
  quietOtp: boolean
  /** A phone number that the player has entered. It is linked when he sends the right code. */
  phoneAsked: string | null
  benefits: Benefits
  cutOff: CutOff
}

/** Whether the player has to move to another site, and what he must enter there. */
export interface CutOff {
  CutOffType: number
  UserType: number
  OtpNeed: boolean
}

interface Session {
  account: Account
  deviceId: string
}

const same = (a: string | null, b: string) => a?.toLowerCase() === b.toLowerCase()

export class Accounts {
  private readonly all: Account[] = []
  private readonly sessions = new Map<string, Session>()
  private readonly handedOver = new Map<string, Account>()
  private nextId = 100_001

  /** Data that are not given are those of a new player. */
  add(userName: string, password: string, info: Partial<AccountInfo> = {}, note = ''): Account {
    const account: Account = {
      userName,
      password,
      note,
      hasPast: (info.VP ?? 0) > 0,
      quietOtp: false,
      phoneAsked: null,
      benefits: benefitsOf(info.VP ?? 0),
      cutOff: { CutOffType: 0, UserType: 0, OtpNeed: false },
      info: {
        AccountID: this.nextId++,
        AccountName: null,
        AuthenType: 0,
        Balance: 0,
        SafeBalance: 0,
        AvatarID: 1,
        PhoneNumber: null,
        IsFirstUseOtp: 0,
        PhoneSafeNo: null,
        UserNameSafeNo: null,
        TeleID: 0,
        NationCode: 'TW',
        Country: 'tw',
        ...rankOf(info.VP ?? 0),
        VP: 0,
        IsFBReward: false,
        IsUpdatedFB: true,
        ...info,
      },
    }
    this.all.push(account)
    return account
  }

  list(): readonly Account[] {
    return this.all
  }

  /** Finds an account by its user name, display name or id. */
  find(who: string | number): Account | undefined {
    const name = String(who)
    return (
      this.named(name) ?? this.all.find(({ info }) => same(info.AccountName, name) || String(info.AccountID) === name)
    )
  }

  named(userName: string): Account | undefined {
    return this.all.find(account => same(account.userName, userName))
  }

  /** Returns a new access token for the player. */
  signIn(account: Account, deviceId: string): string {
    const token = randomUUID()
    this.sessions.set(token, { account, deviceId })
    return token
  }

  session(token: string | null | undefined): Session | undefined {
    return token ? this.sessions.get(token) : undefined
  }

  /** Returns a token that another page can put into the address. It signs the player in once. */
  handOver(account: Account): string {
    const token = randomUUID()
    this.handedOver.set(token, account)
    return token
  }

  takeOver(token: string): Account | undefined {
    const account = this.handedOver.get(token)
    this.handedOver.delete(token)
    return account
  }

  signOut(token: string) {
    this.sessions.delete(token)
  }
}
