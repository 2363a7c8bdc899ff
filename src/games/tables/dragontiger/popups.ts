/*
 * Collects the popups of the table: the rules, the charts, and the record lists that recordPopups
 * builds from the commands and columns given here.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { moneyColumn } from '#core/kit/records/columns'
import { recordPopups } from '../kit/records'
import {
  DragonTigerGetBigWinnerCommand,
  DragonTigerGetHistoryCommand,
  DragonTigerGroupUserCommand,
  type DragonTigerPlay,
} from './commands'
import { GraphView } from './GraphView'
import { sideNames } from './rules'

/**
 * A function, so the window is built when the popup is asked for, not when the module loads.
 */
const help = () =>
  helpWindow('HƯỚNG DẪN', [
    {
      icon: 'dragontiger-dragon',
      title: 'Rồng và Hổ',
      text: 'Mỗi bên được chia một lá. Lá lớn hơn thắng: Át nhỏ nhất, K lớn nhất. 1 ăn 1.',
    },
    {
      icon: 'card-back',
      title: 'Hòa',
      text: 'Hai lá bằng nhau: cửa Hòa 1 ăn 8, tiền cược ở Rồng và Hổ được trả lại.',
    },
    { icon: 'coin', title: 'Đặt lại, gấp đôi', text: 'Đặt lại các cửa của phiên trước trước khi đặt cửa đầu tiên.' },
  ])

/**
 * The spread comes last, so an entry of recordPopups with the name help or graph would replace the
 * one above it. In its columns, an unknown side and a refund of 0 both give an empty cell.
 */
export const dragonTigerPopups = {
  help,
  graph: () => new GraphView(),
  ...recordPopups({
    history: DragonTigerGetHistoryCommand.execute,
    columns: [
      { title: 'Cửa', width: 110, text: play => sideNames[play.BetSide] ?? '' },
      { title: 'Kết quả', text: play => sideNames[play.Result] ?? '' },
      moneyColumn<DragonTigerPlay>('Hoàn trả', play => play.Refund || '', { width: 130 }),
    ],
    winners: DragonTigerGetBigWinnerCommand.execute,
    neededName: 'UserName',
    bystanders: DragonTigerGroupUserCommand.execute,
  }),
}
