/*
 * Lists players with their rank, name and balance. Each call creates a separate list, which gets
 * its records through the load function.
 */
import { LoginController } from '#core/controllers/LoginController'
import { markedNameColumn, moneyColumn, rankColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { GetUserBigWinInfoCommand, type RichPlayer } from './commands'

/** The players with the highest balances. */
export const topBigWinView = () =>
  recordList<RichPlayer>({
    columns: [
      rankColumn(),
      markedNameColumn(({ GameAccountName }) => GameAccountName?.toLowerCase()),
      moneyColumn('Số dư', player => player.Balance, { width: 260 }),
    ],
    // Compares the name as the server sent it. The lower case in the name column is only for
    // display.
    isOwn: player => player.GameAccountName === LoginController.getNickname(),
    load: () => GetUserBigWinInfoCommand.execute(),
  })
