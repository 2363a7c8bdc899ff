import { ViewHolder } from '#core/controllers/ViewHolder'
import type { Agency } from './shop/commands'

interface ShopPopup {
  readonly alive: boolean
  activeTab(tab: string, nickname?: string): void
}

/** Opens the pages of the shop and keeps the list of agencies, which several pages need. */
class Shop {
  private readonly shopView = new ViewHolder<ShopPopup>()
  private agencies: readonly Agency[] = []

  setShopView(view: ShopPopup) {
    this.shopView.set(view)
  }

  /** With a nickname, the transfer page already has the name of the receiver. */
  activeTab(tab: string, nickname?: string) {
    this.shopView.get()?.activeTab(tab, nickname)
  }

  setListAgency(agencies: readonly Agency[]) {
    this.agencies = agencies
  }

  checkNickNameAgency(name: string) {
    return this.agencies.some(({ DisplayName }) => DisplayName === name)
  }
}

export const ShopController = new Shop()
