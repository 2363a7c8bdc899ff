import { ViewHolder } from '#core/controllers/ViewHolder'
import type { Node } from '#engine/node'

export interface VIPPopup {
  readonly alive: boolean
  getVIPInfo(): void
  getCardInfo(): void
  getLoanInfo(): void
  showReward(from: Node): void
}

/** The way from each benefit to the page of the programme, which reads a section anew after a claim. */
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

  /** Lets the money that a benefit brought fly into the balance. */
  showReward(from: Node) {
    this.vip2View.get()?.showReward(from)
  }
}

export const VIPController = new VIP()
