/*
 * Supplies the help window and the record lists of the bau cua table. The lists come from portal
 * requests that share one label. The history shows the gate and the result as pictures of dice,
 * which works because a gate has the same number as its face.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { pictureCell } from '../kit/cells'
import { type BystanderRecord, type PlayRecord, recordPopups, type WinnerRecord } from '../kit/records'
import { type BauCuaResult, diceOf } from './rules'

const options = { label: SubdomainName.BAUCUA }

/** The dice are -1 while the round runs. */
type BauCuaPlay = PlayRecord & BauCuaResult & { GateID: number }

const BauCuaHistoryCommand = portalList<BauCuaPlay, { top: number }>('api/BauCua/GetHistory', options)
const BauCuaWinnerCommand = portalList<WinnerRecord>('api/BauCua/GetBigWinner', options)
/**
 * Its execute function is handed on below without a call, so it has to work without this object as
 * `this`.
 */
const BauCuaGroupUserCommand = portalList<BystanderRecord>('api/BauCua/GetPlayersNotInGame', options)

/**
 * Gate 2 gives "baucua-die-2", the same picture as a die that shows 2.
 */
const die = (face: number | string) => `baucua-die-${face}`

const help = () =>
  helpWindow('HƯỚNG DẪN', [
    {
      icon: 'baucua-animal-1',
      title: 'Đặt cược',
      text: 'Chọn một hay nhiều con vật: bầu, cua, cá, gà, tôm, nai, rồi chạm vào ô để đặt.',
    },
    {
      icon: 'baucua-die-2',
      title: 'Trả thưởng',
      text: 'Ba viên xúc xắc: con vật ra một lần ăn 1, ra hai lần ăn 2, ra ba lần ăn 3.',
    },
    { icon: 'nan-on', title: 'Nặn', text: 'Bật nặn để tự tay kéo bát ra khỏi đĩa khi mở bát.' },
    { icon: 'icon-crown', title: 'Hũ', text: 'Khi hũ nổ, những người thắng trong phiên cùng nhận thưởng.' },
  ])

export const bauCuaPopups = {
  help,
  ...recordPopups({
    // The result column keeps repeated faces: dice 1, 1 and 6 give three pictures, two of them the
    // same.
    history: () => BauCuaHistoryCommand.execute({ top: 50 }),
    columns: [
      { title: 'Cửa', width: 110, align: 'center', cell: pictureCell(1, 44, play => [die(play.GateID)]) },
      { title: 'Kết quả', align: 'center', cell: pictureCell(3, 44, play => diceOf(play).map(die)) },
    ],
    winners: BauCuaWinnerCommand.execute,
    neededName: 'UserName',
    bystanders: BauCuaGroupUserCommand.execute,
  }),
}
