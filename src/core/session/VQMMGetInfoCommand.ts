import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

export interface WheelInfo {
  /** Spins left. */
  Quantity: number
  IsOpen: boolean
  /** Below 0 the player may not spin; the message tells why. */
  Response?: number
  Message?: string | null
}

/** How the player stands with the lucky wheel. */
export const VQMMGetInfoCommand = portalRead<WheelInfo>('api/luckyrotation/GetAccountInfo', {
  label: SubdomainName.VQMM,
})
