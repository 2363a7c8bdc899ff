/*
 * Loads the player's mails and shows them as a scrolling column, or a sign with a text when there
 * are none to show. On loading, the view registers with the inbox controller, through which a
 * deleted mail asks for the list again, and sends its first request. Each good answer replaces all
 * rows, so opened mails come back closed. A row that opens calls back, and the view scrolls it
 * into sight.
 */
import { faintIcon, largeIcon } from '#core/kit/largeIcon'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { accountPageSize } from '#core/windows/AccountTabs'
import { Component } from '#engine/component'
import { column, stack } from '#engine/layout'
import { flushLayouts } from '#engine/layout/layout'
import { everywhere, type Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
import { type MailList, newest, UserMailCommand } from './commands'
import { type Inbox, InboxController } from './InboxController'
import { InboxItem } from './InboxItem'
import { mailWidth } from './itemLayout'

/** The player's mails. The newest comes first. */
export class InboxView extends Component implements Inbox {
  private readonly inboxParent = column({ width: mailWidth, gap: 8, anchor: [0.5, 1], padding: [4, 0] }, [])
  private readonly list = scrollView({
    content: this.inboxParent,
    bar: true,
    pin: { left: 19, right: 19, top: 8, bottom: 8 },
  })
  private readonly lbInfo = label({ style: 'body', colour: colour.mist })
  private readonly sign = largeIcon('icon-envelope', { width: 110, height: 110, opacity: 76 })
  private readonly subject = faintIcon('icon-speech-balloon')
  /** Counts the requests. Only the answer to the last one is shown. */
  private asked = 0

  constructor() {
    super()
    const { list, lbInfo, sign } = this
    stack(accountPageSize, [
      picture('well', { pin: everywhere }),
      this.subject,
      column({ gap: 14 }, [sign, lbInfo]),
      list,
    ]).attach(this)
    this.showInfo('Đang tải...')
  }

  protected override onLoad() {
    InboxController.setInboxView(this)
    void this.getInbox()
  }

  async getInbox() {
    const asked = ++this.asked
    const answer = await this.whileAlive(UserMailCommand.execute(newest))
    // If requests 2 and 3 are both on their way and 2 is answered last, it finds `this.asked` at 3
    // and is dropped, together with any error it brings.
    if (asked !== this.asked) return
    if (answer.ok) return this.onUserMailResponse(answer.data)
    PopupController.showMessageError(answer.message, answer.code)
    // After a failed reload the old mails stay, and the text is shown only if there are none.
    if (!this.inboxParent.children.length) this.showInfo('Không tải được dữ liệu')
  }

  private onUserMailResponse({ List }: MailList) {
    this.inboxParent.destroyChildren()
    for (const mail of entriesOf(List)) {
      const item = new InboxItem(mail)
      item.onOpen = () => this.reveal(item.node)
      this.inboxParent.add(item)
    }
    this.showInfo(List?.length ? '' : 'Không có thông báo nào')
  }

  /** Scrolls if an opened mail ends below the list. Of a mail that is higher than the list, the beginning is shown. */
  private reveal(mail: Node) {
    const { list, inboxParent } = this
    // The mail has just unfolded. Without this, its height and position could still be those of
    // the closed row.
    flushLayouts()
    const top = mail.box.y - mail.y - inboxParent.box.y
    // `top` is the distance from the start of the content to the mail, and `enough` the offset at
    // which the mail's lower edge meets that of the list. In a list 600 high, a mail at 500 with a
    // height of 200 gives 100. With a height of 900 it gives 800, and the smaller value, 500,
    // keeps its head in sight.
    const enough = top + mail.height - list.node.height
    if (enough > list.offset) list.slideTo(Math.min(enough, top))
  }

  /**
   * An empty text stands for a list with mails: the large sign gives way to the faint picture
   * behind them.
   */
  private showInfo(text: string) {
    this.lbInfo.text = text
    this.sign.node.active = text !== ''
    this.subject.node.active = text === ''
  }
}
