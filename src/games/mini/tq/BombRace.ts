import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Component } from '#engine/component'
import { now } from '#engine/wallclock'
import { type BoomInfo, RaceDay, type RaceInfo } from './race'

const GetKBAccountInfoCommand = portalRead<RaceInfo>('api/KingBoom/GetAccountInfo', {
  label: SubdomainName.BLOCK_BUSTER,
})

/** Seconds between two questions when the time is over and the server does not answer, or knows nothing new yet. */
const pause = 5

/**
 * The state of the bomb race. It shows nothing itself. The server is asked when the game opens, and again when the time
 * of the race, or the time before it, is over.
 */
export class BombRace extends Component {
  /** Called with every answer of the server. */
  onInfo: (info: RaceInfo) => void = () => {}
  onSecond: (left: number) => void = () => {}
  /** Called when the player has more bombs than before. */
  onRise: (boom: BoomInfo) => void = () => {}
  private total = 0
  /** The newest number of bombs. It is shown when the reels have stopped, because it depends on the result. */
  private boomInfo: BoomInfo | null = null
  private endsAt: number | null = null
  private secondShown = 0
  private isAsking = false

  updateBoomInfo(info: BoomInfo) {
    this.boomInfo = info
  }

  /** Called when the reels have stopped. */
  updateBoom() {
    const info = this.boomInfo
    this.boomInfo = null
    if (!info || info.total <= this.total) return
    this.total = info.total
    this.onRise(info)
  }

  protected override onLoad() {
    void this.checkEvent()
  }

  /** Reads the device's clock. So the time is right even if the device has slept. */
  protected override update() {
    if (this.endsAt === null) return
    const left = Math.ceil((this.endsAt - now()) / 1000)
    if (left === this.secondShown) return
    this.tell(left)
    if (left <= 0 && left % pause === 0) void this.checkEvent()
  }

  private tell(left: number) {
    this.secondShown = left
    this.onSecond(Math.max(left, 0))
  }

  private async checkEvent() {
    if (this.isAsking) return
    this.isAsking = true
    const answer = await this.whileAlive(GetKBAccountInfoCommand.execute())
    this.isAsking = false
    if (answer.ok) this.onGetKBAccountInfoResponse(answer.data)
  }

  private onGetKBAccountInfoResponse(info: RaceInfo) {
    const { EventDay, TotaBoom, RemainTimes } = info
    if (!Object.values(RaceDay).includes(EventDay)) return
    if (EventDay === RaceDay.NONE) this.boomInfo = null
    if (EventDay === RaceDay.RUNNING) this.total = TotaBoom
    this.endsAt = EventDay === RaceDay.NONE ? null : now() + RemainTimes * 1000
    this.onInfo(info)
    if (this.endsAt !== null) this.tell(RemainTimes)
  }
}
