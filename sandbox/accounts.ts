import { randomUUID } from 'node:crypto'
import type { AccountInfo } from '#core/account'
import { type Benefits, benefitsOf } from './portal/benefits'
import { levelOf, rankName } from './vip'

export interface Account {
  userName: string
  password: string
  /** What this player is there to show. */
  note: string
  info: AccountInfo
  /** The first step of signing in says yes, and only the account's `AuthenType` tells that a code is asked for. */
  quietOtp: boolean
  /** Given in while a code is awaited that proves it. */
  phoneAsked: string | null
  benefits: Benefits
  cutOff: CutOff
}

/** Whether the player has to move to another site, and what the move asks for. */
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

function rankOf(vp: number) {
  const { RankID } = levelOf(vp)
  return { RankID, RankName: rankName(RankID) }
}

export class Accounts {
  private readonly all: Account[] = []
  private readonly sessions = new Map<string, Session>()
  private readonly handedOver = new Map<string, Account>()
  private nextId = 100_001

  /** Whatever is not given is that of a new player. */
  add(userName: string, password: string, info: Partial<AccountInfo> = {}, note = ''): Account {
    const account: Account = {
      userName,
      password,
      note,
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

  /** By user name, display name or id. */
  find(who: string | number): Account | undefined {
    const name = String(who)
    return (
      this.named(name) ?? this.all.find(({ info }) => same(info.AccountName, name) || String(info.AccountID) === name)
    )
  }

  named(userName: string): Account | undefined {
    return this.all.find(account => same(account.userName, userName))
  }

  /** Gives the token that speaks for the player from now on. */
  signIn(account: Account, deviceId: string): string {
    const token = randomUUID()
    this.sessions.set(token, { account, deviceId })
    return token
  }

  session(token: string | null | undefined): Session | undefined {
    return token ? this.sessions.get(token) : undefined
  }

  /** A token from another page of the portal, good for one sign-in. */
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
