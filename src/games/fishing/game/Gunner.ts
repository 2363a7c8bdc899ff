import type { FishConfigs } from '../net/records'
import type { Fish } from '../water/Fish'
import type { Point } from '../water/field'
import { gunPivot } from '../water/guns'
import type { Water } from '../water/Water'
import { TimedMode } from './TimedMode'

/** The gun aims only at fish within this distance from the middle, and not at those too close to it. */
const inSight = { x: 512, y: 288 }
const leastDistance = 115

/** Number of frames between two searches for a target. */
const searchEvery = 12

/** A finger is larger than a small fish, so fish within this distance count as touched, too. */
const finger = 30

const up = Math.PI / 2

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)

export interface Trigger {
  /** True when the player has enough coins for a shot. */
  canPay(): boolean
  /** Fires one shot and pays for it. `target` is the fish's id, or 0 or less when the shot can hit any fish. */
  fire(angle: number, target: number): void
  /** Called when the player cannot pay for a shot. The gun has stopped then. */
  onPoor(): void
}

/** The player's gun. It decides when it fires, and at which fish. */
export class Gunner {
  readonly pivot = gunPivot(0)
  readonly fastShoot = new TimedMode()
  /** In this mode the gun fires by itself, and the player chooses the fish. */
  readonly snipe = new TimedMode()
  angle = up
  /** True while it fires again and again. */
  isShoot = false
  isAuto = false
  targetFish: Fish | null = null
  /** Seconds between two shots. */
  private shootInterval = 0.6
  private fastShootInterval = 0.4
  private curShootInterval = 0
  private countShoot = 0

  constructor(
    private readonly water: Water,
    private readonly trigger: Trigger,
  ) {}

  setUp(config: FishConfigs) {
    this.shootInterval = 1 / config.FIRE_RATE
    this.fastShootInterval = this.shootInterval / config.FastFireRate
    this.fastShoot.duration = config.FastFireDuration
    this.fastShoot.coolDown = config.FastFireCoolDownS
    this.snipe.duration = config.SnipeDurationS
    this.snipe.coolDown = config.SnipeCoolDownS
  }

  get isFastShoot() {
    return this.fastShoot.isOn
  }

  get isTargetFish() {
    return this.snipe.isOn
  }

  // What the player does

  /** A finger touches the water. If the gun is ready, it fires at once: the finger may be gone before the next frame. */
  touch(point: Point) {
    if (this.isAuto && !this.isTargetFish) return
    this.isShoot = true
    this.point(point)
    if (!this.isAims && this.curShootInterval === 0) this.shoot()
  }

  /** The finger moves. */
  point(point: Point) {
    if (this.isTargetFish) this.choose(point)
    else if (!this.isAuto) this.aimAt(point)
  }

  release() {
    if (!this.isAims) this.isShoot = false
  }

  /** Automatic fire. When it ends, a player who chooses the fish himself goes on with that. */
  setAuto(on: boolean) {
    this.isAuto = on
    this.isShoot = this.isAims
    if (on) this.findTargetFishInWorld()
    else this.targetFish = null
  }

  startSnipe() {
    this.snipe.start()
    if (this.isTargetFish) this.isShoot = true
  }

  // What the game does

  /** Stops the gun, until the player touches the water or starts a mode again. */
  stopAutoShoot() {
    this.isShoot = this.isAuto = false
    this.targetFish = null
  }

  /** Ends all modes, and the gun points upwards again. */
  reset() {
    this.endTimedModes()
    this.stopAutoShoot()
    this.angle = up
  }

  /** Ends the modes that last for some seconds. The gun goes on if it fires by itself or a finger touches the water. */
  endTimedModes() {
    if (this.isTargetFish) this.isShoot = this.isAuto
    this.targetFish = null
    this.fastShoot.reset()
    this.snipe.reset()
  }

  /** The fish is dead or out of sight. Shots that were fired at it can now hit others. */
  dropTarget() {
    if (this.targetFish) this.water.free(this.targetFish.id)
    this.targetFish = null
  }

  update(seconds: number) {
    this.fastShoot.update(seconds)
    if (this.snipe.update(seconds)) {
      this.targetFish = null
      this.isShoot = this.isAuto
    }
    if (this.isAims) this.aim()
    if (this.curShootInterval > 0) this.curShootInterval = Math.max(this.curShootInterval - seconds, 0)
    else if (this.isShoot) this.shoot()
  }

  /** True while the gun follows a fish. */
  private get isAims() {
    return this.isAuto || this.isTargetFish
  }

  private aimAt(point: Point) {
    this.angle = Math.atan2(point.y - this.pivot.y, point.x - this.pivot.x)
  }

  /** The smallest of the touched fish is in front. */
  private choose({ x, y }: Point) {
    const touched = this.water.fishs.filter(fish => !fish.isDie && fish.meets(x, y, finger))
    const [fish] = touched.sort((a, b) => a.length - b.length)
    if (fish) this.targetFish = fish
  }

  /** Chooses a new target at random. */
  private findTargetFishInWorld() {
    const candidates = this.water.fishs.filter(
      fish => this.isInSight(fish) && distance(fish, this.pivot) >= leastDistance,
    )
    if (candidates.length) this.targetFish = candidates[Math.floor(Math.random() * candidates.length)]!
  }

  private isInSight(fish: Fish) {
    return !fish.isDie && Math.abs(fish.x) <= inSight.x && Math.abs(fish.y) <= inSight.y
  }

  private aim() {
    this.follow()
    if (++this.countShoot < searchEvery) return
    this.countShoot = 0
    if (!this.targetFish) this.findTargetFishInWorld()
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
    if (!this.trigger.canPay()) {
      this.stopAutoShoot()
      this.trigger.onPoor()
      return
    }
    if (this.isAims && !this.targetFish) return
    this.trigger.fire(this.angle, this.targetFish?.id ?? -1)
  }
}
