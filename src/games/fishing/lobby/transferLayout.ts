/*
 * Builds the transfer popup: tabs and balance on top, then the amount with its submit button, then
 * the quick amounts. It only arranges the widgets and returns them; the popup class gives them
 * their behaviour.
 */
import { moneyBox } from '#core/kit/moneyBox'
import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { column, grid, row, space } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { iconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { tabs } from '#engine/widgets/tabs'

const width = 900
/**
 * Nine values fill three rows of the grid with its three columns.
 */
const values = [50_000, 100_000, 200_000, 500_000, 1_000_000, 2_000_000, 5_000_000, 10_000_000, 20_000_000]

export function transferLayout() {
  // These ids are used as keys of `ways` in the popup class, so they must change together. `as
  // const` keeps them as literal types for that lookup.
  const ways = tabs({
    items: [
      { id: 'cashIn', text: 'NẠP VÀO BẮN CÁ' },
      { id: 'cashOut', text: 'RÚT VỀ ZOL' },
    ] as const,
  })
  const lblFrom = label({ style: 'caption' })
  const lblBalance = numberLabel({ size: 34 })
  const clear = iconButton({ icon: 'sign-cross', iconSize: 26, width: 60, caption: 'Xoá số tiền', pin: { right: 6 } })
  // The box of 620, the gap of 20 and the submit button of 260 add up to the content width of 900.
  const edbCoin = moneyBox({ placeholder: 'Nhập số tiền', icon: 'coin', width: 620, tail: clear.node })
  const submit = button({ text: 'CHUYỂN', width: 260 })
  // The 28 in the button width is two grid gaps of 14, so three buttons and their gaps fill a row
  // exactly.
  const quickButtons = values.map(value => ({
    value,
    button: button({
      kind: 'night',
      height: 72,
      width: (width - 28) / 3,
      text: Tool.formatNumber(value),
      textSize: 26,
    }),
  }))
  const window = popupWindow({
    title: 'CHUYỂN TIỀN',
    size: 'fit',
    content: column({ width, gap: 24 }, [
      row({ width }, [
        ways,
        space(),
        lblFrom,
        space({ width: 12 }),
        picture('coin', { width: 36, height: 36 }),
        space({ width: 8 }),
        lblBalance,
      ]),
      row({ width, gap: 20 }, [edbCoin, submit]),
      grid(
        { columns: 3, gap: 14 },
        quickButtons.map(quick => quick.button),
      ),
    ]),
  })
  return { window, tabs: ways, lblFrom, lblBalance, clear, edbCoin, submit, quickButtons }
}
