import { Slot } from '#core/controllers/slot'

export interface Inbox {
  readonly alive: boolean
  getInbox(): void
}

/** The way from a mail to the list that holds it. */
class Inboxes {
  private readonly inboxView = new Slot<Inbox>()

  setInboxView(view: Inbox) {
    this.inboxView.set(view)
  }

  getInbox() {
    this.inboxView.get()?.getInbox()
  }
}

export const InboxController = new Inboxes()
