import { decode, encode } from '@msgpack/msgpack'
import { settings } from '#core/config/settings'
import { type Data, dataOf, numberOf, textOf } from './data'

/** One message. A request and its answer have the same number. With 0 no answer is expected. */
export interface Frame {
  route: string
  msgId: number
  data: Data
}

/**
 * Mixes each byte with the digit at the same place in the key. A second call restores the bytes. A letter counts as 0.
 */
export function doXOR<Bytes extends Uint8Array>(bytes: Bytes, key: string): Bytes {
  for (let i = 0; i < bytes.length; i++) bytes[i]! ^= Number(key[i % key.length]) || 0
  return bytes
}

export const pack = (frame: Frame) => doXOR(encode(frame) as Uint8Array<ArrayBuffer>, settings().xorKey)

/** Null when the bytes are no message. */
export function unpack(bytes: Uint8Array): Frame | null {
  try {
    const { route, msgId, data } = dataOf(decode(doXOR(bytes, settings().xorKey)))
    return msgId === undefined ? null : { route: textOf(route), msgId: numberOf(msgId), data: dataOf(data) }
  } catch {
    return null
  }
}
