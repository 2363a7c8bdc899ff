import { BigWinnerType } from '#core/config/winners'
import { moneyColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { type Answer, readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'
import type { PopupHost } from '#core/windows/PopupHost'
import { grid } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { spinDetail } from '#games/kit/spinDetail'
import { winnersList } from '../kit/winnersList'
import { size } from './lines'
import type { ReelLook } from './ReelView'

/** One past spin of the player. */
export interface PlayRecord {
  SpinID: number
  CreatedDate: string
  TotalBetValue: number
  TotalPrizeValue: number
  /** The numbers of the symbols, row by row, with commas between them. */
  SlotsData: string | null
  KernelData?: string | null
}

/** One past win of any player. Some servers write `Username`, others `UserName`. */
export interface WinnerRecord {
  CreatedDate: string
  Username?: string | null
  UserName?: string | null
  /** The number of the portal where the winner plays. */
  ServiceID?: number
  RoomValue: number
  PrizeValue: number
}

const nameOf = ({ Username, UserName }: WinnerRecord) => Username ?? UserName

/** A window with two lists: jackpots and big wins. Wins without a name are not shown. */
export function winnersPopup(load: (type: BigWinnerType) => Promise<Answer<WinnerRecord[]>>) {
  const list = (type: BigWinnerType, kind: string, isRanking: boolean) =>
    winnersList<WinnerRecord>({
      load: async () => readAnswer(await load(type), winners => winners.filter(nameOf)),
      read: winner => ({
        time: winner.CreatedDate,
        name: nameOf(winner),
        ServiceID: winner.ServiceID,
        stake: winner.RoomValue,
        prize: winner.PrizeValue,
        kind,
      }),
      isRanking,
    })
  return recordPopup({
    title: 'VINH DANH',
    tabs: [
      { text: 'NỔ HŨ', list: list(BigWinnerType.JACKPOT, 'Nổ Hũ', false) },
      { text: 'THẮNG LỚN', list: list(BigWinnerType.BIG_WIN, 'THẮNG LỚN', true) },
    ],
  })
}

const cell = { width: 130, height: 124 }
const numbersIn = (text?: string | null) => (text ?? '').split(',').filter(Boolean).map(Number)

/** Shows the symbols of a past spin. */
function pastReels({ symbols }: ReelLook, { SlotsData, KernelData }: PlayRecord) {
  const place = (symbol: number) =>
    new Node({
      ...cell,
      children: [
        picture('well', { pin: everywhere }),
        picture(`${symbols}-${symbol}` as 'fruit-1', { width: 110, height: 105 }),
      ],
    })
  const kernel = numbersIn(KernelData)
  const x = kernel.length > 0 ? -90 : 0
  const reels = grid({ columns: size, gap: 10, lineGap: 10, x }, numbersIn(SlotsData).map(place))
  return new Node({
    width: 780,
    height: 470,
    children: [reels, kernel.length > 0 && grid({ columns: 1, gap: 10, lineGap: 10, x: 210 }, kernel.map(place))],
  })
}

interface PastSpins<Play> {
  look: ReelLook
  /** The host that opens these popups. */
  popups: PopupHost
  load(): Promise<Answer<readonly Play[]>>
  room(play: Play): string
  lines(play: Play): number
}

/** The popups with the player's past spins: the list, and the symbols of the spin that he presses there. */
export function pastSpins<Play extends PlayRecord>({ look, popups, load, room, lines }: PastSpins<Play>) {
  let pressed: Play
  const history = () =>
    recordPopup({
      title: 'LỊCH SỬ',
      list: recordList<Play>({
        columns: [
          sessionColumn(play => play.SpinID),
          timeColumn(play => play.CreatedDate, { width: 140, text: play => Tool.convertUTCTimeNew(play.CreatedDate) }),
          { title: 'Phòng', width: 130, align: 'right', text: room },
          { title: 'Số dòng', width: 110, align: 'right', text: play => String(lines(play)) },
          moneyColumn('Tổng cược', play => play.TotalBetValue),
          winColumn('Thắng', play => play.TotalPrizeValue, { width: undefined }),
        ],
        rowHeight: 68,
        load,
        press: play => {
          pressed = play
          popups.createSessionDetailView()
        },
        empty: { icon: 'icon-scroll', text: 'Bạn chưa quay lần nào' },
      }),
    })
  return { history, sessionDetail: () => spinDetail(pastReels(look, pressed), pressed) }
}
