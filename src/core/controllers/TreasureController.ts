import { Tool } from '#core/tool'
import { now } from '#engine/wallclock'
import { ViewHolder } from './ViewHolder'

export interface TreasureEntry {
  readonly alive: boolean
  refreshPortalTreasureInfo(): void
}

export interface TreasureHunt {
  readonly alive: boolean
  /** Asks the server how the hunt stands. */
  getUserInfo(): void
}

/** What the treasure hunt's window, its popups and the lobby know together. */
class Treasure {
  /** Called when anything here has changed. */
  readonly onChange = new Set<() => void>()
  private readonly entry = new ViewHolder<TreasureEntry>()
  private readonly hunt = new ViewHolder<TreasureHunt>()
  private isDailyBonus: boolean | null = null
  /** None until a server has told it. */
  private carrot: number | null = null
  /** Coins in the treasure ahead. */
  treasureCoins = 0
  /** When the event ends, in milliseconds since 1970; 0 while nobody knows. */
  eventEndsAt = 0

  setTreasureMINIView(view: TreasureEntry) {
    this.entry.set(view)
  }
  setTreasureView(view: TreasureHunt) {
    this.hunt.set(view)
  }
  refreshPortalTreasureInfo = () => this.entry.get()?.refreshPortalTreasureInfo()
  getUserInfo = () => this.hunt.get()?.getUserInfo()

  /** Today's carrots have been taken; none while nobody has asked. */
  getIsDailyBonus = () => this.isDailyBonus
  setIsDailyBonus(taken: boolean) {
    this.isDailyBonus = taken
    this.tell()
  }

  /** Another player's hunt is another one. */
  forget() {
    this.isDailyBonus = null
    this.updateCarrot(null)
  }

  getCarrot = () => this.carrot
  updateCarrot(count: number | null) {
    this.carrot = count
    this.tell()
  }
  /** What is won; below 0 what is spent. */
  addCarrot(count: number) {
    if (this.carrot !== null) this.updateCarrot(this.carrot + count)
  }

  /** What is left of the event, by the clock, which goes on while the page sleeps. Empty while nobody knows. */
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
