import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { moneyColumn, rankColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { GetUserBigWinInfoCommand, type RichPlayer } from './commands'

/** The players with the highest balances. Before each name stands the mark of his edition. */
export const topBigWinView = () =>
  recordList<RichPlayer>({
    columns: [
      rankColumn(),
      {
        title: 'Người chơi',
        text: ({ ServiceID, GameAccountName }) =>
          `${Config.getServiceNameNoFormat(ServiceID) ?? ''}${GameAccountName?.toLowerCase() ?? ''}`,
      },
      moneyColumn('Số dư', player => player.Balance, { width: 260 }),
    ],
    isOwn: player => player.GameAccountName === LoginController.getNickname(),
    load: () => GetUserBigWinInfoCommand.execute(),
  })
