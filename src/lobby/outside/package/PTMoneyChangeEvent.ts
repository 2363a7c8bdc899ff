type Tell = (money: number, extra?: unknown) => void

interface Subscription {
  id: number
  callback: Tell
  callbackEndAnimMoney?: Tell | null
  /** The owner of the subscription. Without one, the functions are never called. */
  context?: unknown
}

/** Tells all parts of a package when the player's money has changed. */
export class PTMoneyChangeEvent {
  currentMoney = 0
  private counter = 0
  private callbacks: Subscription[] = []

  getCurrentMoney() {
    return this.currentMoney
  }

  raiseMoneyChanged(money: number, extra?: unknown) {
    if (money === this.currentMoney) return
    this.currentMoney = money
    this.tell(({ callback }) => callback, extra)
  }

  raiseEndAnimMoney(extra?: unknown) {
    this.tell(({ callbackEndAnimMoney }) => callbackEndAnimMoney, extra)
  }

  /** Returns the id for `off`. Undefined when there is no callback. */
  on(callback?: Tell | null, callbackEndAnimMoney?: Tell | null, context?: unknown): number | undefined {
    if (!callback) return undefined
    const id = this.counter++
    this.callbacks.push({ id, callback, callbackEndAnimMoney, context })
    return id
  }

  off(id: number) {
    this.callbacks = this.callbacks.filter(each => each.id !== id)
  }

  offByContext(context: unknown) {
    this.callbacks = this.callbacks.filter(each => each.context !== context)
  }

  /** Works on a copy of the list, because a callback may add or remove subscriptions. */
  private tell(wanted: (subscription: Subscription) => Tell | null | undefined, extra: unknown) {
    for (const subscription of [...this.callbacks]) {
      if (!subscription.context) continue
      try {
        wanted(subscription)?.call(subscription.context, this.currentMoney, extra)
      } catch (fault) {
        console.error(fault)
      }
    }
    this.callbacks = this.callbacks.filter(({ context }) => context)
  }
}
