import { names } from './faults'

export interface LoggedCall {
  at: string
  method: 'GET' | 'POST' | 'HUB'
  /** "velq./api/Account/Login", "egypt./egyptHub/Spin" */
  path: string
  /** The query, the body or the arguments, without secrets. */
  input: unknown
  account: string | null
}

const secret = /pass|^otp$|token|^tk$|card_code|^code$/i

/** A copy in which no password, code or token can be read. */
export function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [name, secret.test(name) ? '***' : withoutSecrets(entry)]),
  )
}

const longest = 2000

/** The calls received, pings left out: tests read here that nothing was sent twice. */
export class CallLog {
  private calls: LoggedCall[] = []

  add(call: Omit<LoggedCall, 'at'>) {
    this.calls.push({ at: new Date().toISOString(), ...call, input: withoutSecrets(call.input) })
    if (this.calls.length > longest) this.calls.splice(0, longest / 2)
  }

  /** All, or those of a path or hub method. */
  list(target?: string): LoggedCall[] {
    return target ? this.calls.filter(({ path }) => names(target, path)) : [...this.calls]
  }

  clear() {
    this.calls = []
  }
}
