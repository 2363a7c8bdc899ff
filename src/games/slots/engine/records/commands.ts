import type { Answer } from '#core/net/answer'
import { portalRead } from '#core/net/command'
import { getSubDomainByHub } from '#core/net/hubs'
import type { SlotTheme } from '../theme'

/** A spin of the player's own, as the history tells it. */
export interface SpinRecord {
  SpinID: number
  RoomID: number
  /** On each line. */
  BetValue: number
  TotalBetValue: number
  TotalPrizeValue: number
  SlotsData: string
  CreatedDate: string
}

export interface WinnerRecord {
  SpinID: number
  UserName: string | null
  RoomValue: number
  PrizeValue: number
  CreatedDate: string
}

export const BigWinnerType = { ALL: 0, BIG_WIN: 1, JACKPOT: 2 } as const
export type BigWinnerType = (typeof BigWinnerType)[keyof typeof BigWinnerType]

const top = 50

/** Every slot has lists of its own at its own server. */
export function recordsOf({ api, hub }: SlotTheme) {
  const options = { label: getSubDomainByHub(hub) }
  const GetHistoryCommand = portalRead<SpinRecord[], { top: number }>(`${api}GetHistory`, options)
  const GetBigWinnerCommand = portalRead<WinnerRecord[], { top: number; type: BigWinnerType }>(
    `${api}GetBigWinner`,
    options,
  )
  return {
    history: () => GetHistoryCommand.execute({ top }),
    /** Without those who have no name. */
    winners: async (type: BigWinnerType): Promise<Answer<readonly WinnerRecord[]>> => {
      const answer = await GetBigWinnerCommand.execute({ top, type })
      return answer.ok ? { ...answer, data: answer.data.filter(({ UserName }) => UserName) } : answer
    },
  }
}
