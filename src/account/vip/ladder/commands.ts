/*
 * Describes a rank of the ladder and the two portal requests: one reads the list, the other takes
 * a reward.
 */
import { portalGet, portalPost } from '#core/net/command'
import type { VIPLevel } from '../commands'

export interface Rank extends VIPLevel {
  RankName: string
}

/** The five ranks. The highest comes first. */
export const GetPrivilegeTypeCommand = portalGet<{ List: Rank[] | null }>('api/Vip/GetUserVP')
export const ChangeVPToGiftCommand = portalPost<{ RankID: number }>('api/Vip/ChangeVPToGif', { money: true })
