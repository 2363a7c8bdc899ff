import { Tool } from '#core/tool'
import { now } from '#engine/wallclock'
import { ViewHolder } from './ViewHolder'

export interface TreasureEntry {
  readonly alive: boolean
  refreshPortalTreasureInfo(): void
}

export interface TreasureHunt {
  readonly alive: boolean
  /** The coins in the next golden treasure. */
  readonly treasureCoins: number
  /** The player has this many carrots now, because he has claimed or bought some. */
  takeCarrots(count: number): void
  /** Something in the hunt may have changed, but no answer told what. */
  refresh(): void
}

/** What the window of the treasure hunt, its popups and the lobby share. */
class Treasure {
  /** Called when the player has taken today's carrots, or can take them. */
  readonly onChange = new Set<() => void>()
  private readonly entry = new ViewHolder<TreasureEntry>()
  private readonly hunt = new ViewHolder<TreasureHunt>()
  private isDailyBonus: boolean | null = null
  /** The end of the event in milliseconds since 1970. 0 while it is not known. */
  eventEndsAt = 0

  setTreasureMINIView(view: TreasureEntry) {
    this.entry.set(view)
  }
  setTreasureView(view: TreasureHunt) {
    this.hunt.set(view)
  }
  refreshPortalTreasureInfo = () => this.entry.get()?.refreshPortalTreasureInfo()
  /** The hunt, while its window is open. */
  getHunt = () => this.hunt.get()

  /** True when the player has taken today's carrots. Null before the first answer. */
  getIsDailyBonus = () => this.isDailyBonus
  setIsDailyBonus(taken: boolean) {
    this.isDailyBonus = taken
    this.tell()
  }

  /** Called when the player signs out. */
  forget() {
    this.isDailyBonus = null
    this.tell()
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
