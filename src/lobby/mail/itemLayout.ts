/*
 * Builds one row of the mail list: a pressable head and, below it, a detail part that starts
 * hidden. itemLayout makes the parts but connects no presses; it returns the head, the detail
 * node, the text and both buttons so that its caller can fill and connect them. The caller also
 * has to call show on the head, which sets the lines, icons and caption from the open and read
 * flags.
 */
import { Tool } from '#core/tool'
import { column, row, stack } from '#engine/layout'
import { everywhere, type Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { richText } from '#engine/widgets/richText'
import type { Mail } from './commands'
import { LetterLines, letterHeight } from './LetterLines'

export const mailWidth = 896

const textLeft = 78
const timeWidth = 190

/** The line of a mail in the list. A press opens or closes the mail. */
class MailHead extends Pressable {
  private readonly envelope = picture('icon-envelope', { width: 44, height: 44, pin: { left: 18 } })
  private readonly news = picture('dot', {
    width: 8,
    height: 8,
    scale: 2,
    tint: colour.red500,
    pin: { left: 54, top: 22 },
  })
  private readonly chevron = picture('sign-down', { width: 22, height: 22, opacity: 130, pin: { right: 22 } })
  /**
   * Leaves room at the right for the time and the chevron: 896 - 78 - 190 - 78 = 550.
   */
  private readonly lines = new LetterLines({ width: mailWidth - textLeft - timeWidth - 78, pin: { left: textLeft } })
  private readonly lbTime = richText({ size: 20, colour: colour.mist, pin: { right: 62 } })

  constructor(private readonly mail: Mail) {
    super()
    const { envelope, news, lines, lbTime, chevron } = this
    stack({ width: mailWidth, height: letterHeight }, [envelope, news, lines, lbTime, chevron]).attach(this)
    lbTime.text = Tool.convertUTCTime(mail.CreatedTime)
    // The name is empty here because show writes the caption, which depends on whether the mail is
    // open.
    this.listen('')
  }

  /** An unread mail has a stronger title. */
  show(isOpen: boolean, isRead: boolean) {
    this.lines.show(this.mail, { isNew: !isRead, isOpen })
    this.envelope.node.opacity = isRead ? 150 : 255
    this.news.node.active = !isRead
    this.chevron.frame = isOpen ? 'sign-up' : 'sign-down'
    this.caption = `${isOpen ? 'Đóng thư' : 'Mở thư'}: ${this.mail.Title ?? ''}`
  }
}

export function itemLayout(mail: Mail) {
  const head = new MailHead(mail)
  // 896 - 78 - 40 = 778, which keeps 40 free at the right edge.
  const lbContent = richText({ width: mailWidth - textLeft - 40 })
  const nodeGiftCode = button({ text: 'NHẬP GIFTCODE', height: 62, width: 260, textSize: 26 })
  const remove = button({ kind: 'night', text: 'Xóa thư', height: 62, width: 150, textSize: 26 })
  const buttons = row({ gap: 14 }, [nodeGiftCode, remove])
  // Starts inactive. Whoever opens the mail has to activate this node as well as call show on the
  // head.
  const nodeDetail = column({ gap: 18, padding: [2, 0, 20, 0], align: 'start', active: false }, [lbContent, buttons])
  const face = picture('row-light', { pin: everywhere })
  const body = row({ width: mailWidth, padding: [0, 0, 0, textLeft] }, [nodeDetail])
  const node: Node = column({ width: mailWidth }, [face, head, body])
  return { node, head, nodeDetail, lbContent, nodeGiftCode, remove }
}
