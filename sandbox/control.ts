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

/** Chooses windows: all, those of a hub, those of a player, or those of a player on a hub. */
interface Windows {
  /** The name of a hub, such as "egyptHub". For a service without a hub its label, such as "fish.". */
  hub?: string
  /** User name, display name or id. */
  account?: string | number
}

type Plan = Fault & { target: string; times?: number }

/** Everything that the operator's page and tests can do with a running sandbox. */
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
    /** Decides the next result of a game. The file of each game's service tells which values it accepts. */
    force: ({ game, result }: { game: string; result: unknown }) => results.force(game, result),

    /** Lets this many seconds pass at once, for games that use the clock. */
    pass: ({ seconds }: { seconds: number }) => sandbox.timers.pass(seconds),

    /**
     * Makes the next call fail. `target` is a path such as "api/Account/Login", or a hub method such as "Spin" or
     * "egyptHub/Spin".
     */
    fault: ({ target, times, ...fault }: Plan) => faults.plan(target, fault, times),
    clearFaults: () => faults.clear(),

    /** Sends pushes. Several are sent in one message. Returns how many windows were reached. */
    push,
    /** Sends any text as a message. It may be broken on purpose. */
    message({ text, ...where }: Windows & { text: string }) {
      const reached = windows(where)
      for (const { window } of reached) window.send(text)
      return reached.length
    },
    /** Cuts connections. With `forget`, the old connection tokens are no longer valid. */
    drop({ forget = false, ...where }: Windows & { forget?: boolean } = {}) {
      const reached = windows(where)
      for (const { hub, window } of reached) {
        if (forget) hub.forget(window)
        else window.drop()
      }
      const others = [...sandbox.socketServices]
        .filter(([label]) => !where.hub || label === where.hub)
        .map(([, service]) => service)
      const player = where.account === undefined ? undefined : accountOf(where.account)
      return others.reduce((sum, service) => sum + service.drop(player), reached.length)
    },

    topup({ account, amount, status = 1, text }: { account: string; amount: number; status?: number; text?: string }) {
      const player = accountOf(account)
      if (status === 1) ledger.give(player, amount, 'Nạp tiền')
      return cashier.tell(player, text ?? `Bạn đã nạp thành công ${amount.toLocaleString('vi-VN')}`, amount, status)
    },
    /** All deposits and withdrawals. The newest comes first. */
    payments: ({ account }: { account?: string | number } = {}) =>
      cashier
        .list(account === undefined ? undefined : accountOf(account))
        .map(({ account: { userName }, ...payment }) => ({ ...payment, userName })),
    jackpot: (win: { NickName: string; JackpotValue: number; GameName: string }) =>
      push({ hub: 'PortalHub', pushes: [[MethodHubOnName.EFFECT_JACKPOT_ALL, win]] }),
    /** Adds to the jackpot of a room, as if other players had played there. */
    feed: ({ game, room, amount }: { game: GameId; room: number; amount: number }) =>
      sandbox.jackpots.feed(game, room, amount),
    fishJackpots: ({ values }: { values: { Name: number; Value: number }[] }) =>
      push({ hub: 'PortalHub', pushes: [[MethodHubOnName.JACKPOT_INFO, values]] }),
    notice({ text }: { text: string }) {
      sandbox.winners.notice = text
      return push({ hub: 'PortalHub', pushes: [[MethodHubOnName.SYSTEM_NOTIFY, sandbox.winners.record()]] })
    },

    /**
     * Changes the links in the portal's configuration. Clients get them with their next request. An empty link means
     * that there is no such page.
     */
    links: (changes: Partial<ConfigServer>) => Object.assign(sandbox.links, changes),

    /**
     * The settings that a client needs to use this sandbox. The page and the services have the same origin, even if
     * another server delivers the page.
     */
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

    /** The digits of a captcha. Without an id, those of the newest. */
    captcha: ({ id }: { id?: string } = {}) => captchas.text(id) ?? null,
    /** All codes that are still valid. The newest comes first. */
    codes: ({ account }: { account?: string | number } = {}) =>
      codes
        .list(account === undefined ? undefined : accountOf(account))
        .map(({ account: { info, userName }, ...code }) => ({
          ...code,
          accountId: info.AccountID,
          userName,
        })),
    /** Pretends that the player opens the code bot: his account is linked to the bot, and he gets a code. */
    openBot({ account }: { account: string | number }) {
      const player = accountOf(account)
      player.info.TeleID ||= player.info.AccountID
      return codes.issue(player, '10').text
    },
    /** A token that signs a player in once. The client finds it in the address, after "/?tk=". */
    handover: ({ account }: { account: string | number }) => accounts.handOver(accountOf(account)),

    /** The hash of a text, as players calculate it to check the MD5 dice table. */
    hash: ({ text }: { text: string }) => createHash('md5').update(text).digest('hex'),

    /** All recorded calls, or only those of a path or hub method. */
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

const font = (family: string, script: string, weight: number) =>
  `../../node_modules/@fontsource/${family}/files/${family}-${script}-${weight}-normal.woff2`

/** The files in `pages/` for each address below "/sandbox/". */
const pages: Record<string, string> = {
  '': 'operator.html',
  otp: 'otp.html',
  outside: 'outside.html',
  md5: 'md5.html',
  dns: 'dns.html',
  'topup-help': 'topup-help.html',
  'font/baloo-latin': font('baloo-2', 'latin', 800),
  'font/baloo-vietnamese': font('baloo-2', 'vietnamese', 800),
  'font/be-latin': font('be-vietnam-pro', 'latin', 500),
  'font/be-vietnamese': font('be-vietnam-pro', 'vietnamese', 500),
  'package/web/BTGames/index.1.js': 'package/index.js',
  'package/web/BTGames/table/resources/texts.json': 'package/table/texts.json',
  'banner-vip.webp': 'banner-vip.webp',
  'banner-wheel.webp': 'banner-wheel.webp',
  'banner-treasure.webp': 'banner-treasure.webp',
}

/**
 * For example, "/sandbox/drop" calls `control.drop` with the JSON of the request. To read something, a GET with a query
 * is enough.
 */
export async function answerControl(control: Control, url: URL, request: IncomingMessage, response: ServerResponse) {
  const name = url.pathname.replace(/^\/sandbox\/?/, '')
  const page = pages[name]
  if (page !== undefined) {
    // The client shows some pages without an origin of their own, and those could not load their fonts.
    const headers = { 'Access-Control-Allow-Origin': '*', 'Cache-Control': 'no-cache' }
    response.writeHead(200, { 'Content-Type': typeOf(page), ...headers })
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
