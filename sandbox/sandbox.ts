import type { ConfigServer } from '#core/controllers/LobbyController'
import { Accounts } from './accounts'
import { CallLog } from './callLog'
import { Captchas } from './captchas'
import { Cashier } from './cashier'
import { Codes } from './codes'
import { Faults } from './faults'
import type { Hub } from './hub'
import { Jackpots } from './jackpots'
import { Ledger } from './ledger'
import type { Line } from './line'
import { Mails } from './mails'
import { Results } from './results'
import { Routes } from './routes'
import { seed } from './seeds'
import { Timers } from './timers'
import { Winners } from './winners'

/** The state of one sandbox. Several may run in one process, so nothing of it stands outside. */
export function createSandbox(lively: boolean) {
  const accounts = new Accounts()
  seed(accounts)
  const ledger = new Ledger()
  const winners = new Winners()
  const timers = new Timers()
  /** By label. */
  const hubs = new Map<string, Hub>()
  /** By label, too. */
  const lines = new Map<string, Line>()
  return {
    /** Other players win, chat and feed the jackpots; without them a test sees only what it does itself. */
    lively,
    accounts,
    ledger,
    winners,
    hubs,
    lines,
    jackpots: new Jackpots({ ledger, winners, hubs }),
    cashier: new Cashier({ ledger, hubs, timers, lively }),
    mails: new Mails(),
    captchas: new Captchas(),
    codes: new Codes(),
    results: new Results(),
    faults: new Faults(),
    calls: new CallLog(),
    timers,
    routes: new Routes(),
    /** Links of the portal's configuration that the operator has changed. */
    links: {} as ConfigServer,
    /** Where the sandbox answers; known once it listens. */
    address: { origin: '' },
  }
}

export type Sandbox = ReturnType<typeof createSandbox>
