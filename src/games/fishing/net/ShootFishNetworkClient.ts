import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { Config } from '#core/config'
import { fishingAddress } from '#core/config/settings'
import { LoginController } from '#core/controllers/LoginController'
import { Emitter } from '#core/kit/play/Emitter'
import { KeptSocket } from '#core/net/KeptSocket'
import { ServerConnector } from '#core/net/ServerConnector'
import { openBytes } from '#engine/device/socket'
import { afterMs, type Cancel, now } from '#engine/wallclock'
import { account } from './account'
import { type Data, numberOf } from './data'
import { pack, unpack } from './frames'
import { ServerClock } from './ServerClock'

const lastId = 64_999

/** All in milliseconds. */
const times = { ping: 4000, reconnect: 3000, answer: 15_000 }

const secrets = new Set(['username', 'password', 'access_token'])
const withoutSecrets = (data: Data) => Object.fromEntries(Object.entries(data).filter(([name]) => !secrets.has(name)))

interface ClientEvents {
  push: [route: string, data: Data]
  /** The connection is lost. */
  close: []
}

/** The connection to the fishing server. It signs the player in, and connects again when it was lost. */
class NetworkClient extends Emitter<ClientEvents> {
  /** Writes all messages to the console, without secrets, and shows the clocks at the table. */
  Debug = false
  readonly clock = new ServerClock()
  private readonly ws = new KeptSocket<Uint8Array<ArrayBuffer>>({
    onOpen: () => this.onOpen(),
    onMessage: bytes => this.onMessage(bytes),
    onClose: () => this.onClose(),
    onError: () => {
      this.isErrorConnect = true
    },
    ping: () => void this.ping(),
    pingTime: times.ping,
  })
  private isForceClose = true
  private isErrorConnect = false
  private isLogining = false
  private isLogined = false
  private urlRouter = ''
  private reqId = 0
  private readonly requests = new Map<number, (data: Data | null) => void>()
  private onLogined: (ok: boolean) => void = () => {}
  /** Cancels the next attempt to connect. */
  private retry: Cancel = () => {}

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
    this.retry()
    this.ws.open(handlers => openBytes(fishingAddress(), handlers))
  }

  /** Closes the connection for good and forgets the player. */
  disconnect() {
    this.isForceClose = true
    this.isErrorConnect = false
    this.urlRouter = ''
    this.onLogined = () => {}
    this.retry()
    this.ws.close()
    this.endSession()
    account.forget()
  }

  isConnected() {
    return this.ws.isOpen
  }

  /** Returns the answer. Null when the connection was lost or no answer came in time. */
  request(route: string, data: Data = {}): Promise<Data | null> {
    this.reqId = (this.reqId % lastId) + 1
    const id = this.reqId
    if (!this.send(route, id, data)) return Promise.resolve(null)
    this.urlRouter = route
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

  /** Measures how long a message takes, and the server's clock. */
  async ping() {
    const sent = now()
    const reply = await this.request('ping')
    if (!reply) return
    this.ws.answered()
    const received = now()
    this.clock.take(sent, received, numberOf(reply.time, received))
  }

  /** Signs in. If the player is signed in already, it asks how much he has. */
  async login() {
    if (this.isLogining || !this.isConnected()) return
    this.isLogining = true
    const reply = await this.request('pomvulogin', {
      username: LoginController.getUsername() ?? '',
      // The server expects this hash in place of the password.
      password: bytesToHex(md5(utf8ToBytes(LoginController.getPassword() ?? ''))),
      platform: Config.getDeviceType(),
      access_token: ServerConnector.getToken() ?? '',
    })
    // The connection was closed during this attempt. When it is open again, a new sign-in starts by itself.
    if (!this.isConnected()) return
    this.isLogining = false
    const ok = Boolean(reply?.ok)
    if (reply && ok) {
      this.isLogined = true
      account.signIn(reply)
    }
    this.onLogined(ok)
  }

  getUrlRequest() {
    return this.urlRouter
  }

  getIsErrorConnect() {
    return this.isErrorConnect
  }

  serverCurrentTimeMillis() {
    return this.clock.at(now())
  }

  private send(route: string, msgId: number, data: Data) {
    if (!this.isConnected()) return false
    if (this.Debug) console.log('>', route, withoutSecrets(data))
    return this.ws.send(pack({ route, msgId, data }))
  }

  private onOpen() {
    this.isErrorConnect = false
    void this.ping()
    void this.login()
  }

  private onMessage(bytes: Uint8Array) {
    const frame = unpack(bytes)
    if (!frame) return
    const { route, msgId, data } = frame
    if (this.Debug) console.log('<', route, withoutSecrets(data))
    if (msgId !== 0) return this.answer(msgId, data)
    this.emit('push', route, data)
  }

  private answer(id: number, data: Data | null) {
    const run = this.requests.get(id)
    this.requests.delete(id)
    run?.(data)
  }

  private onClose() {
    this.endSession()
    this.emit('close')
    if (!this.isForceClose) this.retry = afterMs(times.reconnect, () => this.connect())
  }

  /** Ends all requests of the old connection. */
  private endSession() {
    this.isLogining = false
    this.isLogined = false
    for (const id of [...this.requests.keys()]) this.answer(id, null)
  }
}

export const ShootFishNetworkClient = new NetworkClient()
