/*
 * Builds the popups of this game from the shared parts for reel games: help, the picture of the
 * lines, past spins and winners. The two server commands supply the lists, and the rows of past
 * spins are brought into the shared form first. The tables of pays and multipliers come from the
 * rules, so the help shows the same numbers.
 */
import type { BigWinnerType } from '#core/config/winners'
import { popupWindow } from '#core/kit/PopupWindow'
import { PagedHelp } from '#core/kit/play/PagedHelp'
import { readAnswer } from '#core/net/answer'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import type { PopupHost } from '#core/windows/PopupHost'
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { linesGrid } from '#games/kit/lines/linesGrid'
import { payTable } from '../kit/payWindow'
import { lineShapes } from '../reels/lines'
import { type PlayRecord, pastSpins, type WinnerRecord, winnersPopup } from '../reels/records'
import { look, multipliers, pays } from './rules'

/** This server writes `SpinId` where others write `SpinID`. */
type SpinRow = Omit<PlayRecord, 'SpinID'> & { SpinId: number }

const options = { label: SubdomainName.BLOCK_BUSTER }
const top = 50
const TQGetHistoryCommand = portalList<SpinRow, { top: number }>('api/blockbuster/GetHistory', options)
const TQGetTopCommand = portalList<WinnerRecord, { top: number; type: BigWinnerType }>(
  'api/blockbuster/GetBigWinner',
  options,
)

const shapes = lineShapes(look.lines)
/**
 * In the order of the symbol numbers: symbol 1 takes the first name, because rows reads the entry
 * at symbol - 1.
 */
const names = ['Anh đào', 'Chanh', 'Dưa hấu', 'Nho', 'Quýt', 'Ngôi sao', 'Cỏ bốn lá', 'Chuông', 'Kim cương']
/**
 * Writes a decimal comma, so 2.5 becomes "x2,5".
 */
const decimal = (value: number | undefined) => `x${String(value).replace('.', ',')}`

const page = (content: Node) => new Node({ width: 1000, height: 570, children: [content] })

/**
 * The same rows serve both tables: `paid` is either the pays for three equal symbols or the
 * multipliers for two.
 */
function rows(symbols: readonly number[], text: string, paid: typeof pays) {
  return symbols.map(symbol => ({
    sign: picture(numberedFrame(look.symbols, symbol), { width: 62, height: 59 }),
    name: names[symbol - 1]!,
    text,
    pays: decimal(paid[symbol]),
  }))
}

const help = () =>
  new PagedHelp([
    page(
      payTable(
        rows(look.grid, 'Ba hình giống nhau trên một dòng', pays),
        'Mỗi lần quay chơi cả 27 dòng. Tiền thắng tính theo mức cược của phòng.',
        1,
      ),
    ),
    page(
      payTable(
        rows(look.kernel!, 'Hai hình giống nhau ở hai cột phải', multipliers),
        'Hai cột phải nhân tiền thắng. Thắng bằng ba quả anh đào cùng hai viên kim cương: bạn nhận cả hũ.',
        1,
      ),
    ),
    page(linesGrid(shapes)),
  ])

const betLines = () => popupWindow({ title: '27 DÒNG', size: 'fit', content: linesGrid(shapes) })

/** Functions that create the game's popups. `popups` is the host that will call them. */
export function tqPopups(popups: PopupHost) {
  return {
    help,
    betLines,
    ...pastSpins({
      look,
      popups,
      // The shared list reads SpinID for its session column, so the field is renamed here and the
      // rest of the row is kept.
      load: async () =>
        readAnswer(await TQGetHistoryCommand.execute({ top }), plays =>
          plays.map(({ SpinId, ...play }) => ({ ...play, SpinID: SpinId })),
        ),
      // The rows have no field for the room, so the column shows a dash.
      room: () => '-',
      // A spin here plays all lines, so the number is the same for each row.
      lines: () => look.lines,
    }),
    // Called once for each tab's list, with that tab's type of win.
    top: () => winnersPopup(type => TQGetTopCommand.execute({ top, type })),
  }
}
