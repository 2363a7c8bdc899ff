import type { Fish } from '../water/Fish'
import type { Point } from '../water/field'
import { gunPivot } from '../water/guns'
import type { Water } from '../water/Water'

/** The gun aims only at fish within this distance from the middle, and not at those too close to it. */
const inSight = { x: 512, y: 288 }
const leastDistance = 115

/** Number of frames between two searches for a target. */
const searchEvery = 12

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)

export interface Trigger {
  /** The player's coins, and the price of a shot. */
  cash(): number
  bet(): number
  /** Fires one shot and pays for it. `target` is the fish's id, or 0 or less when the shot can hit any fish. */
  fire(angle: number, target: number): void
  /** Called when the player cannot pay for a shot. */
  onPoor(): void
}

/** Decides when the player's gun fires, and at which fish. */
export class Gunner {
  readonly pivot = gunPivot(0)
  angle = Math.PI / 2
  /** True while it fires again and again. */
  isShoot = false
  isAuto = false
  isFastShoot = false
  /** True when the player chooses the fish himself. */
  isTargetFish = false
  targetFish: Fish | null = null
  /** Seconds between two shots. */
  shootInterval = 0.6
  fastShootInterval = 0.4
  private curShootInterval = 0
  private countShoot = 0

  constructor(
    private readonly water: Water,
    private readonly trigger: Trigger,
  ) {}

  /** Stops the gun, until the player touches the water or starts a mode again. */
  stopAutoShoot() {
    this.isShoot = this.isAuto = false
    this.targetFish = null
  }

  aimAt(point: Point) {
    this.angle = Math.atan2(point.y - this.pivot.y, point.x - this.pivot.x)
  }

  /** Chooses a new target at random. */
  findTargetFishInWorld() {
    const candidates = this.water.fishs.filter(
      fish => this.isInSight(fish) && distance(fish, this.pivot) >= leastDistance,
    )
    if (candidates.length) this.targetFish = candidates[Math.floor(Math.random() * candidates.length)]!
  }

  /** The fish is dead or out of sight. Shots that were fired at it can now hit others. */
  dropTarget() {
    if (this.targetFish) this.water.free(this.targetFish.id)
    this.targetFish = null
  }

  update(seconds: number) {
    const { isAims } = this
    if (isAims) this.follow()
    if (isAims && ++this.countShoot >= searchEvery) {
      this.countShoot = 0
      if (!this.targetFish) this.findTargetFishInWorld()
    }
    if (this.curShootInterval > 0) {
      this.curShootInterval = Math.max(this.curShootInterval - seconds, 0)
      return
    }
    if (this.isShoot) this.shoot()
  }

  private get isAims() {
    return this.isAuto || this.isTargetFish
  }

  private isInSight(fish: Fish) {
    return !fish.isDie && Math.abs(fish.x) <= inSight.x && Math.abs(fish.y) <= inSight.y
  }

  private follow() {
    const { targetFish } = this
    if (!targetFish) return
    const { head } = targetFish
    if (!this.isInSight(targetFish) || distance(head, this.pivot) < leastDistance) this.dropTarget()
    else this.aimAt(head)
  }

  private shoot() {
    this.curShootInterval = this.isFastShoot ? this.fastShootInterval : this.shootInterval
    if (this.trigger.cash() < this.trigger.bet()) {
      this.stopAutoShoot()
      this.trigger.onPoor()
      return
    }
    if (this.isAims && !this.targetFish) return
    this.trigger.fire(this.angle, this.targetFish?.id ?? -1)
  }
}
