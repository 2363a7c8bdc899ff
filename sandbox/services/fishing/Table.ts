import type { Bullet } from '#games/fishing/water/Bullet'
import type { FishRecord } from '#games/fishing/water/Fish'
import { mirrored, mirroredAngle, type Seat } from '#games/fishing/water/field'
import { gunPivot, muzzle } from '#games/fishing/water/guns'
import type { PathPoint } from '#games/fishing/water/path'
import { Water } from '#games/fishing/water/Water'
import { anyOf } from '../../chance'
import { anyKind, config, kinds } from './kinds'
import { flee, march, wander } from './paths'

/** Somebody at a table: a player's window or a bot. */
export interface Guest {
  id: number
  playerId: string
  nickname: string
  purse: { cash: number }
  /** When he last used fast mode. */
  rfire: number
  idleSeconds: number
  push?(route: string, data: object): void
}

interface Shot {
  guest: Guest
  seat: Seat
  type: number
  bet: number
}

export interface Funds {
  [room: string]: number
}

/** The operator's decision about a hit. With undefined it is random. */
export type Verdict = 'kill' | 'miss' | 'jackpot'
export const isVerdict = (value: unknown): value is Verdict =>
  value === 'kill' || value === 'miss' || value === 'jackpot'

/** The number of fish objects at a table. When a fish is gone, its object becomes another fish. */
const slots = 48
/** Objects from this number on are sent in a separate list. */
const special = 41

/** The share of the stakes that players win back. */
const payback = 0.96
const fed = 0.01
const jackpotChance = 1 / 3000

const seats: readonly Seat[] = [0, 1, 2, 3]

/** A fish at the beginning of its path. */
function fishOn(id: number, t: number, path: readonly PathPoint[]): FishRecord {
  const { factor, H, w } = kinds[t]!
  const { x: px, y: py } = path[0]!
  return { id, h: factor * 100, t, H, w, dx: px < 0 ? 1 : -1, dy: 0, px, py, path }
}

const waveEvery = 80_000

/** Milliseconds. After a fish is gone, its object waits up to this long for the next one. */
const rest = 30_000

export interface TableHouse {
  /** The time on the server's clock. */
  now(): number
  funds: Funds
  verdict(): Verdict | undefined
  onJackpot(guest: Guest, value: number, room: number): void
}

/** One table with its fish and players. Every hit has a chance to kill the fish. */
export class Table {
  readonly guests = new Map<Seat, Guest>()
  private readonly water = new Water()
  private readonly records = new Map<number, FishRecord>()
  private readonly shots = new Map<Bullet, Shot>()
  /** For each object, the time from which it can become the next fish. */
  private readonly freeFrom = new Map<number, number>()
  /** The fish of the next wave. They come when all others have left. */
  private coming: { at: number; record: FishRecord }[] = []
  private nextWave = 0

  constructor(
    readonly room: number,
    private readonly house: TableHouse,
  ) {
    this.water.onHit = (bullet, fish) => this.onHit(bullet, fish.id)
    this.populate()
  }

  /** New fish for the whole water. Some of them are already in the middle of their way. */
  private populate() {
    const now = this.house.now()
    this.nextWave = now + waveEvery
    this.coming = []
    this.shots.clear()
    this.freeFrom.clear()
    const empty = (id: number): FishRecord => ({ id, h: 0, t: 1, H: 1, w: 1, dx: 1, dy: 0, px: 0, py: 0, path: [] })
    for (let id = 1; id <= slots; id++) this.records.set(id, empty(id))
    this.water.load([...this.records.values()], 0, now)
    for (let id = 1; id <= slots; id++) if (Math.random() < 0.4) this.freeFrom.set(id, now + Math.random() * rest)
    for (let id = 1; id <= slots; id++) if (!this.isBusy(id, now)) this.spawn(id, now, now - Math.random() * 14_000)
  }

  /** True while a player is here, and not only bots. A table without players stands still. */
  get isWatched() {
    return [...this.guests.values()].some(guest => guest.push)
  }

