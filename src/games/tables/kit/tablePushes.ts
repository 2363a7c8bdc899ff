import { ConnectionStatus, isInGame } from '#core/config/seats'
import type { RoomChatMessage } from '#core/kit/chat/emotions'
import { textOf } from '#core/kit/play/usualPushes'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import type { LiveTable } from './LiveTable'
import type { AccountRecord, SeatRecord } from './seats'

export interface BetRecord {
  AccountID: number | string
  BetSide: number | string
  BetValue: number
}

export interface WinRecord {
  Award: number
  Balance: number
}

/** Reads the bets of a round, which the servers send as a list of lists. */
export const betsOf = (lists: readonly (readonly BetRecord[])[] | null = []) =>
  (lists ?? []).flat().map(({ AccountID, BetSide, BetValue }) => ({
    accountId: Number(AccountID),
    gate: Number(BetSide),
    value: BetValue ?? 0,
  }))

/** The effects of messages outside the state of the table. */
export interface TableOwner {
  /** Shows a chat message in the chat panel and at the seat of its sender. */
  say(message: RoomChatMessage): void
  /** True while the player only watches. */
  setAway(isAway: boolean): void
  /** Closes the window, because the server has removed the player from the table. */
  leave(words?: string): void
}

/**
 * Handlers for the messages that the servers of all live tables send in the same form. A table can add others or
 * replace these.
 */
export function tablePushes<Result>(
  table: LiveTable<Result>,
  owner: TableOwner,
  later: (seconds: number, run: () => void) => void,
): Pushes {
  const isOwn = (id: number | string) => Number(id) === table.ownId
  const showWins = (show: () => void) => later(table.untilWinsShow, table.inThisRound(show))
  const onChat = (...message: RoomChatMessage) => owner.say(message)
  return {
    [MethodHubOnName.JOIN_GAME]: ({ Account }: { Account: AccountRecord }) => table.join(Account),
    [MethodHubOnName.VIP_PLAYERS]: (list: SeatRecord[] | null) => table.seatPlayers(list ?? []),
    [MethodHubOnName.SUMMARY_PLAYER]: (count: number) => table.countPlayers(Number(count)),
    [MethodHubOnName.PLAYER_LEAVE]: (id: number | string, words: string | null) => {
      table.unseat(id)
      if (isOwn(id)) owner.leave(textOf(words))
    },
    [MethodHubOnName.UPDATE_CONNECTION_STATUS]: (id: number | string, status: number | string) => {
      if (isOwn(id) && Number(status) === ConnectionStatus.REGISTER_LEAVE_GAME) owner.leave()
    },
    [MethodHubOnName.UPDATE_PLAYER_STATUS]: (status: number | string) => owner.setAway(!isInGame(status)),
    [MethodHubOnName.PLAYER_MESSAGE]: (told: unknown) => {
      const text = textOf(told)
      if (text) PopupController.showNote(text)
    },
    [MethodHubOnName.BET_SESSION]: (lists: BetRecord[][]) => table.setBets(betsOf(lists)),
    [MethodHubOnName.WIN_RESULT]: (win?: WinRecord) => {
      if (!win) return
      table.storeWin(table.ownId, win.Balance)
      showWins(() => table.showWin(table.ownId, win.Award, win.Balance))
    },
    [MethodHubOnName.WIN_RESULT_VIP]: (wins?: (WinRecord & { AccountID: number })[]) => {
      const others = (wins ?? []).filter(({ AccountID }) => !isOwn(AccountID))
      for (const { AccountID, Balance } of others) table.storeWin(AccountID, Balance)
      showWins(() => {
        for (const { AccountID, Award, Balance } of others) table.showWin(AccountID, Award, Balance)
      })
    },
    [MethodHubOnName.TOTAL_WIN_MONEY]: (award: number) => showWins(() => table.showTotalWin(Number(award))),
    [MethodHubOnName.RECEIVE_MESSAGE]: onChat,
    [MethodHubOnName.RECIEVE_MESSAGE]: onChat,
  }
}
