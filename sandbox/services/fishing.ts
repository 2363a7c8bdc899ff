/*
 * Runs the fishing game over its own sockets. Each message is decoded, led to its entry in
 * `routes` and answered under the same `msgId`. A socket's `Visit` gets its account from
 * `pomvulogin`, then its guest and table from `play`. Coins stay in `purses` by account, so they
 * outlast a seat or a lost connection. Timers move the watched tables and send idle guests away;
 * when `lively` is true, others bring in bots and raise the jackpots.
 */
import { createHash } from 'node:crypto'
import { decode, encode } from '@msgpack/msgpack'
import type { WebSocket } from 'ws'
import { GameId } from '#core/config/games'
import type { Account } from '../accounts'
import { flag, read, real, text, whole } from '../fields'
import { service } from '../service'
import { letBotsPlay } from './fishing/bots'
import { config, kinds } from './fishing/kinds'
import { type Funds, type Guest, isVerdict, Table } from './fishing/Table'

/** Seconds without a shot after which a player must leave. */
const patience = 180

const lowBalance = 4

/**
 * What is known about one socket. `guest` and `table` are set together by `play` and cleared
 * together by `leave`; the account stays, so a player can sit down again without a new login.
 */
interface Visit {
  account: Account | null
  guest: Guest | null
  table: Table | null
  send(route: string, msgId: number, data: object): void
}

type Input = Record<string, unknown>

/**
 * The fishing game. It uses its own sockets with MessagePack, and players have separate coins there. `force({ game:
 * 'fishing', result: 'kill' })` decides the next hit of a player. 'miss' and 'jackpot' are possible, too.
 */
