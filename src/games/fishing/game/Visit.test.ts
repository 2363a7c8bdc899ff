/*
 * Runs a Visit with the client and the table against FishingServer, whose replies a test can
 * replace and which can push messages or drop the connection. Each test starts at a table in room
 * 1. Several then start a request, interfere before its answer, and compare the phase, the coins
 * or the routes asked.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PopupController } from '#core/popups/PopupController'
import { account } from '../net/account'
import type { Data } from '../net/data'
import { readConfig } from '../net/records'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { FishingServer, fishAt } from '../testing'
import { Visit } from './Visit'

let server: FishingServer
let visit: Visit
const warned = vi.spyOn(PopupController, 'showMessageError')

const soon = (check: () => void) => vi.waitFor(check, { interval: 1 })
/**
 * getJackpot is the last request of a successful load. Waiting for it as well keeps it from
 * turning up in a later check of the routes.
 */
const plays = () => soon(() => expect([visit.phase, server.routes().at(-1)]).toEqual(['playing', 'getJackpot']))
const ownCash = (cash: unknown, more: object = {}) =>
  server.push('OnUpdateCash', { playerId: server.me.playerId, cash, ...more })

beforeEach(async () => {
  warned.mockClear()
  server = new FishingServer()
  server.fishs = [fishAt(3, 0, 0)]
  visit = new Visit()
  client.checkConnect(ok => visit.resume(ok))
  await soon(() => expect(account.CoinFish).toBe(server.cash))
  visit.enter(1)
  await plays()
})
afterEach(() => {
  // This removes the visit's listeners first, so a closing connection cannot send it back to
  // 'entering'.
  visit.end()
  client.disconnect()
})

test('what the player wins while he leaves the table is his', async () => {
  const left = visit.back()
  // back() has already set the phase to 'leaving', in which onPush lets only OnUpdateCash through.
  ownCash(server.cash + 70_000)
  await left
  expect([visit.phase, account.CoinFish]).toEqual(['rooms', server.cash + 70_000])
})

test('a jackpot is told without the price of shots that the server has not seen yet', () => {
  const told: unknown[] = []
  visit.table.on('jackpotWon', (...jackpot) => told.push(jackpot))
  visit.table.gunner.touch({ x: 0, y: 0 })
  for (let frame = 0; frame < 60; frame++) visit.update(1 / 60)
  expect(account.CoinFish).toBeLessThan(server.cash - 2000)
  ownCash(server.cash - 1000)
  // The win is the difference between the two amounts from the server. Measured against the purse
  // after the shots above, it would be over 5,001,000.
  ownCash(server.cash - 1000 + 5_000_000, { scr: 2 })
  expect(told).toEqual([[server.me.nickname, 5_000_000]])
})

test('who leaves while he is signed in again after a lost connection is not taken back to the table', async () => {
  const signIn = server.replies.pomvulogin!
  server.replies.pomvulogin = data => {
    // resume() acts only in the phase 'entering'. With 'leaving' set before the sign-in is
    // answered, no 'play' follows.
    void visit.back()
    return signIn(data)
  }
  server.asked.length = 0
  server.drop()
  await vi.waitFor(() => expect(server.routes()).toContain('quit'), { timeout: 10_000 })
  await soon(() => expect(visit.phase).toBe('rooms'))
  expect(server.routes()).toEqual(['pomvulogin', 'quit'])
})

test('after a refused sign-in, a press on a room tries it again', async () => {
  await visit.back()
  client.disconnect()
  const signIn = server.replies.pomvulogin!
  server.replies.pomvulogin = () => ({ ok: false })
  const signedIn = vi.fn()
  client.checkConnect(signedIn)
  await soon(() => expect(signedIn).toHaveBeenLastCalledWith(false))
  server.replies.pomvulogin = signIn
  // Without FishConfigs this press only starts the sign-in and shows the warning. It does not
  // remember the room, so a second press is needed below.
  visit.enter(1)
  expect(warned).toHaveBeenCalledWith('Bạn chưa đăng nhập.')
  await soon(() => expect(signedIn).toHaveBeenLastCalledWith(true))
  visit.enter(1)
  await plays()
})

