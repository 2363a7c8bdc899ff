import { ViewHolder } from './ViewHolder'

export interface BannerPages {
  readonly alive: boolean
  switchPage(): void
}

/** The way to the lobby's banner. */
class Banners {
  private readonly bannerView = new ViewHolder<BannerPages>()

  setBannerView(view: BannerPages) {
    this.bannerView.set(view)
  }

  /** Turns to the next page. */
  switchPage() {
    this.bannerView.get()?.switchPage()
  }
}

export const BannerController = new Banners()
