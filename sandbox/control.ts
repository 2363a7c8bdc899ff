import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { join } from 'node:path'
import type { GameId } from '#core/config/games'
import type { Settings } from '#core/config/settings'
import type { ConfigServer } from '#core/controllers/LobbyController'
import { type MethodHubName, MethodHubOnName } from '#core/net/methods'
import type { Fault } from './faults'
import { bodyOf, sendJson } from './http'
import type { Push } from './hub'
import { Refusal, refuse } from './refusal'
import type { Sandbox } from './sandbox'
import { typeOf } from './site'

/** Which windows are meant: those of a hub, of a player, of a player on a hub, or all. */
interface Windows {
  /** Hub name, such as "egyptHub", or the label of a service without one, such as "fish.". */
  hub?: string
  /** User name, display name or id. */
  account?: string | number
}

type Plan = Fault & { target: string; times?: number }

/** What an operator or a test can do to a running sandbox. */
export function controlOf(sandbox: Sandbox) {
  const { accounts, calls, captchas, cashier, codes, faults, ledger, results } = sandbox

  const accountOf = (who: string | number) => accounts.find(who) ?? refuse(-1, `No account "${who}"`)

  function windows({ hub, account }: Windows) {
    const meant = account === undefined ? undefined : accountOf(account)
    return [...sandbox.hubs.values()]
      .filter(({ name }) => !hub || name.toLowerCase() === hub.toLowerCase())
      .flatMap(each => each.connections(meant).map(window => ({ hub: each, window })))
  }

  const push = ({ pushes, ...where }: Windows & { pushes: Push[] }) => {
    const reached = windows(where)
    for (const { window } of reached) window.pushTogether(pushes)
    return reached.length
  }

  return {
    /** The next result of a game; each game says in its own file what it understands. */
    force: ({ game, result }: { game: string; result: unknown }) => results.force(game, result),

    /** Time goes by at the tables, all at once. */
    pass: ({ seconds }: { seconds: number }) => sandbox.timers.pass(seconds),

    /** The next call of a path ("api/Account/Login") or hub method ("Spin", "egyptHub/Spin") goes wrong. */
    fault: ({ target, times, ...fault }: Plan) => faults.plan(target, fault, times),
    clearFaults: () => faults.clear(),

    /** Several pushes travel in one frame. Gives the number of windows reached. */
    push,
    /** Any text as a frame, broken ones too. */
    frame({ text, ...where }: Windows & { text: string }) {
      const reached = windows(where)
      for (const { window } of reached) window.send(text)
      return reached.length
    },
    /** Drops sockets; with `forget` their old connection tokens open nothing any more. */
    drop({ forget = false, ...where }: Windows & { forget?: boolean } = {}) {
      const reached = windows(where)
      for (const { hub, window } of reached) {
        if (forget) hub.forget(window)
        else window.drop()
      }
      const lines = [...sandbox.lines].filter(([label]) => !where.hub || label === where.hub).map(([, line]) => line)
      const player = where.account === undefined ? undefined : accountOf(where.account)
      return lines.reduce((sum, line) => sum + line.drop(player), reached.length)
    },

    topup({ account, amount, status = 1, text }: { account: string; amount: number; status?: number; text?: string }) {
      const player = accountOf(account)
      if (status === 1) ledger.give(player, amount, 'Nạp tiền')
      return cashier.tell(player, text ?? `Bạn đã nạp thành công ${amount.toLocaleString('vi-VN')}`, amount, status)
    },
    /** Money that came in and went out, newest first. */
    payments: ({ account }: { account?: string | number } = {}) =>
      cashier
        .list(account === undefined ? undefined : accountOf(account))
        .map(({ account: { userName }, ...payment }) => ({ ...payment, userName })),
    jackpot: (win: { NickName: string; JackpotValue: number; GameName: string }) =>
      push({ hub: 'PortalHub', pushes: [[MethodHubOnName.EFFECT_JACKPOT_ALL, win]] }),
    /** Players of a game have staked: a room's jackpot grows. */
    feed: ({ game, room, amount }: { game: GameId; room: number; amount: number }) =>
      sandbox.jackpots.feed(game, room, amount),
    fishJackpots: ({ values }: { values: { Name: number; Value: number }[] }) =>
      push({ hub: 'PortalHub', pushes: [[MethodHubOnName.JACKPOT_INFO, values]] }),
    notice({ text }: { text: string }) {
      sandbox.winners.notice = text
      return push({ hub: 'PortalHub', pushes: [[MethodHubOnName.SYSTEM_NOTIFY, sandbox.winners.record()]] })
    },

    /** Changes what the portal's configuration names, from the next time that a client asks. Empty links are off. */
    links: (changes: Partial<ConfigServer>) => Object.assign(sandbox.links, changes),

    /** What a client has to know to play here. Page and services share one origin, whichever server hands the page out. */
    settings(): Partial<Settings> {
      const { origin } = sandbox.address
      return {
        host: new URL(origin).host,
        address: '{origin}/{label}',
        HOST_SHOOT_FISH: '{origin}/fish./',
        md5Service: `${origin}/sandbox/md5`,
        topupHelp: `${origin}/sandbox/topup-help`,
        dnsHelpPhone: `${origin}/sandbox/dns#phone`,
        dnsHelpComputer: `${origin}/sandbox/dns#computer`,
      }
    },

    /** The text of a captcha, by default of the newest. */
    captcha: ({ id }: { id?: string } = {}) => captchas.text(id) ?? null,
    /** Living one-time codes, newest first. */
    codes: ({ account }: { account?: string | number } = {}) =>
      codes
        .list(account === undefined ? undefined : accountOf(account))
        .map(({ account: { info, userName }, ...code }) => ({
          ...code,
          accountId: info.AccountID,
          userName,
        })),
    /** What the code bot does for a player who opens it: links the two, and gives a code. */
    openBot({ account }: { account: string | number }) {
      const player = accountOf(account)
      player.info.TeleID ||= player.info.AccountID
      return codes.issue(player, '10').text
    },
    /** A token that signs a player in once, at "/?tk=" and the token. */
    handover: ({ account }: { account: string | number }) => accounts.handOver(accountOf(account)),

    /** What players check the MD5 dice table with. */
    hash: ({ text }: { text: string }) => createHash('md5').update(text).digest('hex'),

    /** The calls received, or those of a path or hub method. */
    calls: ({ target }: { target?: string | MethodHubName } = {}) => calls.list(target),
    clearCalls: () => calls.clear(),

    accounts: () => accounts.list().map(({ userName, note, info }) => ({ userName, note, ...info })),
    state: () => ({
      forced: results.list(),
      faults: faults.list(),
      windows: windows({}).map(({ hub, window }) => ({ hub: hub.name, account: window.account?.userName ?? null })),
    }),
  }
}

