/*
 * Builds the settings window from two switches and a grid of link buttons. The links bring their
 * own `press`, while the switches come back without a state or handler, which the caller must set.
 */
import type { FrameName } from '#engine/frames'
import { column, row, space } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { toggle } from '#engine/widgets/toggle'
import { popupWindow } from '../PopupWindow'

/** A button that opens a list or the rules of the game. */
export interface SettingLink {
  text: string
  icon: FrameName
  press(): void
}

const width = 440
const gap = 14
const height = 72
/** Buttons for lists and rules in a row. */
const inRow = 2

const line = (name: string, control: Child) => row({ width, height }, [text(name, 'strong'), space(), control])

export function settingLayout(links: readonly SettingLink[]) {
  const sound = toggle({ caption: 'Âm thanh' })
  const music = toggle({ caption: 'Nhạc nền' })
  const rows = Array.from({ length: Math.ceil(links.length / inRow) }, (_, at) => {
    const some = links.slice(at * inRow, (at + 1) * inRow)
    // The buttons of a row share its full width. Three links give a row of two, each (440 - 14) /
    // 2 = 213 wide, and a last one of 440.
    const linkWidth = (width - gap * (some.length - 1)) / some.length
    return row(
      { gap },
      some.map(link => button({ kind: 'night', height, width: linkWidth, textSize: 26, ...link })),
    )
  })
  // The window grows by 72 + 14 = 86 for each row of links, so three links make it 314 + 172 = 486
  // high.
  const window = popupWindow({
    title: 'CÀI ĐẶT',
    size: [560, 314 + (height + gap) * rows.length],
    content: column({ gap: 10, y: -18 }, [
      line('Âm thanh', sound),
      line('Nhạc nền', music),
      column({ gap, padding: [8, 0, 0, 0] }, rows),
    ]),
  })
  return { window, sound, music }
}
