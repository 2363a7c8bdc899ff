import { ViewHolder } from '#core/controllers/ViewHolder'
import type { Node } from '#engine/node'

export interface VIPPopup {
  readonly alive: boolean
  getVIPInfo(): void
  getCardInfo(): void
  getLoanInfo(): void
  showReward(from: Node): void
}

/** Connects the benefits with the page of the programme. After a reward was taken, the page reads that list again. */
class VIP {
  private readonly vip2View = new ViewHolder<VIPPopup>()

  setVIP2View(view: VIPPopup) {
    this.vip2View.set(view)
  }

  getVIPInfo() {
    this.vip2View.get()?.getVIPInfo()
  }

  getCardInfo() {
    this.vip2View.get()?.getCardInfo()
  }

  getLoanInfo() {
    this.vip2View.get()?.getLoanInfo()
  }

  /** Coins fly from the reward to the balance. */
  showReward(from: Node) {
    this.vip2View.get()?.showReward(from)
  }
}

export const VIPController = new VIP()
