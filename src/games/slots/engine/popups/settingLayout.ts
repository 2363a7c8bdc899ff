/*
 * Lays out a settings window with two switches above two buttons. The window is returned together
 * with its controls, because nothing is connected here: the caller has to give them their state
 * and their actions.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import type { FrameName } from '#engine/frames'
import { column, row, space } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { toggle } from '#engine/widgets/toggle'

const width = 440

const line = (name: string, control: Child) => row({ width, height: 72 }, [text(name, 'strong'), space(), control])

export function settingLayout() {
  const sound = toggle({ caption: 'Âm thanh' })
  const music = toggle({ caption: 'Nhạc nền' })
  // Two buttons and the gap of 14 fill the row exactly: (440 - 14) / 2 = 213 for each. Change the
  // gap in both places.
  const list = (name: string, icon: FrameName) =>
    button({ kind: 'night', height: 72, width: (width - 14) / 2, textSize: 26, text: name, icon })
  const history = list('Lịch sử', 'icon-scroll')
  const leaderBoard = list('Vinh danh', 'icon-trophy')
  const window = popupWindow({
    title: 'CÀI ĐẶT',
    size: [560, 400],
    content: column({ gap: 10, y: -18 }, [
      line('Âm thanh', sound),
      line('Nhạc nền', music),
      row({ gap: 14, padding: [8, 0, 0, 0] }, [history, leaderBoard]),
    ]),
  })
  return { window, sound, music, history, leaderBoard }
}
