import { Emitter } from '#core/kit/play/Emitter'
import { PopupController } from '#core/popups/PopupController'
import { account } from '../net/account'
import { type Data, numberOf, textOf } from '../net/data'
import { Purse } from '../net/Purse'
import {
  betsOf,
  type FishConfigs,
  jackpotsOf,
  type PlayerRecord,
  readAll,
  readFish,
  readPlayer,
  typeOf,
} from '../net/records'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import type { Fish } from '../water/Fish'
import { mirroredAngle, type Point, type Seat, seenFrom } from '../water/field'
import { gunPivot, muzzle } from '../water/guns'
import { Water } from '../water/Water'
import type { Guest } from './Guest'
import { Gunner } from './Gunner'

/** Places are those that the player sees. He himself sits at 0. */
export interface TableEvents {
  /** Everything at the table is new. */
  loaded: []
  /** Somebody has sat down, changed his gun or left. */
  guest: [place: Seat]
  shot: [place: Seat, angle: number, start: Point]
  /** The fish is still where it was. `killer` is null if he has left the table already. */
  killed: [fish: Fish, value: number, killer: Seat | null]
  jackpot: []
  jackpotWon: [nickname: string, value: number]
  /** Many fish come together. */
  wave: []
  /** The server has taken the player from the table. */
  dismissed: []
}

const jackpotWon = 2
const nextWave = 3
const idle = 1

/** A table with its fish and players, without pictures. The views read it and listen to its events. */
export class FishingTable extends Emitter<TableEvents> {
  readonly water = new Water()
  readonly gunner = new Gunner(this.water, {
    canPay: () => account.CoinFish >= this.betOf(this.me.type),
    fire: (angle, target) => this.fire(angle, target),
    onPoor: () => PopupController.showMessageError('Số dư không đủ, vui lòng nạp thêm.'),
  })
  readonly me: Guest = { playerId: '', nickname: '', serviceId: 0, purse: account.purse, type: 1 }
  readonly guests: (Guest | null)[] = [null, null, null, null]
  private listBet: readonly number[] = []
  private listJackpot: readonly number[] = []
  /** The player's seat, as the server numbers it. */
  private ownSeat: Seat = 0
  private room = 1
  private bullets = { speed: 0, radius: 0 }

  /** Prepares an empty table of this room. */
  setUp(config: FishConfigs, room: number) {
    this.room = room
    this.listBet = betsOf(config, room)
    this.bullets = { speed: config.BulletSpeed, radius: config.BulletRadius }
    this.me.type = 1
    this.gunner.setUp(config)
    this.gunner.reset()
    this.clear()
  }

  /** Takes the answer to "state". Returns false if the player has no seat in it. */
  load(state: Data) {
    const now = client.serverCurrentTimeMillis()
    const players = readAll(state.players, readPlayer)
    const own = players.find(({ playerId }) => playerId === account.UsernameFish)
    if (!own) return false
    this.clear()
    this.ownSeat = own.posIndex
    for (const player of players) this.seat(player)
    this.water.load([...readAll(state.objects, readFish), ...readAll(state.sobjects, readFish)], own.posIndex, now)
    this.gunner.endTimedModes()
    const { fastShoot, snipe } = this.gunner
    const seconds = (since: number) => (numberOf(state.time, now) - since) / 1000
    fastShoot.reset(fastShoot.coolDown - seconds(own.rfire))
    snipe.reset(snipe.coolDown - seconds(own.snipe))
    this.emit('loaded')
    return true
  }

  update(seconds: number) {
    this.water.moveTo(client.serverCurrentTimeMillis())
    this.gunner.update(seconds)
  }

  /** The price of a shot with this type of bullet. */
  betOf(type: number) {
    return this.listBet[type - 1] ?? 0
  }

  get jackpot() {
    return this.listJackpot[this.me.type - 1] ?? 0
  }

  setJackpots(data: Data) {
    this.listJackpot = jackpotsOf(data, this.room)
    this.emit('jackpot')
  }

  /** Chooses another type of bullet. */
  changeBet(type: number) {
    if (!this.betOf(type)) return
    this.me.type = type
    this.emit('guest', 0)
    this.emit('jackpot')
  }

