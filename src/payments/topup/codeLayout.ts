import { space } from '#engine/layout'
import type { Child, Node } from '#engine/node'
import { bonusTag, captioned, hint, valueNote } from '../kit/parts'
import { type CopyLine, transferSlip } from '../kit/slip'
import { besideWidth, depositButtons, depositPage, formWidth } from './depositPage'

interface CodePage {
  title: string
  /**
   * Shown above the account, for example a choice of banks. If there is nothing to choose, the account itself stands
   * there.
   */
  field?: Child
  account: string
  note: string
  /** The receiver's number. It is the first line of the transfer's data. */
  number: CopyLine
  /** Shown while there is no code. */
  idle: Node
}

/** The page for a transfer with a code in its text. */
export function codeLayout({ title, field, account: caption, note, number, idle }: CodePage) {
  const bonus = bonusTag()
  const account = valueNote(formWidth, caption, field ? 2 : 1)
  const buttons = depositButtons('TẠO MÃ', 'MÃ MỚI')
  const slip = transferSlip(besideWidth, 'Mã còn hiệu lực', [
    number,
    { caption: 'Tên tài khoản', copied: 'Bạn đã copy tên tài khoản!', small: true },
    { caption: 'Nội dung chuyển khoản', copied: 'Bạn đã copy nội dung chuyển!', main: true },
  ])
  const form = [
    captioned(title, field ?? account.node, bonus.node),
    field && account.node,
    space(),
    hint(note),
    space(),
    buttons.send,
    buttons.again,
  ]
  return { node: depositPage(form, [idle, slip.node]), bonus, account, buttons, slip, idle }
}
