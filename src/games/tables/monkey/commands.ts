import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

/** The window of the monkey race is not part of this client. It uses these requests. */
const options = { label: SubdomainName.MONKEY }

export const MonkeyState = { BETTING: 0, RESULT: 1, PREPARE_NEW_SESSION: 2, END_BETTING: 3 } as const

export const MonkeyGetBigWinnerCommand = portalRead<unknown>('api/Game/GetBigWinner', options)
export const MonkeyGetHistoryCommand = portalRead<unknown>('api/Game/GetHistory', options)
export const MonkeyGetSoiCauCommand = portalRead<unknown>('api/Game/GetSoiCau', options)
/** The two slashes are part of the server's address. */
export const MonkeyGetSessionInfoCommand = portalRead<unknown, { sessionId: number | string }>(
  'api/Game//GetSessionInfo',
  options,
)
