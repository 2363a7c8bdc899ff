/*
 * Plays the fishing game over a real socket. `join` signs in at the portal, logs in to the game
 * and sorts what arrives: a message with a `msgId` settles the request that waits for it, and the
 * others are collected as pushes. The tests then compare purses, portal balances and what two
 * players at one table are told.
 */
import { createHash } from 'node:crypto'
import { decode, encode } from '@msgpack/msgpack'
import { expect, test } from 'vitest'
import WebSocket from 'ws'
import { gunPivot } from '#games/fishing/water/guns'
import { password } from '../seeds'
import { type Reply, TestClient, useSandbox } from '../testing'

const sandbox = useSandbox()

/** A signed-in client of the fishing server. */
async function join(userName: string) {
  const { token } = await new TestClient(sandbox.address).signIn(userName)
  const socket = new WebSocket(`${sandbox.address.replace('http', 'ws')}/fish./`)
  const pushes: { route: string; data: Reply }[] = []
  const replies = new Map<number, (data: Reply) => void>()
  socket.on('message', bytes => {
    const { route, msgId, data } = decode(bytes as Buffer) as Reply
    if (msgId) replies.get(msgId)!(data)
    else pushes.push({ route, data })
  })
  // A socket cannot send while it is still connecting.
  await new Promise(opened => socket.once('open', opened))
  let id = 0
  const ask = (route: string, data: object = {}): Promise<Reply> => {
    // Ids start at 1, because 0 marks a message that belongs to no request. The resolver is stored
    // after sending, which is early enough: the answer cannot be handled before this code has
    // finished.
    socket.send(encode({ route, msgId: ++id, data: { ...data, access_token: token } }))
    return new Promise(resolve => replies.set(id, resolve))
  }
  // The server compares MD5 digests, so the plain password is not what it expects here.
  const digest = createHash('md5').update(password).digest('hex')
  const player = await ask('pomvulogin', { username: userName, password: digest, platform: 1 })
  const shoot = (shot: object) => socket.send(encode({ route: 'shoot', msgId: 0, data: { auto: false, ...shot } }))
  const told = (route: string) => pushes.filter(push => push.route === route).map(({ data }) => data)
  return { ask, player, shoot, told }
}

const balance = (userName: string) => sandbox.control.accounts().find(each => each.userName === userName)!.Balance

test('coins move between portal and fishing game, and none is lost after a refusal', async () => {
  const before = balance('demo01')
  const { ask, player } = await join('demo01')
  expect(player).toMatchObject({ ok: true, cash: 0 })
  // The purse is still empty, so the game refuses the seat with code 4.
  expect(await ask('play', { index: 1 })).toEqual({ ok: false, err: 4 })
  expect(await ask('pomvuCashin', { ccash: 50_000 })).toEqual({ ok: true, newCash: 50_000 })
  // Would leave the purse at -10,000.
  expect(await ask('pomvuCashin', { ccash: -60_000 })).toMatchObject({ ok: false })
  // The portal now holds 50,000 less than `before`, so this asks for more than is there. The next
  // line shows that neither refusal moved money.
  expect(await ask('pomvuCashin', { ccash: before })).toMatchObject({ ok: false })
  expect(balance('demo01')).toBe(before - 50_000)
  expect(await ask('pomvuCashin', { ccash: -50_000 })).toEqual({ ok: true, newCash: 0 })
  expect(balance('demo01')).toBe(before)
})

test('a shot costs its bet, and a killed fish pays; the other players see both', async () => {
  const [first, second] = [await join('demo01'), await join('demo02')]
  for (const { ask } of [first, second]) {
    await ask('pomvuCashin', { ccash: 100_000 })
    expect(await ask('play', { index: 1 })).toEqual({ ok: true })
  }
  // Other bullets are still flying. They must not hit anything.
  for (const result of ['kill', ...Array(20).fill('miss')]) sandbox.control.force({ game: 'fishing', result })
  // `demo01` asks to play first, so the shots are aimed from the first gun.
  const pivot = gunPivot(0)
  let shots = 0
  /** Fish swim on, so each shot is aimed anew. At some moments none can be seen. */
  const shootAtFish = async () => {
    const { objects, sobjects } = await first.ask('state')
    // Takes a living fish well inside the water, up to 450 from the middle sideways and 250 up or
    // down.
    const fish = [...objects, ...sobjects].find(({ h, px, py }) => h > 0 && Math.abs(px) < 450 && Math.abs(py) < 250)
    // No shot follows a death, so `shots` is final when the cash is checked.
    if (fish && first.told('OnObjectDie').length === 0) {
      first.shoot({ rad: Math.atan2(fish.py - pivot.y, fish.px - pivot.x), type: 2, target: -1, rapidFire: false })
      shots++
    }
    return first.told('OnObjectDie').length
  }
  await expect.poll(shootAtFish, { interval: 300 }).toBe(1)
  const [death] = first.told('OnObjectDie')
  expect(death).toMatchObject({ playerId: 'fish_demo01' })
  await expect.poll(() => second.told('OnShoot')).toHaveLength(shots)
  // A shot of type 2 costs 200 here. Three shots and a fish worth 1,000 would leave 100,400.
  await expect
    .poll(() => first.told('OnUpdateCash').at(-1))
    .toMatchObject({ cash: 100_000 - shots * 200 + death.value })
  await expect.poll(() => second.told('OnObjectDie')).toEqual(first.told('OnObjectDie'))
})
