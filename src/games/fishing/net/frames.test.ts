/*
 * Checks that messages survive packing and unpacking under several keys, and that unusable bytes
 * give null instead of an error.
 */
import { encode } from '@msgpack/msgpack'
import { afterEach, expect, test } from 'vitest'
import { configure } from '#core/config/settings'
import { pack, unpack } from './frames'

const letters = 'abcdefghijklmno'
// The settings are shared, so each test must put the key back.
afterEach(() => configure({ xorKey: letters }))

test.each([letters, '1b3', '90210'])('with the key %s, a message can be packed and unpacked', xorKey => {
  configure({ xorKey })
  const frame = { route: 'pomvuCashin', msgId: 64_999, data: { ccash: -200_000, text: 'Bắn Cá' } }
  const sent = pack(frame)
  const plain = encode(frame)
  // Letters count as 0 and leave the bytes unchanged. Compare before unpacking, because `unpack`
  // changes `sent` in place.
  if (xorKey === letters) expect([...sent]).toEqual([...plain])
  else expect([...sent]).not.toEqual([...plain])
  expect(unpack(sent)).toEqual(frame)
})

test.each([
  ['no MessagePack', new Uint8Array([0xc1, 7])],
  ['half a message', encode({ route: 'ping', msgId: 1 }).slice(0, 5)],
  ['no map', encode([1, 2])],
  ['a map without a number', encode({ route: 'ping' })],
])('%s is no message', (_, bytes) => {
  expect(unpack(bytes)).toBeNull()
})
