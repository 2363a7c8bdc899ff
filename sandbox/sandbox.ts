import type { ConfigServer } from '#core/controllers/LobbyController'
import { Accounts } from './accounts'
import { CallLog } from './callLog'
import { Captchas } from './captchas'
import { Cashier } from './cashier'
import { Codes } from './codes'
import { Faults } from './faults'
import { FreeSpins } from './freeSpins'
import type { Hub } from './hub'
import { Jackpots } from './jackpots'
import { Ledger } from './ledger'
import { Mails } from './mails'
import { Results } from './results'
import { Routes } from './routes'
import { seed } from './seeds'
import type { SocketService } from './socketService'
import { Timers } from './timers'
import { Winners } from './winners'

/** The whole state of a sandbox. Several sandboxes can run in one process, so nothing is stored outside of it. */
export function createSandbox(lively: boolean) {
  const accounts = new Accounts()
  seed(accounts)
  const ledger = new Ledger()
  const winners = new Winners()
  const timers = new Timers()
  /** By the label of their service. */
  const hubs = new Map<string, Hub>()
  /** By the label of their service. */
  const socketServices = new Map<string, SocketService>()
  return {
    /**
     * True when other players win, chat and add to the jackpots. With false, tests see only what they do themselves.
     */
    lively,
    accounts,
    ledger,
    winners,
    hubs,
    socketServices,
    jackpots: new Jackpots({ ledger, winners, hubs }),
    cashier: new Cashier({ ledger, hubs, timers, lively }),
    freeSpins: new FreeSpins(),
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
    /** The address of the sandbox. It is empty until the server is running. */
    address: { origin: '' },
  }
}

export type Sandbox = ReturnType<typeof createSandbox>