test('what the player presses while the table is loaded again does not leave the gun firing at nothing', async () => {
  const { gunner, water } = visit.table
  visit.reload()
  gunner.startSnipe()
  gunner.setAuto(true)
  await plays()
  expect([gunner.snipe.isOn, gunner.isAuto]).toEqual([false, true])
  for (let frame = 0; frame < 60; frame++) visit.update(1 / 60)
  // load() has dropped the target from the old water, and the search every 12 frames has chosen
  // among the fish loaded now.
  expect(water.fishs).toContain(gunner.targetFish)
  gunner.setAuto(false)
  expect(gunner.isShoot).toBe(false)
})

test('of several answers only the one to the last request counts', async () => {
  const { state } = server.replies
  server.replies.state = () => null
  visit.reload()
  visit.reload()
  const left = visit.back()
  server.replies.state = state!
  visit.enter(2)
  await left
  await plays()
  expect(visit.table.betOf(1)).toBe(2000)
  // One request comes from beforeEach, one from the first reload and one from room 2. The second
  // reload sends none, because the phase is already 'reloading'.
  expect(server.routes().filter(route => route === 'state')).toHaveLength(3)
})

/** Every message with each of its fields missing, null, as text or of a wrong type. */
function* spoilt(data: Data): Generator<Data> {
  // A plain field gives 8 messages, one without it and 7 with another value, so `{ state: 3 }`
  // gives 8 in all. Objects are also spoilt inside, arrays only replaced as a whole.
  for (const [name, value] of Object.entries(data)) {
    const { [name]: _, ...others } = data
    yield others
    for (const wrong of [null, String(value), [], {}, -7, Number.NaN, 'x']) yield { ...data, [name]: wrong }
    if (typeof value === 'object' && value !== null && !Array.isArray(value))
      for (const inner of spoilt(value as Data)) yield { ...data, [name]: inner }
  }
}

test('messages with missing or wrong fields do no harm', async () => {
  const other = { ...server.me, playerId: '#BOT1', posIndex: 1, cash: 500 }
  const messages: [route: string, data: Data][] = [
    ['OnEnterPlayer', { data: other }],
    ['OnUpdateObject', fishAt(3, 0, 0)],
    ['OnShoot', { playerId: '#BOT1', type: 2, rad: 1, target: 3, cash: 400 }],
    ['OnObjectDie', { id: 3, value: 2500, playerId: '#BOT1' }],
    ['OnUpdateCash', { playerId: 'me', cash: server.cash, scr: 2 }],
    ['OnUpdateJackpot', { 11: 5000 }],
    ['OnNewState', { state: 3 }],
  ]
  for (const [route, data] of messages)
    for (const wrong of spoilt(data)) {
      server.push(route, wrong)
      visit.update(1 / 60)
    }
  for (const wrong of spoilt({ players: [other, server.me], objects: server.fishs, time: Date.now() })) {
    visit.table.load(wrong)
    visit.update(1 / 60)
  }
  // A number sent as text counts, while null leaves the coins at 998,000.
  ownCash('998000')
  ownCash(null)
  expect([visit.phase, account.CoinFish]).toEqual(['playing', 998_000])
  for (const wrong of spoilt((await client.request('pomvulogin')) ?? {})) {
    account.signIn(wrong)
    visit.table.setUp(account.FishConfigs ?? readConfig({})!, 1)
    if (!visit.table.load({ players: [server.me], objects: server.fishs })) continue
    visit.table.gunner.touch({ x: 0, y: 0 })
    for (let frame = 0; frame < 60; frame++) visit.update(1 / 60)
  }
})
