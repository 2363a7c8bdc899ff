import { names } from './faults'

export interface LoggedCall {
  at: string
  method: 'GET' | 'POST' | 'HUB'
  /** Such as "velq./api/Account/Login" or "egypt./egyptHub/Spin". */
  path: string
  /** The query, the body or the arguments. Secrets are removed. */
  input: unknown
  account: string | null
}

const secret = /pass|^otp$|token|^tk$|card_code|^code$/i

/** Copies a value without passwords, codes and tokens. */
export function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [name, secret.test(name) ? '***' : withoutSecrets(entry)]),
  )
}

const longest = 2000

/** Records all calls except pings. Tests read it to check, for example, that nothing was sent twice. */
export class CallLog {
  private calls: LoggedCall[] = []

  add(call: Omit<LoggedCall, 'at'>) {
    this.calls.push({ at: new Date().toISOString(), ...call, input: withoutSecrets(call.input) })
    if (this.calls.length > longest) this.calls.splice(0, longest / 2)
  }

  /** All calls, or only those of a path or hub method. */
  list(target?: string): LoggedCall[] {
    return target ? this.calls.filter(({ path }) => names(target, path)) : [...this.calls]
  }

  clear() {
    this.calls = []
  }
}
