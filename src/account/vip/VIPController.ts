import { Slot } from '#core/controllers/slot'

export interface VIPPopup {
  readonly alive: boolean
  getVIPInfo(): void
  getCardInfo(): void
  getLoanInfo(): void
}

/** Lets whoever claims a benefit have the programme's page read its section anew. */
class VIP {
  private readonly vip2View = new Slot<VIPPopup>()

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
}

export const VIPController = new VIP()
