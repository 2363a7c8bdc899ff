/*
 * Shows one mail as a row that unfolds, and reports to the portal when it is read or deleted. The
 * row changes its mail's status only after the portal has agreed, and a deleted mail removes its
 * row and has the list requested again. A gift code in the content gets a button of its own, which
 * stores the code and opens the form for it.
 */
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { tween } from '#engine/tween'
import { type Mail, MailStatus, UpdateStatusMailCommand } from './commands'
import { readContent } from './giftCode'
import { InboxController } from './InboxController'
import { itemLayout } from './itemLayout'

const fade = 0.18

/** A mail in the list. A press opens it at its place. */
export class InboxItem extends Component {
  /** Called when the player has opened the mail. It is higher then. */
  onOpen: () => void = () => {}
  private readonly giftcode: string
  private isOpen = false
  /** Changes that are being sent to the portal. They are not sent twice. */
  private readonly sending = new Set<MailStatus>()

  constructor(
    private readonly item: Mail,
    private readonly ui = itemLayout(item),
  ) {
    super()
    ui.node.attach(this)
    const { text, giftcode } = readContent(item.Content)
    this.giftcode = giftcode
    ui.lbContent.text = text
    ui.nodeGiftCode.node.active = giftcode !== ''
    ui.head.onPress = () => this.toggle()
    ui.nodeGiftCode.onPress = () => this.giftcodeClicked()
    ui.remove.onPress = () => void this.updateStatus(MailStatus.DELETE)
    this.showState()
  }

  private toggle() {
    this.isOpen = !this.isOpen
    const { nodeDetail } = this.ui
    nodeDetail.active = this.isOpen
    nodeDetail.opacity = 0
    tween(nodeDetail).to({ opacity: 255 }, fade)
    this.showState()
    // This comes after the details have become active, because the list measures the row to decide
    // how far it must scroll.
    if (this.isOpen) this.onOpen()
    // The status stays UNREAD when the request fails, so the next opening sends it again.
    if (this.isOpen && this.item.Status === MailStatus.UNREAD) void this.updateStatus(MailStatus.READ)
  }

  private showState() {
    this.ui.head.show(this.isOpen, this.item.Status !== MailStatus.UNREAD)
  }

  /**
   * An answer of either kind takes the status out of `sending`, so a failed change can be
   * repeated. READ and DELETE are tracked apart: a mail can be deleted while READ is still on its
   * way.
   */
  private async updateStatus(status: MailStatus) {
    if (this.sending.has(status)) return
    this.sending.add(status)
    const answer = await UpdateStatusMailCommand.execute({ Type: status, MailID: this.item.ID })
    this.sending.delete(status)
    if (answer.ok) this.onUpdateStatusMailResponse(status)
    else PopupController.showMessageError(answer.message, answer.code)
  }

  private onUpdateStatusMailResponse(status: MailStatus) {
    // Asked for even if the row is gone by now, since the portal has changed the mail all the
    // same.
    LobbyController.getMailUnRead()
    if (!this.alive) return
    this.item.Status = status
    if (status !== MailStatus.DELETE) return this.showState()
    this.node.destroy()
    InboxController.getInbox()
  }

  /** The form for gift codes reads the code when it opens. */
  private giftcodeClicked() {
    if (!LoginController.checkLogin()) return
    // This must come before createGiftcodeView, or the form would open without this code.
    Tool.setItem('@GC', this.giftcode)
    LobbyController.createGiftcodeView()
    LobbyController.destroyAccountView()
  }
}