export type Control = ReturnType<typeof controlOf>

/** Files of `pages/` by their address under "/sandbox/". */
const pages: Record<string, string> = {
  '': 'operator.html',
  otp: 'otp.html',
  outside: 'outside.html',
  md5: 'md5.html',
  dns: 'dns.html',
  'topup-help': 'topup-help.html',
  'package/web/BTGames/index.1.js': 'package/index.js',
  'package/web/BTGames/table/resources/texts.json': 'package/table/texts.json',
  'banner-vip.webp': 'banner-vip.webp',
  'banner-wheel.webp': 'banner-wheel.webp',
  'banner-treasure.webp': 'banner-treasure.webp',
}

/** "/sandbox/drop" takes as JSON what `control.drop` takes; reads may be GETs with a query. */
export async function answerControl(control: Control, url: URL, request: IncomingMessage, response: ServerResponse) {
  const name = url.pathname.replace(/^\/sandbox\/?/, '')
  const page = pages[name]
  if (page !== undefined) {
    response.writeHead(200, { 'Content-Type': typeOf(page), 'Cache-Control': 'no-cache' })
    return response.end(await readFile(join(import.meta.dirname, 'pages', page)))
  }
  if (!Object.hasOwn(control, name)) return sendJson(response, { error: `No operation "${name}"` }, 404)
  try {
    const input = request.method === 'POST' ? await bodyOf(request) : Object.fromEntries(url.searchParams)
    const operation = control[name as keyof Control] as (input: object) => unknown
    sendJson(response, operation(input) ?? null)
  } catch (error) {
    sendJson(
      response,
      { error: error instanceof Error ? error.message : String(error) },
      error instanceof Refusal ? 400 : 500,
    )
  }
}
