import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { Config } from '#core/config'
import { fishingAddress } from '#core/config/settings'
import { openBytes, type Socket } from '#engine/device/socket'
import { isolate } from '#engine/isolate'
import { afterMs, type Cancel, everyMs, now } from '#engine/wallclock'
import { Configs } from '../shared/Configs'
import { type Data, numberOf, textOf } from './data'
import { pack, unpack } from './frames'
import { ServerClock } from './ServerClock'

const lastId = 64_999

/** All in milliseconds. */
const times = { ping: 4000, reconnect: 3000, opening: 15_000, answer: 15_000 }

/** After so many pings without an answer the connection is lost. */
const patience = 3

const secrets = new Set(['username', 'password', 'access_token'])
const withoutSecrets = (data: Data) => Object.fromEntries(Object.entries(data).filter(([name]) => !secrets.has(name)))

type PushListener = (route: string, data: Data) => void

/** The connection to the fishing server. It signs the player in, and connects again when it was lost. */
class NetworkClient {
  readonly clock = new ServerClock()
  private ws: Socket<Uint8Array<ArrayBuffer>> | null = null
  private isForceClose = true
  private isErrorConnect = false
  private isLogining = false
  private isLogined = false
  private urlRouter = ''
  private reqId = 0
  private unanswered = 0
  private readonly requests = new Map<number, (data: Data | null) => void>()
  private readonly listeners = new Set<PushListener>()
  private readonly onCloses = new Set<() => void>()
  private onLogined: (ok: boolean) => void = () => {}
  /** Limits the time for opening. Later it sends the pings, or starts the next attempt. */
  private timer: Cancel | null = null

  /** `callback` is called after every sign-in, also when it follows a lost connection. */
  checkConnect(callback: (ok: boolean) => void) {
    this.onLogined = callback
    if (!this.isConnected()) this.connect()
    else if (this.isLogined) callback(true)
    else void this.login()
  }

  connect() {
    if (this.isConnected()) return
    this.isForceClose = false
    this.ws?.close()
    this.ws = openBytes(fishingAddress(), {
      onOpen: () => this.onOpen(),
      onMessage: bytes => this.onMessage(bytes),
      onClose: () => this.onClose(),
      onError: () => {
        this.isErrorConnect = true
      },
    })
    this.setTimer(afterMs(times.opening, () => this.drop()))
  }

  /** Closes the connection for good and forgets the player. */
  disconnect() {
    this.isForceClose = true
    this.isErrorConnect = false
    this.urlRouter = ''
    this.onLogined = () => {}
    this.setTimer(null)
    this.ws?.close()
    this.ws = null
    this.endSession()
    Object.assign(Configs.Login, { CoinFish: 0, UsernameFish: '', PasswordFish: '', FishConfigs: null })
  }

  isConnected() {
    return this.ws?.isOpen ?? false
  }

  /** Returns the answer. Null when the connection was lost or no answer came in time. */
  request(route: string, data: Data = {}): Promise<Data | null> {
    this.urlRouter = route
    this.reqId = (this.reqId % lastId) + 1
    const id = this.reqId
    if (!this.send(route, id, data)) return Promise.resolve(null)
    return new Promise(resolve => {
      const giveUp = afterMs(times.answer, () => this.answer(id, null))
      this.requests.set(id, reply => {
        giveUp()
        resolve(reply)
      })
    })
  }

  /** Returns false when it could not be sent. */
  notify(route: string, data: Data) {
    return this.send(route, 0, data)
  }

  addListener(listener: PushListener): Cancel {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  addOnClose(run: () => void): Cancel {
    this.onCloses.add(run)
    return () => this.onCloses.delete(run)
  }

  /** Measures how long a message takes, and the server's clock. */
  async ping() {
    const sent = now()
    const reply = await this.request('ping')
    if (!reply) return
    this.unanswered = 0
    const received = now()
    this.clock.take(sent, received, numberOf(reply.time, received))
  }

  /** Signs in. If the player is signed in already, it asks how much he has. */
  async login() {
    if (this.isLogining) return
    this.isLogining = true
    const { Username, Password, Token } = Configs.Login
    const reply = await this.request('pomvulogin', {
      username: Username,
      // The server expects this hash in place of the password.
      password: bytesToHex(md5(utf8ToBytes(Password))),
      platform: Config.getDeviceType(),
      access_token: Token,
    })
    // The connection was closed during this attempt. When it is open again, a new sign-in starts by itself.
    if (!this.isConnected()) return
    this.isLogining = false
    const ok = Boolean(reply?.ok)
    if (reply && ok) {
      this.isLogined = true
      Object.assign(Configs.Login, {
        CoinFish: numberOf(reply.cash),
        UsernameFish: textOf(reply.username),
        PasswordFish: textOf(reply.password),
        FishConfigs: reply.config,
      })
    }
    this.onLogined(ok)
  }

  getUrlRequest() {
    return this.urlRouter
  }

  getIsErrorConnect() {
    return this.isErrorConnect
  }

  systemCurrentTimeMillis() {
    return now()
  }

  serverCurrentTimeMillis() {
    return this.clock.at(now())
  }

  private send(route: string, msgId: number, data: Data) {
    if (!this.isConnected()) return false
    if (Configs.App.Debug) console.log('>', route, withoutSecrets(data))
    return this.ws!.send(pack({ route, msgId, data }))
  }

  private onOpen() {
    this.isErrorConnect = false
    this.unanswered = 0
    this.setTimer(
      everyMs(times.ping, () => {
        if (++this.unanswered > patience) this.drop()
        else void this.ping()
      }),
    )
    void this.ping()
    void this.login()
  }

  private onMessage(bytes: Uint8Array) {
    const frame = unpack(bytes)
    if (!frame) return
    const { route, msgId, data } = frame
    if (Configs.App.Debug) console.log('<', route, withoutSecrets(data))
    if (msgId !== 0) return this.answer(msgId, data)
    for (const listener of [...this.listeners]) isolate(() => listener(route, data))
  }

  private answer(id: number, data: Data | null) {
    const run = this.requests.get(id)
    this.requests.delete(id)
    run?.(data)
  }

  /** Gives up a connection that does not answer any more. */
  private drop() {
    this.ws?.close()
    this.isErrorConnect = true
    this.onClose()
  }

  private onClose() {
    this.setTimer(null)
    this.endSession()
    for (const run of [...this.onCloses]) isolate(run)
    if (!this.isForceClose) this.setTimer(afterMs(times.reconnect, () => this.connect()))
  }

  /** Ends all requests of the old connection. */
  private endSession() {
    this.isLogining = false
    this.isLogined = false
    for (const id of [...this.requests.keys()]) this.answer(id, null)
  }

  private setTimer(timer: Cancel | null) {
    this.timer?.()
    this.timer = timer
  }
}

export const ShootFishNetworkClient = new NetworkClient()
