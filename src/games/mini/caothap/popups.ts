/*
 * Makes the three popups of the high-low game: past games, jackpot winners and help. The two lists
 * fetch their rows from the portal through their `load` functions, and the columns or `read` turn
 * each row into what is displayed. The help is fixed text, apart from the number of aces.
 */
import { helpWindow } from '#core/kit/play/helpWindow'
import { moneyColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { winnersList } from '../kit/winnersList'
import { acesForJackpot } from './rules'

/** One past game of the player. */
interface PlayRecord {
  SessionID: number
  CreatedDate: string
  BetValue: number
  /** The amount won. It is 0 for a lost game. */
  SumPrizeSession: number
}

/**
 * One jackpot win. `Username` may be null and is handed to the list as it is.
 */
interface WinnerRecord {
  CreatedTime: string
  Username: string | null
  /** The stake of the room. */
  BetValue: number
  TotalPrizeValue: number
}

const options = { label: SubdomainName.CAO_THAP }
/**
 * Both requests send this number as their `top` parameter.
 */
const top = 50
const CTGetHistoryCommand = portalList<PlayRecord, { top: number }>('api/hilo/GetHistory', options)
const CTGetTopCommand = portalList<WinnerRecord, { top: number }>('api/hilo/GetHistoryJackPot', options)

const history = () =>
  recordPopup({
    title: 'LỊCH SỬ',
    list: recordList<PlayRecord>({
      columns: [
        sessionColumn(play => play.SessionID),
        timeColumn(play => play.CreatedDate),
        moneyColumn('Mức cược', play => play.BetValue),
        winColumn('Thắng', play => play.SumPrizeSession, { width: undefined }),
        {
          title: 'Kết quả',
          width: 150,
          align: 'right',
          // The verdict comes from the prize alone: 0 reads "Thua", and another amount, such as
          // 18,500, reads "Thắng".
          text: ({ SumPrizeSession }) => (SumPrizeSession ? 'Thắng' : 'Thua'),
        },
      ],
      load: () => CTGetHistoryCommand.execute({ top }),
      empty: { icon: 'icon-scroll', text: 'Bạn chưa chơi ván nào' },
    }),
  })

const winners = () =>
  recordPopup({
    title: 'VINH DANH',
    list: winnersList<WinnerRecord>({
      load: () => CTGetTopCommand.execute({ top }),
      // Maps the portal's field names to those of the shared winners list. The kind is the same
      // for each row, since this request is for jackpots only.
      read: ({ CreatedTime, Username, BetValue, TotalPrizeValue }) => ({
        time: CreatedTime,
        name: Username,
        stake: BetValue,
        prize: TotalPrizeValue,
        kind: 'Nổ Hũ',
      }),
      emptyText: 'Chưa có người nổ hũ',
    }),
  })

/**
 * The number of aces follows `acesForJackpot`, but the 2 minutes are written into the text. They
 * have to be changed together with `timeToChoose`, which is 120 seconds.
 */
const help = () =>
  helpWindow('HƯỚNG DẪN', [
    {
      icon: 'coin',
      title: 'Bắt đầu',
      text: 'Chọn mức cược rồi nhấn PLAY để nhận lá bài đầu tiên.',
    },
    {
      icon: 'sign-arrow-up',
      title: 'Cao hay Thấp',
      text: 'Đoán lá tiếp theo cao hơn hay thấp hơn. Số tiền nhận được ghi trên mỗi nút; lá bằng nhau là thua.',
    },
    {
      icon: 'icon-money-with-wings',
      title: 'Nhận tiền',
      text: 'Từ lá thứ hai, nhấn NHẬN bất cứ lúc nào để lấy số tiền đang có. Mỗi lá có 2 phút để chọn.',
    },
    {
      icon: 'minigame-ace-lit',
      title: 'Nổ hũ',
      text: `Gặp đủ ${acesForJackpot} lá A trong một ván, bạn nhận cả hũ của phòng. Lá A cao nhất, lá 2 thấp nhất.`,
    },
  ])

/**
 * The keys are the names that `MiniPopups` requires, which is why `winners` is given as `top`.
 */
export const caoThapPopups = { history, top: winners, help }
