/*
 * Makes the popups of the three-column game: help with the pay table, past spins, winners and the
 * choice of lines. The lists fetch from the portal when they load, while the line popup works on
 * the running game, reading its choice and writing the new one back.
 */
import type { BigWinnerType } from '#core/config/winners'
import { portalList } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import { Tool } from '#core/tool'
import type { PopupHost } from '#core/windows/PopupHost'
import { numberedFrame } from '#engine/frames'
import { picture } from '#engine/widgets/picture'
import { SelectBetLinesView } from '#games/kit/lines/SelectBetLinesView'
import { payWindow } from '../kit/payWindow'
import type { SpinGame } from '../kit/SpinGame'
import type { ReelResult } from '../reels/ReelView'
import { type PlayRecord, pastSpins, type WinnerRecord, winnersPopup } from '../reels/records'
import { jackpotSymbol, look, pays, shapes } from './rules'

/**
 * Adds to the shared record what the past spins need here: the stake on a line and how many lines
 * were played.
 */
interface LinePlay extends PlayRecord {
  /** The stake on each line. */
  BetValue: number
  TotalLines: number
}

const options = { label: SubdomainName.DADER77 }
const top = 50
const Dader77GetHistoryCommand = portalList<LinePlay, { top: number }>('api/kingstar/GetHistory', options)
const Dader77GetTopCommand = portalList<WinnerRecord, { top: number; type: BigWinnerType }>(
  'api/kingstar/GetBigWinner',
  options,
)

/**
 * The order matters: the name at index `i` belongs to symbol `i + 1`. "Kim cương" is symbol 1 and
 * shows "HŨ", while "Vương miện" is symbol 2 and shows x150 from `pays`. A new name needs a
 * picture and a pay under the same number.
 */
const names = ['Kim cương', 'Vương miện', 'Nhẫn', 'Chuông', 'Ngôi sao', 'Anh đào']

const help = () =>
  payWindow(
    names.map((name, i) => ({
      sign: picture(numberedFrame(look.symbols, i + 1), { width: 62, height: 59 }),
      name,
      text: 'Ba hình giống nhau trên một dòng',
      pays: i + 1 === jackpotSymbol ? 'HŨ' : `x${pays[i + 1]}`,
    })),
    'Chọn phòng, chọn các dòng muốn chơi rồi bấm QUAY. Tiền thắng tính theo mức cược của mỗi dòng.',
  )

/** Functions that create the game's popups. `popups` is the host that will call them. */
export function dader77Popups(game: SpinGame<readonly number[], ReelResult>, popups: PopupHost) {
  return {
    help,
    ...pastSpins<LinePlay>({
      look,
      popups,
      load: () => Dader77GetHistoryCommand.execute({ top }),
      room: play => Tool.formatNumber(play.BetValue),
      lines: play => play.TotalLines,
    }),
    // The list passes in the type of winners it wants, so one request serves each type.
    top: () => winnersPopup(type => Dader77GetTopCommand.execute({ top, type })),
    betLines: () =>
      new SelectBetLinesView({
        shapes,
        // A function and not a value, so the popup can read the current choice again after the
        // game reports a change.
        chosen: () => game.state.choice,
        choose: lines => game.choose(lines),
        onChange: run => game.on('change', run),
      }),
  }
}
