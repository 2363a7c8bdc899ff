/*
 * Makes the three popups of mini poker: the player's past spins, the big winners and the rules.
 * The first two get their rows from the portal through a command, and turn the fields of the
 * server into columns. The rules come from `hands`, the same list that names the wins in the
 * window, so a change there shows in both places. `MiniPokerView` hands the makers on to its
 * window.
 */
import { moneyColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'
import { row } from '#engine/layout'
import type { ListRow } from '#engine/widgets/listView'
import { picture } from '#engine/widgets/picture'
import { cardFrame } from '../kit/cards'
import { payWindow } from '../kit/payWindow'
import { winnersList } from '../kit/winnersList'
import { hands } from './hands'

/** One past spin of the player. */
interface PlayRecord {
  SpinID: number
  TotalBetValue: number
  TotalPrizeValue: number
  /** The numbers of the cards with commas between them. Between two hands stands a semicolon. */
  SlotsData: string | null
  CreatedDate: string
}

interface WinnerRecord {
  CreatedDate: string
  Username: string | null
  /** The stake of the room. */
  BetValue: number
  PrizeValue: number
  IsJackpot: boolean
}

const options = { label: SubdomainName.MINI_POKER }
const top = 50
const MPGetHistoryCommand = portalList<PlayRecord, { top: number }>('api/xpoker/GetHistory', options)
const MPGetTopCommand = portalList<WinnerRecord, { top: number }>('api/xpoker/GetBigWinner', options)

const card = { width: 52, height: 72 }
/** The cards of a hand overlap: three hands fit into a row, and every rank can still be read. */
const step = 29
/**
 * The largest mode deals three hands, so each row has pictures for 15 cards.
 */
const most = 3

/** A cell that shows one hand, or three hands side by side. */
function handsCell(): ListRow<PlayRecord> {
  const places = Array.from({ length: most }, () => Array.from({ length: 5 }, () => picture('card-back', card)))
  // The gap is negative, 29 - 52 = -23, which makes the cards overlap. A hand is 4 * 29 + 52 = 168
  // wide, and three with their gaps take 520.
  const rows = places.map(cards => row({ gap: step - card.width }, cards))
  return {
    node: row({ gap: 8 }, rows),
    updateItem({ SlotsData }) {
      // '1,2,3,4,5;6,7,8,9,10' becomes two lists of five numbers.
      const dealt = (SlotsData ?? '').split(';').map(hand => hand.split(',').map(Number))
      for (const [i, cards] of places.entries()) {
        // The pictures are made once and filled again for each record. One with a single hand
        // hides the other two places, and a later one with three shows them again.
        rows[i]!.active = i < dealt.length
        for (const [j, place] of cards.entries()) if (dealt[i]?.[j]) place.frame = cardFrame(dealt[i][j])
      }
    },
  }
}

const history = () =>
  recordPopup({
    title: 'LỊCH SỬ',
    list: recordList<PlayRecord>({
      columns: [
        sessionColumn(play => play.SpinID, { width: 130 }),
        timeColumn(play => play.CreatedDate, { width: 130, text: play => Tool.convertUTCTimeNew(play.CreatedDate) }),
        { title: 'Bài', align: 'center', cell: handsCell },
        moneyColumn('Đặt cược', play => play.TotalBetValue, { width: 110 }),
        winColumn('Thắng', play => play.TotalPrizeValue, { width: 150 }),
      ],
      rowHeight: 84,
      load: () => MPGetHistoryCommand.execute({ top }),
      empty: { icon: 'icon-scroll', text: 'Bạn chưa quay lần nào' },
    }),
  })

const winners = () =>
  recordPopup({
    title: 'VINH DANH',
    list: winnersList<WinnerRecord>({
      load: () => MPGetTopCommand.execute({ top }),
      // `winnersList` knows only `PastWin`, so the names of this server's fields end here.
      read: ({ CreatedDate, Username, BetValue, PrizeValue, IsJackpot }) => ({
        time: CreatedDate,
        name: Username,
        stake: BetValue,
        prize: PrizeValue,
        kind: IsJackpot ? 'Nổ Hũ' : 'Thắng Lớn',
      }),
    }),
  })

/**
 * The first kind has 0 in `pays` because it wins the jackpot, so it shows a word instead of a
 * number. The others get a decimal comma: 2.5 becomes 'x2,5'.
 */
const help = () =>
  payWindow(
    hands.map(({ name, rule, pays }) => ({
      name,
      text: rule,
      pays: pays ? `x${String(pays).replace('.', ',')}` : 'HŨ',
    })),
    'Chọn phòng, chọn một hoặc ba bộ bài rồi bấm QUAY. Tiền thắng tính theo mức cược của mỗi bộ bài.',
  )

export const miniPokerPopups = { history, top: winners, help }
