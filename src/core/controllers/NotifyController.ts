import { ViewHolder } from './ViewHolder'

/** The portal's notice, or somebody's win. */
export interface Notice {
  /** 0: the portal's notice, whose text stands in `AccountName`. */
  GameID: number
  AccountName: string | null
  IsJackpot: boolean
  PrizeValue: number
}

export interface Notices {
  List?: readonly Notice[] | null
}

export interface NoticeTicker {
  readonly alive: boolean
  getNotify(): void
  onGetNotifyResponse(notices: Notices): void
}

/** The way to the ticker that was opened last. */
class Ticker {
  private readonly notifyView = new ViewHolder<NoticeTicker>()

  setNotifyView(view: NoticeTicker) {
    this.notifyView.set(view)
  }

  getNotify() {
    this.notifyView.get()?.getNotify()
  }

  onGetNotifyResponse(notices: Notices) {
    this.notifyView.get()?.onGetNotifyResponse(notices)
  }
}

export const NotifyController = new Ticker()
