/** Amounts that some servers write as text. */
const amounts: ReadonlySet<string> = new Set(['BetValue'])

const cleaned = (name: string, value: unknown) =>
  typeof value === 'string' && amounts.has(name) ? Number(value) : value

/** Most messages contain nothing to clean, and reading each field by itself takes time. */
const needsCleaning = /"BetValue":\s*"/

/** Reads a message of a server. Returns null when it is none. */
export function parseMessage<Message extends object>(text: string): Message | null {
  try {
    const message: unknown = needsCleaning.test(text) ? JSON.parse(text, cleaned) : JSON.parse(text)
    return typeof message === 'object' && message !== null ? (message as Message) : null
  } catch {
    return null
  }
}
