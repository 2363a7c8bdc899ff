import { helpWindow } from '#core/kit/play/helpWindow'
import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { text } from '#engine/widgets/label'
import { pictureCell } from '../kit/cells'
import {
  type BystanderRecord,
  bystandersPopup,
  historyPopup,
  type PlayRecord,
  topPopup,
  type WinnerRecord,
} from '../kit/records'
import { sicboGates } from './gates'
import { captionOf } from './look'

const options = { label: SubdomainName.SIC_BO }

interface SicboPlay extends PlayRecord {
  GateID: number | string
  /** The three faces: "1,2,3". */
  ChipsData: string | null
}

const SicboGetHistoryCommand = portalRead<SicboPlay[]>('api/SBXocDia/GetHistory', options)
const SicboGetBigWinnerCommand = portalRead<WinnerRecord[]>('api/SBXocDia/GetBigWinner', options)
const SicboGroupUserCommand = portalRead<BystanderRecord[]>('api/SBXocDia/GetPlayersNotInGame', options)

const gateText = (id: number | string) => {
  const gate = sicboGates.find(one => one.id === Number(id))
  return gate ? captionOf(gate.bet) : ''
}

const help = () =>
  helpWindow(
    'HƯỚNG DẪN',
    [
      { icon: 'die-5', title: 'Tài 11-17, Xỉu 4-10, Chẵn, Lẻ', text: '1 ăn 1. Ra bộ ba thì bốn cửa này thua.' },
      {
        icon: 'die-6',
        title: 'Mặt, đôi, bộ ba',
        text: 'Mặt: 1 ăn số lần ra. Đôi: 1 ăn 10. Bộ ba: 1 ăn 180. Bão: 1 ăn 30.',
      },
      { icon: 'die-3', title: 'Cặp hai mặt khác nhau', text: '1 ăn 5 khi cả hai mặt cùng ra.' },
      {
        icon: 'die-4',
        title: 'Tổng ba xúc xắc',
        text: '4, 17: 1 ăn 50 · 5, 16: 18 · 6, 15: 14 · 7, 14: 12 · 8, 13: 8 · 9 đến 12: 6.',
      },
      {
        icon: 'icon-shield',
        title: 'MD5',
        text: 'Mã của kết quả hiện trước khi đặt cược. Sau đó chuỗi đã tạo ra mã hiện ra để bạn kiểm tra.',
      },
    ],
    { head: text('Đặt vào một hay nhiều trong 52 cửa trước khi hết giờ.', 'strong') },
  )

export const sicboPopups = {
  help,
  history: () =>
    historyPopup(SicboGetHistoryCommand.execute, [
      { title: 'Cửa', width: 150, text: play => gateText(play.GateID) },
      {
        title: 'Kết quả',
        align: 'center',
        cell: pictureCell(3, 42, play => (play.ChipsData ?? '').split(',').map(face => `die-${face}`)),
      },
    ]),
  top: () => topPopup(SicboGetBigWinnerCommand.execute, winner => winner.DisplayName),
  players: () => bystandersPopup(SicboGroupUserCommand.execute),
}
