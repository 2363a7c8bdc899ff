import { Accounts } from './accounts'
import { CallLog } from './callLog'
import { Captchas } from './captchas'
import { Codes } from './codes'
import { Faults } from './faults'
import type { Hub } from './hub'
import { Ledger } from './ledger'
import { Results } from './results'
import { Routes } from './routes'
import { seed } from './seeds'
import { Timers } from './timers'

/** The state of one sandbox. Several may run in one process, so nothing of it stands outside. */
export function createSandbox() {
  const accounts = new Accounts()
  seed(accounts)
  return {
    accounts,
    ledger: new Ledger(),
    captchas: new Captchas(),
    codes: new Codes(),
    results: new Results(),
    faults: new Faults(),
    calls: new CallLog(),
    timers: new Timers(),
    routes: new Routes(),
    /** By label. */
    hubs: new Map<string, Hub>(),
    /** Where the sandbox answers; known once it listens. */
    address: { origin: '' },
  }
}

export type Sandbox = ReturnType<typeof createSandbox>
