/*
 * Passes a request to switch the page on to the banner that was registered last, or does nothing
 * without one.
 */
import { ViewHolder } from './ViewHolder'

export interface BannerPages {
  readonly alive: boolean
  switchPage(): void
}

/** Calls the lobby's banner. */
class Banners {
  private readonly bannerView = new ViewHolder<BannerPages>()

  setBannerView(view: BannerPages) {
    this.bannerView.set(view)
  }

  switchPage() {
    this.bannerView.get()?.switchPage()
  }
}

export const BannerController = new Banners()
