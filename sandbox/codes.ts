import { randomInt } from 'node:crypto'
import type { Account } from './accounts'

export interface Code {
  account: Account
  channel: string
  text: string
  at: Date
}

const lifetime = 5 * 60_000

/** One-time codes. They are not really sent: the page `/sandbox/otp` shows them. */
export class Codes {
  private issued: Code[] = []

  issue(account: Account, channel: string): Code {
    const code = { account, channel, text: String(randomInt(100_000, 1_000_000)), at: new Date() }
    this.issued = [...this.living().filter(old => old.account !== account || old.channel !== channel), code]
    return code
  }

  /** Whether the code is right. The way in which it was sent is not checked. */
  knows(account: Account, text: string): boolean {
    return this.find(account, text) !== undefined
  }

  /** From now on the code is wrong. */
  use(account: Account, text: string) {
    const code = this.find(account, text)
    this.issued = this.issued.filter(issued => issued !== code)
  }

  /** The newest comes first. */
  list(account?: Account): Code[] {
    return this.living()
      .filter(code => !account || code.account === account)
      .reverse()
  }

  private find(account: Account, text: string) {
    return this.living().find(issued => issued.account === account && issued.text === text.trim())
  }

  private living() {
    return this.issued.filter(({ at }) => Date.now() - at.getTime() < lifetime)
  }
}
