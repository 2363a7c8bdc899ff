import type { Purse } from '../net/Purse'
import type { PlayerRecord } from '../net/records'

/** Somebody at the table. */
export interface Guest extends Pick<PlayerRecord, 'playerId' | 'nickname' | 'serviceId'> {
  readonly purse: Purse
  /** The type of his bullets, from 1 to 4. It decides the price of a shot. */
  type: number
}
