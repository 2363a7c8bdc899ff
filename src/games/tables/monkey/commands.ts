import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

/** The monkey race has a window of its own outside this client; it asks through these. */
const options = { label: SubdomainName.MONKEY }

export const MonkeyState = { BETTING: 0, RESULT: 1, PREPARE_NEW_SESSION: 2, END_BETTING: 3 } as const

export const MonkeyGetBigWinnerCommand = portalRead<unknown>('api/Game/GetBigWinner', options)
export const MonkeyGetHistoryCommand = portalRead<unknown>('api/Game/GetHistory', options)
export const MonkeyGetSoiCauCommand = portalRead<unknown>('api/Game/GetSoiCau', options)
/** The server knows this address with both slashes. */
export const MonkeyGetSessionInfoCommand = portalRead<unknown, { sessionId: number | string }>(
  'api/Game//GetSessionInfo',
  options,
)
