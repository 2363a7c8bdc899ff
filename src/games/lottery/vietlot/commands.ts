import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

/** Requests for the window of the national lottery. That window comes from another company, which reads the answers. */
const options = { label: SubdomainName.VIETLOT }
type Draw = { sessionId: string | number }

export const VietlotGetHistoryCommand = portalRead<unknown, Draw>('api/VietLott/GetHistory', options)
/** The same request. The window uses it for the player's tickets. */
export const VietlotGetTicketBuyCommand = VietlotGetHistoryCommand
export const VietlotGetSoiCauCommand = portalRead<unknown>('api/VietLott/GetSoiCau', options)
export const VietlotGetSoiCauDetailCommand = portalRead<unknown, Draw>('api/VietLott/GetSessionDetail', options)
export const VietlotGetTopCommand = portalRead<unknown>('api/VietLott/GetBigWinner', options)
