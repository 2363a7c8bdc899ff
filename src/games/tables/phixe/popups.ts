/*
 * Supplies the popups of the car race: the help, the lists of plays, winners and bystanders, and
 * the graph. No request is made here. The popups get the `execute` functions of the commands
 * instead of data.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { pictureCell } from '../kit/cells'
import { type BystanderRecord, type PlayRecord, recordPopups, type WinnerRecord } from '../kit/records'
import { PhiXeGraphView } from './GraphView'
import type { PastRace } from './RoadStrip'
import { carOdds } from './rules'

const options = { label: SubdomainName.PHI_XE }

/**
 * Both numbers end up in the name of a medal picture. A bet on car 3 in a race that car 5 won
 * shows `phixe-medal-3` and then `phixe-medal-5`.
 */
interface PhiXePlay extends PlayRecord {
  /** The car that was bet on. */
  TypeCarID: number
  /** The car that won. */
  GateID: number
}

/**
 * `execute` is later passed on without its command, so it has to work without `this`.
 */
const PhiXeGetHistoryCommand = portalList<PhiXePlay>('api/SuperCar/GetHistory', options)
const PhiXeGetBigWinnerCommand = portalList<WinnerRecord>('api/SuperCar/GetBigWinner', options)
const PhiXeGroupUserCommand = portalList<BystanderRecord>('api/SuperCar/GetPlayersNotInGame', options)
const PhiXeSoiCauCommand = portalList<PastRace>('api/SuperCar/GetSoiCau', options)

/**
 * The payout line takes its number from the rules and reads "1 ăn 7" while `carOdds` is 7.
 */
const help = () =>
  helpWindow('HƯỚNG DẪN', [
    {
      icon: 'phixe-medal-1',
      title: 'Chọn xe',
      text: 'Bốn hãng xe, mỗi hãng có một xe vàng và một xe bạc. Đặt vào một hay nhiều xe trước khi hết giờ.',
    },
    {
      icon: 'phixe-medal-6',
      title: 'Cuộc đua',
      text: 'Xe chạy quanh đường đua rồi dừng ở một ô. Xe có hình trên ô đó thắng.',
    },
    { icon: 'icon-trophy', title: 'Trả thưởng', text: `Mỗi xe 1 ăn ${carOdds}.` },
    { icon: 'icon-bar-chart', title: 'Soi cầu', text: 'Xem các xe đã thắng và xe nào lâu rồi chưa thắng.' },
  ])

/**
 * The order of the entries matters if names clash: the record popups would replace `help`, and
 * `graph` would replace one of theirs.
 */
export const phiXePopups = {
  help,
  ...recordPopups({
    history: PhiXeGetHistoryCommand.execute,
    columns: [
      { title: 'Xe đặt', align: 'center', cell: pictureCell(1, 44, play => [`phixe-medal-${play.TypeCarID}`]) },
      { title: 'Xe thắng', align: 'center', cell: pictureCell(1, 44, play => [`phixe-medal-${play.GateID}`]) },
    ],
    winners: PhiXeGetBigWinnerCommand.execute,
    bystanders: PhiXeGroupUserCommand.execute,
  }),
  graph: () => new PhiXeGraphView(PhiXeSoiCauCommand.execute),
}
