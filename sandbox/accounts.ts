import { randomUUID } from 'node:crypto'
import type { AccountInfo } from '#core/account'
import { levelOf, rankName } from './vip'

export interface Account {
  userName: string
  password: string
  info: AccountInfo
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
  private nextId = 100_001

  /** Whatever is not given is that of a new player. */
  add(userName: string, password: string, info: Partial<AccountInfo> = {}): Account {
    const account: Account = {
      userName,
      password,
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
        NationCode: 'vn',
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

  signOut(token: string) {
    this.sessions.delete(token)
  }
}
