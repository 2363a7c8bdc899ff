import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'
import type { Standing } from './ranking'

export interface TopVPEntry {
  DisplayName: string
  /** The points as text, written by the server. */
  VPStr: string
  PrizeName: string
  PrizeValue: number
  Position: number
  /** 1 is the ranking of the whole event. All others are rankings of one day. */
  Type: number
}

export interface VPHonours {
  LstQuayHonors?: TopVPEntry[] | null
  UserVP?: number
  UserPosition?: number
  UserPositionDaily?: number
  UserVPDaily?: number
}

export const GetEventTopVPCommand = portalRead<VPHonours | null, { DateEvent: string }>('api/Quay/GetHonors', {
  label: SubdomainName.EVENT,
  orNone: true,
})

const place = (position: number) => (position > 1000 ? '>1000' : Tool.formatNumber(position))

/** The player's own places. If the answer has no list, all are 0. */
export function standingOf({
  LstQuayHonors,
  UserPosition,
  UserVP,
  UserPositionDaily,
  UserVPDaily,
}: VPHonours): Standing {
  const hasList = !!LstQuayHonors?.length
  return {
    'Hạng của bạn': hasList && UserPosition ? place(UserPosition) : '0',
    VP: hasList && UserVP ? Tool.formatNumber(UserVP) : '0',
    'Hạng ngày': hasList && UserPositionDaily ? `${place(UserPositionDaily)}(${Tool.formatNumber(UserVPDaily)})` : '0',
  }
}
