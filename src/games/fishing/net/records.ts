import type { FishRecord } from '../water/Fish'
import type { Seat } from '../water/field'
import { type Data, dataOf, listOf, numberOf, positiveOf, textOf } from './data'

/** Rooms and types of bullets count from 1. */
export const bulletTypes = [1, 2, 3, 4] as const

/** An unknown type counts as the first. */
export const typeOf = (value: unknown) => bulletTypes.find(type => type === numberOf(value)) ?? 1

export interface FishConfigs {
  /** The price of a bullet of each type. It is multiplied by the room's rate. */
  TypeToValue: readonly number[]
  TableBulletValueRate: Data
  /** Shots per second. */
  FIRE_RATE: number
  /** How many times faster the gun shoots in fast mode. */
  FastFireRate: number
  FastFireDuration: number
  FastFireCoolDownS: number
  SnipeDurationS: number
  SnipeCoolDownS: number
  BulletSpeed: number
  BulletRadius: number
  FishPhysicalData: Data
}

/** Null when there are no settings. */
export function readConfig(value: unknown): FishConfigs | null {
  if (!value) return null
  const data = dataOf(value)
  const values = dataOf(data.TypeToValue)
  return {
    TypeToValue: bulletTypes.map(type => numberOf(values[`Bullet${type}`])),
    // It can be a list or an object. Both have the same keys.
    TableBulletValueRate: (data.TableBulletValueRate ?? {}) as Data,
    FIRE_RATE: positiveOf(data.FIRE_RATE, 5 / 3),
    FastFireRate: positiveOf(data.FastFireRate, 1.5),
    FastFireDuration: positiveOf(data.FastFireDuration, 10),
    FastFireCoolDownS: positiveOf(data.FastFireCoolDownS, 30),
    SnipeDurationS: positiveOf(data.SnipeDurationS, 10),
    SnipeCoolDownS: positiveOf(data.SnipeCoolDownS, 30),
    BulletSpeed: positiveOf(data.BulletSpeed, 3000),
    BulletRadius: positiveOf(data.BulletRadius, 20),
    FishPhysicalData: dataOf(data.FishPhysicalData),
  }
}

/** The price of a shot of each type in this room. */
export const betsOf = ({ TypeToValue, TableBulletValueRate }: FishConfigs, room: number) =>
  TypeToValue.map(value => value * numberOf(TableBulletValueRate[room], 1))

/** The jackpots of a room, one for each type of bullet. */
export const jackpotsOf = (data: Data, room: number) => bulletTypes.map(type => numberOf(data[`${room}${type}`]))

export interface PlayerRecord {
  id: number
  /** The player's name on the fishing server. Pushes use it. */
  playerId: string
  nickname: string
  /** The server's word. His `Purse` reads it. */
  cash: unknown
  serviceId: number
  posIndex: Seat
  /** When he last used each of the two modes, on the server's clock. */
  rfire: number
  snipe: number
}

const seatOf = (value: unknown): Seat | null =>
  ([0, 1, 2, 3] as const).find(seat => seat === numberOf(value, -1)) ?? null

/** Null for a player without a name or a seat, because he cannot be shown. */
export function readPlayer(value: unknown): PlayerRecord | null {
  const data = dataOf(value)
  const [playerId, posIndex] = [textOf(data.playerId), seatOf(data.posIndex)]
  if (!playerId || posIndex === null) return null
  return {
    id: numberOf(data.id),
    playerId,
    nickname: textOf(data.nickname),
    cash: data.cash,
    serviceId: numberOf(data.serviceId),
    posIndex,
    rfire: numberOf(data.rfire),
    snipe: numberOf(data.snipe),
  }
}

/** Null for a fish without an id or a kind. */
export function readFish(value: unknown): FishRecord | null {
  const data = dataOf(value)
  const [id, t] = [numberOf(data.id, Number.NaN), data.t]
  if (Number.isNaN(id) || typeof t !== 'number') return null
  const path = listOf(data.path).map(point => {
    const { t: time, x, y } = dataOf(point)
    return { t: numberOf(time, Number.NaN), x: numberOf(x), y: numberOf(y) }
  })
  return {
    id,
    h: numberOf(data.h),
    t,
    H: numberOf(data.H),
    w: numberOf(data.w),
    dx: numberOf(data.dx),
    dy: numberOf(data.dy),
    px: numberOf(data.px),
    py: numberOf(data.py),
    path: path.filter((point, i) => point.t > (path[i - 1]?.t ?? Number.NEGATIVE_INFINITY)),
  }
}

export const readAll = <Item>(value: unknown, read: (item: unknown) => Item | null): Item[] =>
  listOf(value).flatMap(item => read(item) ?? [])
