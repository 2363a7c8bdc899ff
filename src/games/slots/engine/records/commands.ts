import type { BigWinnerType } from '#core/config/winners'
import { readAnswer } from '#core/net/answer'
import { portalList } from '#core/net/command'
import { labelOfHub } from '#core/net/hubs'
import type { SlotTheme } from '../theme'

/** A spin in the player's history. */
export interface SpinRecord {
  SpinID: number
  RoomID: number
  /** The stake on each line. */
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

const top = 50

/** The requests for the history and the winners of a slot. They go to the server of that slot. */
export function recordsOf({ api, hub }: SlotTheme) {
  const options = { label: labelOfHub(hub) }
  const GetHistoryCommand = portalList<SpinRecord, { top: number }>(`${api}GetHistory`, options)
  const GetBigWinnerCommand = portalList<WinnerRecord, { top: number; type: BigWinnerType }>(
    `${api}GetBigWinner`,
    options,
  )
  return {
    history: () => GetHistoryCommand.execute({ top }),
    /** Winners without a name are left out. */
    winners: async (type: BigWinnerType) =>
      readAnswer(await GetBigWinnerCommand.execute({ top, type }), winners =>
        winners.filter(({ UserName }) => UserName),
      ),
  }
}
