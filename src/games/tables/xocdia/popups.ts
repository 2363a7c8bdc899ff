/*
 * Joins the help, the past plays, the winners and the bystanders of this table into one set of
 * popups. The three lists come from portal requests, which are handed on as functions and not
 * called here. Words for bets and results come from betText and resultText.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { type BystanderRecord, type PlayRecord, recordPopups, type WinnerRecord } from '../kit/records'
import { XXGate, XXOdds } from './rules'
import { betText, resultText } from './texts'

const options = { label: SubdomainName.XOC_XOC }

/**
 * GateID is the gate of the bet, while GatesData lists the gates that have won. It may be null,
 * for which resultText gives an empty text.
 */
interface XXPlay extends PlayRecord {
  GateID: number
  GatesData: string | null
}

const XXGetHistoryCommand = portalList<XXPlay>('api/XocDia/GetHistory', options)
const XXGetBigWinnerCommand = portalList<WinnerRecord>('api/XocDia/GetBigWinner', options)
const XXGroupUserCommand = portalList<BystanderRecord>('api/XocDia/GetPlayersNotInGame', options)

/**
 * The odds are read from XXOdds, so the text follows a change there. One gate speaks for its pair,
 * which works as long as both have the same odds: 1 for odd and even, 3 for three alike and 15 for
 * four.
 */
const help = () =>
  helpWindow('HƯỚNG DẪN', [
    {
      icon: 'dish-coin-black',
      title: 'Chẵn và Lẻ',
      text: `Bốn đồng xu nằm dưới bát. Đoán số mặt đen là chẵn hay lẻ: 1 ăn ${XXOdds[XXGate.ODD]}.`,
    },
    {
      icon: 'coin-black',
      title: 'Ba đen, ba trắng',
      text: `Ba mặt giống nhau và một mặt khác: 1 ăn ${XXOdds[XXGate.THREE_UP]}.`,
    },
    { icon: 'coin-white', title: 'Bốn đen, bốn trắng', text: `Cả bốn mặt giống nhau: 1 ăn ${XXOdds[XXGate.FOUR_UP]}.` },
    { icon: 'nan-on', title: 'Nặn', text: 'Bật nặn để tự tay kéo bát ra khỏi đĩa khi mở bát.' },
    { icon: 'icon-crown', title: 'Hũ', text: 'Bốn viên xúc xắc cùng mặt sáu: người thắng trong phiên cùng chia hũ.' },
  ])

/**
 * The shared popups are spread after help, so an entry of that name among them would replace it.
 */
export const xocDiaPopups = {
  help,
  ...recordPopups({
    history: XXGetHistoryCommand.execute,
    columns: [
      { title: 'Cửa', width: 192, text: play => betText(play.GateID) },
      { title: 'Kết quả', text: play => resultText(play.GatesData) },
    ],
    money: [100, 134],
    winners: XXGetBigWinnerCommand.execute,
    neededName: 'UserName',
    bystanders: XXGroupUserCommand.execute,
  }),
}
