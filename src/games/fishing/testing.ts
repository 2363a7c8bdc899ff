import { decode, encode } from '@msgpack/msgpack'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { within } from '#engine/testButtons'
import { afterMs } from '#engine/wallclock'
import { Label } from '#engine/widgets/label'
import { NumberLabel } from '#engine/widgets/numberLabel'
import type { Data } from './net/data'
import { fishKinds } from './water/kinds'

/** All texts and numbers on the screen. */
export const shown = () => {
  loop.step(0.02)
  return [...within(stage.root)].flatMap(node => (node.get(Label) ?? node.get(NumberLabel))?.text || [])
}

type Reply = (data: Data) => object | null

/** A fishing server whose answers the test decides. It replaces all sockets. */
export class FishingServer {
  /** All requests and messages that have arrived, in order. Pings are left out. */
  readonly asked: { route: string; data: Data }[] = []
  cash = 1_000_000
  readonly me = {
    id: 1,
    playerId: 'me',
    nickname: 'Người chơi',
    avatar: '',
    serviceId: 0,
    posIndex: 0,
    rfire: 0,
    snipe: 0,
  }
  players: object[] = [this.me]
  fishs: unknown[] = []
  private socket: FakeSocket | null = null

  /** The answer for each route. With null there is no answer. */
  readonly replies: Record<string, Reply> = {
    ping: () => ({ time: Date.now() }),
    pomvulogin: () => ({ ok: true, cash: this.cash, username: 'me', password: 'x', userId: '1', config: settings }),
    play: () => ({ ok: true }),
    state: () => ({
      players: this.players.map(player => ({ cash: this.cash, ...player })),
      objects: this.fishs,
      sobjects: [],
      time: Date.now(),
    }),
    getJackpot: () => ({ ok: true, data: { 11: 5000, 12: 7000 } }),
    quit: () => ({}),
    pomvuCashin: ({ ccash }) => ({ ok: true, newCash: (this.cash += Number(ccash)) }),
  }

  constructor() {
    const open = (socket: FakeSocket) => {
      this.socket = socket
    }
    const receive = (bytes: Uint8Array) => this.receive(bytes)
    const Socket = class extends FakeSocket {
      constructor() {
        super(receive)
        open(this)
      }
    }
    Object.assign(globalThis, { WebSocket: Socket })
  }

  routes = () => this.asked.map(({ route }) => route)

  push(route: string, data: object) {
    this.socket?.hear(encode({ route, msgId: 0, data }))
  }

  /** Cuts the connection like a lost network. */
  drop() {
    this.socket?.end()
  }

  private receive(bytes: Uint8Array) {
    const { route, msgId, data } = decode(bytes) as { route: string; msgId: number; data: Data }
    if (route !== 'ping') this.asked.push({ route, data })
    const { socket } = this
    const reply = this.replies[route]?.(data)
    if (msgId && reply) afterMs(0, () => socket?.hear(encode({ route, msgId, data: reply })))
  }
}

const settings = {
  TypeToValue: { Bullet1: 1, Bullet2: 2, Bullet3: 5, Bullet4: 10 },
  TableBulletValueRate: [0, 1000, 2000, 5000],
  FIRE_RATE: 4,
  FastFireRate: 2,
  FastFireDuration: 10,
  FastFireCoolDownS: 20,
  SnipeDurationS: 10,
  SnipeCoolDownS: 20,
  BulletSpeed: 1100,
  BulletRadius: 14,
  FishPhysicalData: { GoldFish: { Health: 250 } },
}

class FakeSocket extends EventTarget {
  static readonly OPEN = 1
  readyState = 0

  constructor(private readonly receive: (bytes: Uint8Array) => void) {
    super()
    afterMs(0, () => {
      if (this.readyState === 3) return
      this.readyState = 1
      this.dispatchEvent(new Event('open'))
    })
  }

  send(bytes: Uint8Array) {
    this.receive(bytes)
  }

  hear(bytes: Uint8Array) {
    if (this.readyState === 1) this.dispatchEvent(new MessageEvent('message', { data: bytes.slice().buffer }))
  }

  end() {
    if (this.readyState === 3) return
    this.readyState = 3
    this.dispatchEvent(new Event('close'))
  }

  close() {
    this.end()
  }
}

/** A fish that swims to and fro for an hour. */
export function fishAt(id: number, x: number, y: number, t = id % 25) {
  const { length: H, breadth: w } = fishKinds[t]!
  const path = Array.from({ length: 1800 }, (_, i) => ({ t: Date.now() + i * 2000, x: x + (i % 2 ? 80 : -80), y }))
  return { id, h: 100, t, H, w, dx: 1, dy: 0, px: x - 80, py: y, path }
}
