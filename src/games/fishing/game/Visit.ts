import { Emitter } from '#core/kit/play/Emitter'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { now } from '#engine/wallclock'
import { account } from '../net/account'
import { type Data, dataOf, numberOf } from '../net/data'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { busyText } from '../texts'
import { FishingTable } from './FishingTable'

/**
 * Where the player is: he chooses a room, waits for a seat, plays, waits while the table is loaded again, or leaves.
 */
export type Phase = 'rooms' | 'entering' | 'playing' | 'reloading' | 'leaving'

/**
 * Milliseconds. After a longer pause between two frames, the table is loaded again. The value is so high because a slow
 * device must not do that all the time.
 */
const longestGap = 500
const leastPause = 5000

const refusals: Record<number, string> = {
  4: 'Số dư không đủ vui lòng nạp thêm.',
  1: 'Lỗi 1, vui lòng thử lại.',
}

/** Takes the player to a table and back to the rooms, without pictures. */
export class Visit extends Emitter<{ phase: [] }> {
  readonly table = new FishingTable()
  room = 1
  private current: Phase = 'rooms'
  /** Grows with each request for a table. An answer that belongs to an older one is ignored. */
  private count = 0
  private lastUpdateTime = 0
  private loadedAt = 0
  private readonly cleanups = [
    client.on('push', (route, data) => this.onPush(route, data)),
    client.on('close', () => this.onClose()),
    this.table.on('dismissed', () => void this.back()),
  ]

  get phase() {
    return this.current
  }

  /** Call it when the window closes. */
  end() {
    this.count++
    for (const end of this.cleanups) end()
    this.forgetListeners()
  }

  /** Opens a table in room 1, 2 or 3. */
  enter(room: number) {
    const { FishConfigs } = account
    if (!FishConfigs) {
      // The server has refused the sign-in. The player can try it again without leaving the game.
      void client.login()
      return PopupController.showMessageError('Bạn chưa đăng nhập.')
    }
    this.room = room
    this.table.setUp(FishConfigs, room)
    void this.play(this.begin('entering'))
  }

  /** Called after each sign-in. If the connection was lost at a table, the player gets a seat there again. */
  resume(ok: boolean) {
    if (this.phase !== 'entering') return
    if (ok) this.enter(this.room)
    else this.showRooms()
  }

  /** Loads the table again. The player keeps his seat, his gun and automatic fire. */
  reload() {
    if (this.phase === 'playing') void this.getState(this.begin('reloading'))
  }

  async back() {
    const count = this.begin('leaving')
    this.table.gunner.reset()
    await client.request('quit')
    if (count === this.count) this.showRooms()
  }

  /** Call it every frame. */
  update(seconds: number) {
    const time = now()
    const gap = time - this.lastUpdateTime
    this.lastUpdateTime = time
    if (gap > longestGap && time - this.loadedAt > leastPause) this.reload()
    if (this.phase === 'playing') this.table.update(seconds)
  }

  private begin(phase: Phase) {
    this.current = phase
    this.emit('phase')
    return ++this.count
  }

  private showRooms() {
    this.table.gunner.reset()
    this.table.clear()
    this.begin('rooms')
  }

  private async play(count: number) {
    // The clock must be measured before the first fish is shown.
    for (let i = 0; i < 3; i++) await client.ping()
    if (count !== this.count) return
    const reply = await client.request('play', {
      playerId: account.UsernameFish,
      password: account.PasswordFish,
      index: this.room,
      access_token: ServerConnector.getToken() ?? '',
    })
    if (count !== this.count) return
    if (reply?.ok) return this.getState(count)
    // If the connection is lost, the next sign-in continues from here.
    if (reply || client.isConnected()) this.onRefused(reply && numberOf(reply.err))
  }

  private async getState(count: number) {
    const state = await client.request('state')
    if (count !== this.count) return
    if (state) this.onState(state)
    else if (client.isConnected()) this.onRefused(null)
  }

  private onState(state: Data) {
    // Without a seat at this table the player cannot go on.
    if (!this.table.load(state)) return this.onRefused(null)
    this.loadedAt = now()
    this.begin('playing')
    void this.getJackpot(this.count)
  }

  private async getJackpot(count: number) {
    const reply = await client.request('getJackpot')
    if (reply?.ok && count === this.count) this.table.setJackpots(dataOf(reply.data))
  }

  /** `code` is null if the server has not answered, or not with a table. */
  private onRefused(code: number | null) {
    // The server may have given him a seat although this answer says no.
    if (code === null || code === 1) void client.request('quit')
    PopupController.showMessageError(code === null ? busyText : (refusals[code] ?? `Lỗi ${code}, không xác định.`))
    this.showRooms()
  }

  private onPush(route: string, data: Data) {
    // The player's coins can also change while he leaves the table.
    if (this.phase === 'playing' || route === 'OnUpdateCash') this.table.push(route, data)
  }

  /** The connection is lost, so the player cannot do anything now. */
  private onClose() {
    if (this.phase === 'leaving') this.showRooms()
    else if (this.phase !== 'rooms') {
      this.table.gunner.reset()
      this.begin('entering')
    }
  }
}
