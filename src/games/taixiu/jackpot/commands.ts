import { portalRead, restGet, restPost } from '#core/net/command'
import { taiXiuMd5 } from '../table'

export interface JackpotWinner {
  DisplayName: string | null
  Award: number
}

/** A session of the plain table in which the jackpot was won. */
export interface JackpotSession {
  SessionId: number
  CreatedDate: string
  Reward: number
  /** The number that all three dice had. */
  Result: number
  Top3: JackpotWinner[] | null
}

export const GetTopJackpotCommand = restGet<JackpotSession[]>('/api/v1/games/lucky-dice/top-jackpot')
export const GetTopJackpotDetailCommand = restGet<JackpotWinner[], { session_id: number }>(
  '/api/v1/games/lucky-dice/top-jackpot-detail',
)

/** The jackpot at the time when the player was told that it was won. */
export type JackpotClaim = {
  session_id: number
  jackpot_amount: number
}

export const RewardJackpotCommand = restPost<{ Amount: number }, JackpotClaim>('/api/v1/events/reward-tx-jackpot', {
  money: true,
})

/** A past jackpot of the MD5 table. The list also contains its winners. */
export interface Md5JackpotSession {
  session: number
  time: string | null
  result: string | null
  userCount: number
  jackpot: number
  vinhDanh: { nickname: string | null; coin: number }[] | null
}

export interface Md5JackpotHistory {
  list: Md5JackpotSession[] | null
  percentTai: number
  percentXiu: number
}

export const TXMD5GetHistoryJackpotCommand = portalRead<Md5JackpotHistory>(`${taiXiuMd5.api}GetJackpotsHis`, {
  label: taiXiuMd5.label,
})
