import { Bullet, type BulletProps } from './Bullet'
import { Fish, type FishRecord } from './Fish'
import type { Seat } from './field'

/** Fish that are farther from the middle cannot be hit. */
const reach = { x: 704, y: 396 }

/** Milliseconds. Hits are checked at fixed times and not once per frame. So the result is the same on a slow device. */
const tick = 8

/** Milliseconds. After a longer pause the table is loaded again. */
const longestGap = 500

/**
 * All fish and shots of a table at a given time of the server's clock. A hit only opens a net; the server decides
 * whether the fish dies.
 */
export class Water {
  fishs: readonly Fish[] = []
  bullets: readonly Bullet[] = []
  onHit: (bullet: Bullet, fish: Fish) => void = () => {}
  private time = 0

  /** Replaces all fish, after the table was loaded. */
  load(records: readonly FishRecord[], seat: Seat, now: number) {
    this.bullets = []
    this.time = now
    this.fishs = records.map(record => {
      const fish = new Fish(record.id)
      fish.setData(record, seat, now)
      return fish
    })
  }

  clear() {
    this.fishs = this.bullets = []
  }

  fish(id: number) {
    return this.fishs.find(fish => fish.id === id)
  }

  fire(props: BulletProps) {
    const bullet = new Bullet(props)
    this.bullets = [...this.bullets, bullet]
    return bullet
  }

  /** Shots that were fired at this fish can now hit any other. */
  free(fishId: number) {
    for (const bullet of this.bullets) if (bullet.targetFishId === fishId) bullet.targetFishId = -1
  }

  moveTo(now: number) {
    const from = Math.max(this.time, now - longestGap)
    for (let time = (Math.floor(from / tick) + 1) * tick; time <= now; time += tick) this.hitAll(time)
    this.time = now
    for (const fish of this.fishs) fish.swimTo(now)
    for (const bullet of this.bullets) bullet.flyTo(now)
    if (this.bullets.some(bullet => bullet.isGone)) this.bullets = this.bullets.filter(bullet => !bullet.isGone)
  }

  private hitAll(time: number) {
    if (!this.bullets.some(bullet => bullet.isFlying)) return
    for (const fish of this.fishs) fish.swimTo(time)
    for (const bullet of this.bullets) {
      if (!bullet.isFlying || bullet.props.born > time) continue
      bullet.flyTo(time)
      const hit = bullet.isFlying && this.fishAt(bullet)
      if (!hit) continue
      bullet.explore(time)
      hit.hurtAt = time
      this.onHit(bullet, hit)
    }
  }

  private fishAt(bullet: Bullet) {
    for (const fish of this.fishs) {
      if (fish.isDie || Math.abs(fish.x) >= reach.x || Math.abs(fish.y) >= reach.y) continue
      if (bullet.mayHit(fish.id) && fish.meets(bullet.x, bullet.y, bullet.props.radius)) return fish
    }
    return undefined
  }
}
