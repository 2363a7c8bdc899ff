import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

/** What the window of the national lottery asks. It comes from another maker and reads the answers by itself. */
const options = { label: SubdomainName.VIETLOT }
type Draw = { sessionId: string | number }

export const VietlotGetHistoryCommand = portalRead<unknown, Draw>('api/VietLott/GetHistory', options)
/** The same question, for the tickets that were bought. */
export const VietlotGetTicketBuyCommand = VietlotGetHistoryCommand
export const VietlotGetSoiCauCommand = portalRead<unknown>('api/VietLott/GetSoiCau', options)
export const VietlotGetSoiCauDetailCommand = portalRead<unknown, Draw>('api/VietLott/GetSessionDetail', options)
export const VietlotGetTopCommand = portalRead<unknown>('api/VietLott/GetBigWinner', options)
