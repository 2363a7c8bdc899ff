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

const line = (name: string, control: Child) => row({ width, height: 72 }, [text(name, 'strong'), space(), control])

export function settingLayout(links: readonly SettingLink[]) {
  const sound = toggle({ caption: 'Âm thanh' })
  const music = toggle({ caption: 'Nhạc nền' })
  const linkWidth = (width - gap * (links.length - 1)) / links.length
  const buttons = links.map(link => button({ kind: 'night', height: 72, width: linkWidth, textSize: 26, ...link }))
  const window = popupWindow({
    title: 'CÀI ĐẶT',
    size: [560, 400],
    content: column({ gap: 10, y: -18 }, [
      line('Âm thanh', sound),
      line('Nhạc nền', music),
      row({ gap, padding: [8, 0, 0, 0] }, buttons),
    ]),
  })
  return { window, sound, music }
}
