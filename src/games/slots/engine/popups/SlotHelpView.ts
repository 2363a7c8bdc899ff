/*
 * Builds the help popups of a slot: the paged rules of the game, and a single page for free spins.
 * The texts are put together from the theme, its pay table and the bonus rule of the skin, so a
 * wild or a double-up is explained only where the theme has one. The page builders turn the texts
 * into nodes, and the base class receives the finished pages in order.
 */
import { PagedHelp } from '#core/kit/play/PagedHelp'
import { freeSpinsFor, type PayTable } from '../lines/payTable'
import type { SlotSkin } from '../SlotSkin'
import { doubleUpTurns, type SlotTheme } from '../theme'
import { linesPage, payTablePage, specialsPage, stepsPage } from './helpPages'

const stands = 'Thay cho mọi biểu tượng thường.'

/**
 * Only an undefined wild drops its entry; a wild with the id 0 would keep it. Without a wild three
 * entries remain, and `specialsPage` makes their rows 150 high instead of 112.
 */
const specials = ({ wild, freeSpin, bonus, jackpot }: PayTable, { wilds }: SlotTheme, bonusRule: string) => [
  ...(wild === undefined
    ? []
    : [{ symbol: wild, name: 'WILD', text: wilds?.grow ? `${stands} WILD phủ kín cả cuộn.` : stands }]),
  {
    symbol: freeSpin,
    name: 'FREE',
    text: `3, 4, 5 biểu tượng ở bất kỳ đâu: ${freeSpinsFor.join(', ')} lượt quay miễn phí.`,
  },
  { symbol: bonus, name: 'BONUS', text: `3 biểu tượng trở lên ở bất kỳ đâu mở ${bonusRule}.` },
  { symbol: jackpot, name: 'HŨ', text: '5 biểu tượng trên cùng một dòng: nhận toàn bộ tiền trong hũ.' },
]

/**
 * The steps get their numbers from their position: the last one is number 5 when the double-up is
 * offered, otherwise 4.
 */
const stepsOf = ({ doubleUp }: SlotTheme) => [
  'Chọn mức cược bằng − và +. Tổng cược là mức cược nhân số dòng.',
  'Chạm QUAY để quay một lần, giữ 1 giây để tự động quay.',
  'Bấm vào ô Dòng để chọn những dòng muốn đặt.',
  ...(doubleUp === 'offered'
    ? [`Sau khi thắng, bấm NHÂN ĐÔI để cược tiền vừa thắng, tối đa ${doubleUpTurns} lần.`]
    : []),
  'Chơi thử dùng tiền thử: không mất tiền và không được cộng tiền vào số dư.',
]

/** The usual rules of a slot, with its prizes and its pay lines. */
export class SlotHelpView extends PagedHelp {
  constructor({ pictures, bonus }: SlotSkin, theme: SlotTheme) {
    const { lines, payTable } = theme
    super([
      specialsPage('Biểu tượng đặc biệt', pictures, specials(payTable, theme, bonus.rule)),
      payTablePage('Bảng trả thưởng', pictures, payTable),
      linesPage(`${lines} dòng thắng`, lines),
      stepsPage('Cách chơi', stepsOf(theme)),
    ])
  }
}

const freeSpinSteps = [
  'Mỗi lượt quay miễn phí dùng lại mức cược và các dòng của lượt quay đã trúng.',
  'WILD dính lại tại chỗ cho đến hết các lượt quay miễn phí.',
  'Tiền thắng mỗi lượt được nhân với hệ số của lần trúng.',
  'Giữ nút QUAY để các lượt miễn phí tự chạy.',
]

/** The rules of free spins. */
export class FreeSpinHelpView extends PagedHelp {
  constructor() {
    super([stepsPage('Quay miễn phí', freeSpinSteps)])
  }
}