export default service(
  'fish.',
  ({ accounts, after, every, everySecond, faults, jackpots, ledger, socketService, lively, results, calls }) => {
    const started = Date.now()
    /** The server's clock is different from the players' clocks on purpose. */
    const now = () => Date.now() - started + 1_000_000_000
    // Each account keeps one purse object. The guest at the table holds that same object, so a
    // transfer during play reaches the table at once.
    const purses = new Map<Account, { cash: number }>()
    const visits = new Map<WebSocket, Visit>()
    // The key is the room followed by the type. "23" starts at 10,000 * 3 * 2,411 = 72,330,000.
    const funds: Funds = {}
    for (const room of [1, 2, 3])
      for (const type of [1, 2, 3, 4]) funds[`${room}${type}`] = 10 ** (room + 2) * type * (2000 + 137 * type)

    const verdict = results.of('fishing', isVerdict)
    const onJackpot = ({ nickname }: Guest, value: number, room: number) => {
      jackpots.announce(nickname, GameId.SHOOT_FISH, value)
      for (const { table } of visits.values()) table?.tell('OnJackpot', { nickname, value, tableIndex: room })
    }
    const tables = [1, 2, 3].map(room => new Table(room, { now, funds, verdict, onJackpot }))

    function purseOf(account: Account) {
      const purse = purses.get(account) ?? { cash: 0 }
      purses.set(account, purse)
      return purse
    }

    // The table is told first, while the guest is still known. A second call finds no guest and
    // does nothing, so `quit` followed by a closing socket is no problem.
    function leave(visit: Visit, reason = 0) {
      if (visit.guest) visit.table?.leave(visit.guest, reason)
      visit.table = visit.guest = null
    }

    // A route that returns undefined sends no answer.
    const routes: Record<string, (visit: Visit, input: Input) => object | undefined> = {
      ping: () => ({ time: now() }),

      pomvulogin(visit, input) {
        const { username, password, access_token } = read({ username: text, password: text, access_token: text }, input)
        const digest = (account: Account) => createHash('md5').update(account.password).digest('hex')
        const named = accounts.named(username)
        // A valid session token decides alone; the name and the digest are tried only without one.
        const account = accounts.session(access_token)?.account ?? (named && digest(named) === password ? named : null)
        if (!account) return { ok: false }
        visit.account = account
        const { AccountID } = account.info
        return {
          ok: true,
          cash: purseOf(account).cash,
          username: `fish_${account.userName}`,
          password: digest(account),
          userId: String(AccountID),
          config,
        }
      },

      play(visit, input) {
        const { index } = read({ index: whole }, input)
        const { account } = visit
        // Rooms count from 1, so 0 or 4 finds no table and gives code 2.
        const table = tables[index - 1]
        if (!account || !table) return { ok: false, err: 2 }
        const purse = purseOf(account)
        // Checked before the player's other visits are ended, so an empty purse does not cost him
        // a seat he already has.
        if (purse.cash < table.bet(1)) return { ok: false, err: lowBalance }
        // The player may still have another window, or an old connection.
        for (const other of visits.values()) if (other.account === account) leave(other)
        // The bots get a turn at a full table, and the second check sees whether that has freed a
        // seat.
        if (table.isFull) letBotsPlay(table)
        if (table.isFull) return { ok: false, err: 1 }
        const { AccountID, AccountName } = account.info
        visit.guest = {
          id: AccountID,
          playerId: `fish_${account.userName}`,
          nickname: AccountName ?? account.userName,
          purse,
          rfire: 0,
          idleSeconds: 0,
          // The id 0 tells the client that this is a push and not an answer.
          push: (route, data) => visit.send(route, 0, data),
        }
        visit.table = table
        table.sit(visit.guest)
        return { ok: true }
      },

      state: ({ table }) => table?.state() ?? {},
      getJackpot: () => ({ ok: true, data: funds }),
      quit(visit) {
        leave(visit)
        return {}
      },

      // Shots get no direct answer, and one from a visitor without a seat is dropped.
      shoot({ table, guest }, input) {
        const shot = read({ rad: real, type: whole, target: whole, rapidFire: flag }, input)
        if (guest) table?.shoot(guest, shot)
        return undefined
      },

      pomvuCashin({ account }, input) {
        const { ccash } = read({ ccash: whole }, input)
        if (!account) return { ok: false }
        const purse = purseOf(account)
        // Positive amounts go into the game, negative ones back to the portal. With 50,000 in the
        // purse, -60,000 is refused.
        if (ccash === 0 || purse.cash + ccash < 0) return { ok: false }
        // The ledger goes first: if it refuses by throwing, the purse is still unchanged and
        // `answer` reports the failure.
        if (ccash > 0) ledger.bet(account, ccash, GameId.SHOOT_FISH)
        else ledger.win(account, -ccash, GameId.SHOOT_FISH)
        purse.cash += ccash
        return { ok: true, newCash: purse.cash }
      },
    }

    // Turns an error in a route into a refusal, so bad input does not escape into the socket's
    // handler. An unknown route gives undefined and stays unanswered.
    function answer(visit: Visit, route: string, input: Input): object | undefined {
      try {
        return routes[route]?.(visit, input)
      } catch (error) {
        return { ok: false, err: 2, message: String(error) }
      }
    }

    socketService({
      open(socket) {
        const visit: Visit = {
          account: null,
          guest: null,
          table: null,
          send: (route, msgId, data) => socket.send(encode({ route, msgId, data })),
        }
        visits.set(socket, visit)
        // The guest must leave the table here, or he would keep his seat after the connection is
        // gone.
        socket.on('close', () => {
          leave(visit)
          visits.delete(socket)
        })
        socket.on('message', bytes => {
          const { route, msgId, data } = decode(bytes as Buffer) as { route: string; msgId: number; data: Input }
          const path = `fish./${route}`
          if (route !== 'ping')
            calls.add({ method: 'HUB', path, input: data, account: visit.account?.userName ?? null })
          // 'ignore' drops the message before its route runs, while 'mute' runs the route and
          // holds back only the answer. 'refuse' answers without running it, and 'delay' does the
          // work later.
          const fault = faults.meet(path)
          if (fault?.kind === 'ignore') return
          const run = () => {
            const reply = fault?.kind === 'refuse' ? { ok: false, err: fault.code } : answer(visit, route, data)
            if (msgId && reply && fault?.kind !== 'mute') visit.send(route, msgId, reply)
          }
          if (fault?.kind === 'delay') after(fault.seconds, run)
          else run()
        })
      },
      // Without an account this ends all connections. The matching ones are gathered first, and
      // the 'close' handler of each then frees its seat and removes its visit.
      drop(account) {
        const dropped = [...visits].filter(([, visit]) => !account || visit.account === account)
        for (const [socket] of dropped) socket.terminate()
        return dropped.length
      },
    })

    // A function and not a fixed list, because players come and go between two ticks.
    const watched = () => tables.filter(table => table.isWatched)
    every(0.05, () => {
      for (const table of watched()) table.step()
    })
    everySecond(() => {
      // Counts up before it compares, so a guest goes when the count reaches 181.
      for (const visit of visits.values()) if (visit.guest && ++visit.guest.idleSeconds > patience) leave(visit, 1)
    })
    if (!lively) return
    every(0.5, () => watched().forEach(letBotsPlay))
    every(3, () => {
      for (const table of watched()) {
        // The first character of the key is the room, so richer rooms grow faster: for each entry
        // in `kinds`, room 1 adds up to 10 and room 3 up to 1,000.
        for (const key of Object.keys(funds))
          funds[key]! += Math.ceil(Math.random() * 10 ** Number(key[0]) * kinds.length)
        table.tell('OnUpdateJackpot', funds)
      }
    })
  },
)