  get isFull() {
    return this.guests.size === seats.length
  }

  sit(guest: Guest): Seat {
    // Otherwise all fish would start together where the last player has left them.
    if (guest.push && !this.isWatched) this.populate()
    const seat = seats.find(free => !this.guests.has(free))!
    this.guests.set(seat, guest)
    this.tell('OnEnterPlayer', { data: this.playerOf(seat, guest) }, guest)
    return seat
  }

  leave(guest: Guest, reason = 0) {
    for (const [seat, other] of this.guests) {
      if (other !== guest) continue
      this.tell('OnLeavePlayer', { playerId: guest.playerId, reason })
      this.guests.delete(seat)
    }
  }

  state() {
    const time = this.house.now()
    this.water.moveTo(time)
    const objects = [...this.records.values()].map(record => this.current(record))
    return {
      players: [...this.guests].map(([seat, guest]) => this.playerOf(seat, guest)),
      objects: objects.filter(({ id }) => id < special),
      sobjects: objects.filter(({ id }) => id >= special),
      time,
    }
  }

  bet(type: number) {
    const values: Record<string, number> = config.TypeToValue
    return (values[`Bullet${type}`] ?? 0) * config.TableBulletValueRate[this.room as 1 | 2 | 3]
  }

  /** Fires a bullet and takes its price. If the player cannot pay, nothing is fired. */
  shoot(
    guest: Guest,
    { rad, type, target, rapidFire }: { rad: number; type: number; target: number; rapidFire: boolean },
  ) {
    const seat = [...this.guests].find(([, other]) => other === guest)?.[0]
    const bet = this.bet(type)
    if (seat === undefined || !bet || guest.purse.cash < bet) return
    const born = this.house.now()
    if (rapidFire) guest.rfire = born
    guest.idleSeconds = 0
    guest.purse.cash -= bet
    const key = `${this.room}${type}`
    this.house.funds[key] = (this.house.funds[key] ?? 0) + Math.ceil(bet * fed)
    const local = mirroredAngle(seat, rad)
    const bullet = this.water.fire({
      ...mirrored(seat, muzzle(gunPivot(0), local)),
      angle: rad,
      born,
      speed: config.BulletSpeed,
      radius: config.BulletRadius,
      type,
      target,
    })
    this.shots.set(bullet, { guest, seat, type, bet })
    const { playerId, purse } = guest
    this.tell('OnShoot', { playerId, type, rad, target, cash: purse.cash }, guest)
    this.tell('OnUpdateCash', { playerId, cash: purse.cash })
  }

  /** Moves the table to the present time: it finds hits and adds new fish. */
  step() {
    const now = this.house.now()
    this.water.moveTo(now)
    for (const bullet of this.shots.keys()) if (!bullet.isFlying) this.shots.delete(bullet)
    for (const { record } of this.coming.filter(({ at }) => at <= now)) this.put(record)
    this.coming = this.coming.filter(({ at }) => at > now)
    if (now > this.nextWave) this.wave(now)
    for (const id of this.records.keys()) if (!this.isBusy(id, now)) this.spawn(id, now, now)
  }

  /** A fish at which a bot can aim. */
  anyTarget() {
    const seen = this.water.fishs.filter(fish => !fish.isDie && Math.abs(fish.x) < 500 && Math.abs(fish.y) < 280)
    return seen.length > 0 ? anyOf(seen) : null
  }

  tell(route: string, data: object, except?: Guest) {
    for (const guest of this.guests.values()) if (guest !== except) guest.push?.(route, data)
  }

  private onHit(bullet: Bullet, id: number) {
    const shot = this.shots.get(bullet)
    const record = this.records.get(id)!
    if (!shot || !this.guests.has(shot.seat)) return
    const { guest, bet } = shot
    const { factor } = kinds[record.t]!
    const verdict = guest.push ? this.house.verdict() : undefined
    if (verdict === 'jackpot' || (!verdict && guest.push && Math.random() < jackpotChance)) this.payJackpot(shot)
    if (verdict === 'kill' || (!verdict && Math.random() < payback / factor)) this.kill(record, guest, bet * factor)
  }

