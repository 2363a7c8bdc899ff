/*
 * Builds the bet tray and reports each press to the handlers it is given; it keeps no amount
 * itself. Chips and number keys lie in the same spot, and the caller switches between them through
 * the returned nodes. The tray starts hidden, with the chips active and the keys not. `raise` and
 * `setOpen` change only how the controls look and whether they react.
 */
import { backOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { row, stack } from '#engine/layout'
import { everywhere, type Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { button } from '#engine/widgets/button'
import { type IconButton, iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { at } from './places'

/**
 * The delete, other, all-in, cancel and confirm handlers are passed on as bare functions, so an
 * implementation cannot rely on `this` inside them.
 */
export interface TrayHandlers {
  betValueClicked(value: number): void
  addValueClicked(digit: number): void
  deleteClicked(): void
  allInClick(): void
  otherClicked(): void
  cancelClicked(): void
  confirmClicked(): void
}

/**
 * The name is both the caption of a chip and the end of its frame name, so a new entry also needs
 * a picture with that name.
 */
const chips = [
  ['1K', 1000],
  ['10K', 10_000],
  ['50K', 50_000],
  ['100K', 100_000],
  ['500K', 500_000],
  ['1M', 1_000_000],
  ['5M', 5_000_000],
  ['10M', 10_000_000],
] as const

/**
 * 50_000 gives `taixiu-chip-50K`. The value must be one of `chips`; with another one the lookup
 * finds nothing and this throws.
 */
export const trayChipFrame = (value: number) =>
  `taixiu-chip-${chips.find(([, worth]) => worth === value)![0]}` as FrameName

/** How the chip stands that was pressed last, and how the others stand. */
const looks = { raised: { scale: 1.18, y: 8 }, resting: { scale: 1, y: 0 } }

const digits = [1, 2, 3, 4, 5, 6, 7, 8, 9, 0]

/**
 * Wide enough for either row: eight chips take 8 × 84 + 7 × 14 = 770, eleven keys take 11 × 64 +
 * 10 × 7 = 774.
 */
const inner = { width: 776, height: 90 }
const closedOpacity = 140

/** The tray below the table, with chips or number keys and the buttons that send or cancel the bet. */
export function betTray(on: TrayHandlers) {
  const chipButtons: IconButton[] = chips.map(([name, value]) => {
    const chip = iconButton({ icon: trayChipFrame(value), width: 84, iconSize: 84, caption: name })
    chip.sound = 'chip'
    chip.onPress = () => on.betValueClicked(value)
    return chip
  })
  // The caption equals the text unless the text is a mere sign, as on the delete key.
  const key = (text: string, press: () => void, caption = text) =>
    button({ kind: 'night', height: 72, width: 64, text, textSize: 32, caption, press })
  const nodeInputValue = row({ ...inner, justify: 'center', gap: 14 }, chipButtons)
  const digitButtons = [
    ...digits.map(digit => key(String(digit), () => on.addValueClicked(digit))),
    key('‹', on.deleteClicked, 'Xoá số'),
  ]
  const keys = row({ ...inner, justify: 'center', gap: 7, active: false }, digitButtons)
  const other = button({ kind: 'azure', height: 72, width: 116, text: 'Số khác', textSize: 24, press: on.otherClicked })
  const allIn = button({ kind: 'azure', height: 72, width: 116, text: 'Tất tay', textSize: 24, press: on.allInClick })
  const confirm = button({ kind: 'gold', height: 72, width: 136, text: 'ĐẶT', textSize: 34, press: on.confirmClicked })
  const node: Node = stack({ ...at(699, 685), width: 1322, height: 114, active: false }, [
    picture('panel', { pin: everywhere }),
    row({ gap: 12 }, [
      stack(inner, [nodeInputValue, keys]),
      other,
      allIn,
      button({ kind: 'red', height: 72, width: 92, text: 'Hủy', textSize: 26, press: on.cancelClicked }),
      confirm,
    ]),
  ])
  /** Raises the chip with this value and lowers the others. Returns its node. */
  const raise = (value: number | null) => {
    // For null or an amount without a chip, `findIndex` gives -1 and `raised` is undefined. All
    // chips then go down and the caller gets undefined.
    const raised = chipButtons[chips.findIndex(([, worth]) => worth === value)]?.node
    for (const chip of chipButtons) {
      // Ends a movement still running from the last press, so two tweens do not pull at the same
      // chip.
      stopTweens(chip.node)
      tween(chip.node).to(chip.node === raised ? looks.raised : looks.resting, 0.15, backOut)
    }
    return raised
  }
  /** While the table takes no bets, only the button that closes the tray can be pressed. */
  const setOpen = (isOpen: boolean) => {
    for (const control of [...chipButtons, ...digitButtons, other, allIn, confirm]) control.interactable = isOpen
    for (const { node } of [...chipButtons, ...digitButtons]) node.opacity = isOpen ? 255 : closedOpacity
  }
  return { node, nodeInputValue, keys, other, raise, setOpen }
}
