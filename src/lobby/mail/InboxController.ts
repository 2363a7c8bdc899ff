/*
 * Keeps hold of the mail list on show, so that a mail can have it loaded again; without one,
 * nothing happens.
 */
import { ViewHolder } from '#core/controllers/ViewHolder'

export interface Inbox {
  readonly alive: boolean
  getInbox(): void
}

/** Connects a mail with its list. */
class Inboxes {
  private readonly inboxView = new ViewHolder<Inbox>()

  setInboxView(view: Inbox) {
    this.inboxView.set(view)
  }

  getInbox() {
    this.inboxView.get()?.getInbox()
  }
}

export const InboxController = new Inboxes()