  /** Takes a message of the server. The messages about coins count also while the player is not at the table. */
  push(route: string, data: Data) {
    this.pushes[route]?.(data)
  }

  private readonly pushes: Readonly<Record<string, (data: Data) => void>> = {
    OnUpdateJackpot: data => this.setJackpots(data),
    OnEnterPlayer: ({ data }) => {
      const player = readPlayer(data)
      if (player) this.emit('guest', this.seat(player))
    },
    OnLeavePlayer: ({ playerId, reason }) => this.onLeavePlayer(textOf(playerId), numberOf(reason)),
    OnUpdateObject: data => {
      const record = readFish(data)
      if (record) this.water.fish(record.id)?.setData(record, this.ownSeat, client.serverCurrentTimeMillis())
    },
    OnUpdateCash: data => this.onUpdateCash(textOf(data.playerId), data.cash, numberOf(data.scr) === jackpotWon),
    OnObjectDie: ({ id, value, playerId }) => {
      const fish = this.water.fish(numberOf(id))
      if (fish) this.onObjectDie(fish, numberOf(value), this.placeOf(textOf(playerId)))
    },
    OnShoot: data => this.onShoot(data),
    OnNewState: ({ state }) => {
      if (numberOf(state) === nextWave) this.emit('wave')
    },
  }

  private placeOf(playerId: string) {
    const place = this.guests.findIndex(guest => guest?.playerId === playerId)
    return place < 0 ? null : (place as Seat)
  }

  private seat({ playerId, nickname, serviceId, posIndex, cash }: PlayerRecord) {
    const place = seenFrom(this.ownSeat, posIndex)
    const guest = place === 0 ? this.me : { purse: new Purse(), type: 1 }
    guest.purse.take(cash)
    this.guests[place] = Object.assign(guest, { playerId, nickname, serviceId })
    return place
  }

  /** Empties the water and all seats. */
  clear() {
    this.water.clear()
    this.guests.fill(null)
  }

  private onLeavePlayer(playerId: string, reason: number) {
    const place = this.placeOf(playerId)
    if (place === null) return
    if (place > 0) {
      this.guests[place] = null
      return this.emit('guest', place)
    }
    if (reason === idle)
      PopupController.showMessageError('Bạn được mời ra khỏi phòng do không thao tác trong thời gian dài.')
    this.emit('dismissed')
  }

  private onUpdateCash(playerId: string, cash: unknown, isJackpot: boolean) {
    const guest = this.guests[this.placeOf(playerId) ?? -1]
    const purse = playerId === account.UsernameFish ? account.purse : guest?.purse
    const won = purse?.take(cash) ?? 0
    if (guest && isJackpot && won > 0) this.emit('jackpotWon', guest.nickname, won)
  }

  private onObjectDie(fish: Fish, value: number, killer: Seat | null) {
    this.emit('killed', fish, value, killer)
    fish.die()
    if (fish === this.gunner.targetFish) this.gunner.dropTarget()
  }

  private onShoot(data: Data) {
    const place = this.placeOf(textOf(data.playerId))
    // The player's own shots, from place 0, are shown already.
    if (!place) return
    const guest = this.guests[place]!
    if (guest.playerId.startsWith('#BOT')) guest.purse.take(data.cash)
    guest.type = typeOf(data.type)
    this.emit('guest', place)
    this.shoot(place, mirroredAngle(this.ownSeat, numberOf(data.rad)), numberOf(data.target, -1))
  }

  private fire(angle: number, target: number) {
    const { type, purse } = this.me
    const rad = mirroredAngle(this.ownSeat, angle)
    if (!client.notify('shoot', { rad, type, target, rapidFire: this.gunner.isFastShoot, auto: false })) return
    purse.spend(this.betOf(type))
    this.shoot(0, angle, target)
  }

  private shoot(place: Seat, angle: number, target: number) {
    const start = muzzle(gunPivot(place), angle)
    const { type } = this.guests[place]!
    this.water.fire({ ...start, ...this.bullets, angle, type, target, born: client.serverCurrentTimeMillis() })
    this.emit('shot', place, angle, start)
  }
}
