import type { Account } from './accounts'

const unread = 1
const system = 0

export interface Mail {
  ID: number
  Sender: number
  Reciever: number
  Title: string
  Content: string
  Status: number
  CreatedTime: string
  MailSystem: number
}

const welcome = [
  {
    title: 'Chào mừng bạn đến với cổng game',
    content: 'Chúc bạn chơi vui vẻ! Hãy bảo mật tài khoản bằng số điện thoại để nhận mã OTP.',
  },
  {
    title: 'Quà tặng tân thủ',
    content: 'Tặng bạn mã quà tặng <gc>TANTHU88</gc>. Mỗi tài khoản dùng một lần.',
  },
]

/** The players' mails. A code between "<gc>" and "</gc>" is a gift code, and the client offers to use it. */
export class Mails {
  private readonly boxes = new Map<Account, Mail[]>()
  private nextId = 1

  /** The newest comes first. */
  of(account: Account): Mail[] {
    const known = this.boxes.get(account)
    if (known) return known
    this.boxes.set(account, [])
    for (const { title, content } of welcome) this.send(account, title, content)
    return this.of(account)
  }

  send(account: Account, title: string, content: string) {
    const mail: Mail = {
      ID: this.nextId++,
      Sender: system,
      Reciever: account.info.AccountID,
      Title: title,
      Content: content,
      Status: unread,
      CreatedTime: writtenNow(),
      MailSystem: 1,
    }
    this.boxes.set(account, [mail, ...this.of(account)])
  }

  remove(account: Account, id: number) {
    this.boxes.set(
      account,
      this.of(account).filter(({ ID }) => ID !== id),
    )
  }
}

/** Times are sent without a time zone. */
export const writtenNow = (at = new Date()) => at.toISOString().replace('Z', '')
