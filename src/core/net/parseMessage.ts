/** Fields in which some servers write null when there is nothing. Views get an empty list, record or text instead. */
const empty: Readonly<Record<string, () => unknown>> = {
  ...Object.fromEntries(
    [
      'AllowedActions',
      'BaiRac',
      'Cards',
      'CarrotUserStages',
      'CommunityCards',
      'CurrTurnCards',
      'FedChickenLogs',
      'HandCards',
      'MauBinhResultList',
      'Positions',
      'PrizeData',
      'PrizeLines',
      'ResultList',
      'SlotData',
    ].map(name => [name, () => []]),
  ),
  BetLogs: () => ({}),
  Position: () => '',
}

/** Amounts that some servers write as text. */
const amounts: ReadonlySet<string> = new Set(['BetValue'])

function cleaned(name: string, value: unknown) {
  if (value === null && Object.hasOwn(empty, name)) return empty[name]!()
  return typeof value === 'string' && amounts.has(name) ? Number(value) : value
}

/** Most messages contain nothing to clean, and reading each field by itself takes time. */
const needsCleaning = /:\s*null|"BetValue":\s*"/

/** Reads a message of a server. Returns null when it is none. */
export function parseMessage<Message extends object>(text: string): Message | null {
  try {
    const message: unknown = needsCleaning.test(text) ? JSON.parse(text, cleaned) : JSON.parse(text)
    return typeof message === 'object' && message !== null ? (message as Message) : null
  } catch {
    return null
  }
}
