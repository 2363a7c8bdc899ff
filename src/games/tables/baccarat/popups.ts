/*
 * Supplies the help window and the record lists of the baccarat table. The lists come from portal
 * requests that share one label, and the numbers of the gates become names through one lookup
 * table before they reach the columns.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { moneyColumn } from '#core/kit/records/columns'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { type BystanderRecord, type PlayRecord, recordPopups, type WinnerRecord } from '../kit/records'
import { BacaratBetSite } from './rules'

const options = { label: SubdomainName.BACCARAT }

interface BaccaratPlay extends PlayRecord {
  /**
   * May come as text, so the column makes it a number before it looks up the name.
   */
  BetGateID: number | string
  /**
   * Numbers with commas between them: "2,1" is shown as "Player, P.Pair", in the order of the
   * server. Null gives an empty text.
   */
  GateData: string | null
  Refund: number
}

const BacaratHistoryCommand = portalList<BaccaratPlay, { top: number }>('api/Baccarat/GetHistory', options)
/**
 * Its execute function is handed on below without a call, so it has to work without this object as
 * `this`.
 */
const BacaratWinnerCommand = portalList<WinnerRecord>('api/Baccarat/GetBigWinner', options)
const BacaratGroupUserCommand = portalList<BystanderRecord>('api/Baccarat/GetPlayersNotInGame', options)

/**
 * The key is any number, so a lookup may find nothing. The bet column then stays blank, and the
 * result column leaves that side out.
 */
const sideNames: Readonly<Record<number, string>> = {
  [BacaratBetSite.PLAYER_PAIR]: 'P.Pair',
  [BacaratBetSite.PLAYER]: 'Player',
  [BacaratBetSite.TIE]: 'Tie',
  [BacaratBetSite.BANKER]: 'Banker',
  [BacaratBetSite.BANKER_PAIR]: 'B.Pair',
}

/** The names of the winning sides. The server sends their numbers, such as "2,1". */
export const sidesText = (gates: string | null) =>
  (gates ?? '')
    .split(',')
    .flatMap(gate => sideNames[Number(gate)] ?? [])
    .join(', ')

const help = () =>
  helpWindow('HƯỚNG DẪN', [
    {
      icon: 'card-9-hearts',
      title: 'Điểm số',
      text: 'Át tính 1 điểm, lá 10 và lá hình tính 0. Chỉ lấy hàng đơn vị: 9 điểm là cao nhất.',
    },
    {
      icon: 'card-back',
      title: 'Lá thứ ba',
      text: 'Hai bên có hai lá. Bên ít điểm được rút thêm một lá theo luật của bàn.',
    },
    { icon: 'coin', title: 'Trả thưởng', text: 'Player 1 ăn 1, Banker 1 ăn 0,95, Hòa 1 ăn 8, Đôi 1 ăn 11.' },
    { icon: 'score-won', title: 'Khi hòa', text: 'Tiền cược ở Player và Banker được trả lại.' },
  ])

/**
 * A refund of 0 is shown as a blank cell, because `||` replaces it with an empty text.
 */
export const baccaratPopups = {
  help,
  ...recordPopups({
    history: () => BacaratHistoryCommand.execute({ top: 50 }),
    columns: [
      { title: 'Cửa', width: 100, text: play => sideNames[Number(play.BetGateID)] ?? '' },
      { title: 'Kết quả', text: play => sidesText(play.GateData) },
      moneyColumn<BaccaratPlay>('Hoàn trả', play => play.Refund || '', { width: 130 }),
    ],
    winners: BacaratWinnerCommand.execute,
    bystanders: BacaratGroupUserCommand.execute,
  }),
}
