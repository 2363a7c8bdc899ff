import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

export interface WheelInfo {
  /** How many spins are left. */
  Quantity: number
  IsOpen: boolean
  /** Below 0 the player may not spin. `Message` tells why. */
  Response?: number
  Message?: string | null
}

/** The player's state at the lucky wheel. */
export const VQMMGetInfoCommand = portalRead<WheelInfo>('api/luckyrotation/GetAccountInfo', {
  label: SubdomainName.VQMM,
})
