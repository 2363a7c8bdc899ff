import { Tool } from '#core/tool'
import { now } from '#engine/wallclock'
import { ViewHolder } from './ViewHolder'

export interface TreasureEntry {
  readonly alive: boolean
  refreshPortalTreasureInfo(): void
}

export interface TreasureHunt {
  readonly alive: boolean
  /** Asks the server for the state of the hunt. */
  getUserInfo(): void
}

/** The state of the treasure hunt. Its window, its popups and the lobby share it. */
class Treasure {
  /** Called when anything here has changed. */
  readonly onChange = new Set<() => void>()
  private readonly entry = new ViewHolder<TreasureEntry>()
  private readonly hunt = new ViewHolder<TreasureHunt>()
  private isDailyBonus: boolean | null = null
  /** Null until a server has sent the number. */
  private carrot: number | null = null
  /** The coins in the next treasure. */
  treasureCoins = 0
  /** The end of the event in milliseconds since 1970. 0 while it is not known. */
  eventEndsAt = 0

  setTreasureMINIView(view: TreasureEntry) {
    this.entry.set(view)
  }
  setTreasureView(view: TreasureHunt) {
    this.hunt.set(view)
  }
  refreshPortalTreasureInfo = () => this.entry.get()?.refreshPortalTreasureInfo()
  getUserInfo = () => this.hunt.get()?.getUserInfo()

  /** True when the player has taken today's carrots. Null before the first answer. */
  getIsDailyBonus = () => this.isDailyBonus
  setIsDailyBonus(taken: boolean) {
    this.isDailyBonus = taken
    this.tell()
  }

  /** Forgets everything when the player signs out. */
  forget() {
    this.isDailyBonus = null
    this.updateCarrot(null)
  }

  getCarrot = () => this.carrot
  updateCarrot(count: number | null) {
    this.carrot = count
    this.tell()
  }
  /** Above 0 for carrots that were won, below 0 for carrots that were spent. */
  addCarrot(count: number) {
    if (this.carrot !== null) this.updateCarrot(this.carrot + count)
  }

  /** The time until the event ends, as text. Empty while the end is not known. */
  getEventTime() {
    if (!this.eventEndsAt) return ''
    const seconds = Math.round((this.eventEndsAt - now()) / 1000)
    return seconds > 0 ? Tool.convertSecondToTimeWithDay(seconds) : 'Kết thúc'
  }

  private tell() {
    for (const run of [...this.onChange]) run()
  }
}

export const TreasureController = new Treasure()