  private kill(record: FishRecord, guest: Guest, value: number) {
    const { playerId, purse } = guest
    purse.cash += value
    this.put({ ...record, h: 0 }, false)
    this.freeFrom.set(record.id, this.house.now() + 1000 + Math.random() * 5000)
    this.tell('OnObjectDie', { id: record.id, value, playerId })
    this.tell('OnUpdateCash', { playerId, cash: purse.cash })
  }

  private payJackpot({ guest, type }: Shot) {
    const key = `${this.room}${type}`
    const value = this.house.funds[key] ?? 0
    this.house.funds[key] = this.bet(type) * 2000
    guest.purse.cash += value
    this.tell('OnUpdateCash', { playerId: guest.playerId, cash: guest.purse.cash, scr: 2 })
    this.tell('OnUpdateJackpot', this.house.funds)
    this.house.onJackpot(guest, value, this.room)
  }

  private isBusy(id: number, now: number) {
    const { h, path } = this.records.get(id)!
    return (this.freeFrom.get(id) ?? 0) > now || (h > 0 && (path.at(-1)?.t ?? 0) > now)
  }

  /** Starts the next fish of an object. For a fish that swims in a group, other free objects become the same kind. */
  private spawn(id: number, now: number, start: number) {
    const t = anyKind()
    const kind = kinds[t]!
    const way = wander(start, kind.speed * (0.85 + Math.random() * 0.3))
    const free = [...this.records.keys()].filter(other => other !== id && !this.isBusy(other, now))
    const shoal = [id, ...free.slice(0, kind.shoal - 1)]
    shoal.forEach((member, i) => {
      const behind = { x: Math.ceil(i / 2) * kind.H * 1.25, y: (i % 2 ? 1 : -1) * Math.ceil(i / 2) * kind.w * 0.8 }
      const path = way(behind)
      this.put(fishOn(member, t, path))
      this.freeFrom.set(member, path.at(-1)!.t + Math.random() * rest)
    })
  }

  /** All fish leave. Then one kind comes in rows, with something large among them. */
  private wave(now: number) {
    this.nextWave = now + waveEvery
    this.tell('OnNewState', { state: 3 })
    for (const fish of this.water.fishs) {
      const record = this.records.get(fish.id)!
      if (!fish.isDie) this.put({ ...record, path: flee(now, fish, 1.8) })
      // Other fish come back only when the rows are in the water.
      this.freeFrom.set(fish.id, now + 12_000 + Math.random() * 20_000)
    }
    // The rows begin their way at once, but appear only when the others have left.
    const start = now + 300
    const send = (id: number, t: number, path: readonly PathPoint[]) => {
      this.freeFrom.set(id, path.at(-1)!.t)
      this.coming.push({ at: now + 1900, record: fishOn(id, t, path) })
    }
    const t = anyOf([1, 5, 6, 11])
    for (let id = 0; id < 30; id++) {
      const row = (id % 3) - 1
      send(id + 1, t, march(start, 80, row * 170, Math.floor(id / 3) * 105 + row * 30 + 30))
    }
    send(special, anyOf([15, 16, 23, 24]), march(start, 70, 85, 500))
  }

  private put(record: FishRecord, tell = true) {
    const now = this.house.now()
    this.records.set(record.id, record)
    this.water.fish(record.id)!.setData(record, 0, now)
    if (tell) this.tell('OnUpdateObject', this.current(record))
  }

  /** The record of a fish with its present place. */
  private current(record: FishRecord): FishRecord {
    const fish = this.water.fish(record.id)!
    if (fish.isDie) return { ...record, h: 0 }
    return { ...record, px: fish.x, py: fish.y, dx: Math.cos(fish.angle), dy: Math.sin(fish.angle) }
  }

  private playerOf(posIndex: Seat, { id, playerId, nickname, purse, rfire }: Guest) {
    return { id, playerId, nickname, cash: purse.cash, avatar: '', serviceId: 0, posIndex, rfire, snipe: 0 }
  }
}
