/*
 * Shows the partner games as a grid of picture buttons in a popup. The entries come from
 * `outsideGames`, and each one brings its own `open` function, so this window needs to know
 * nothing about how a game starts.
 */
import { loadSheet } from '#assets/sheets'
import { popupWindow } from '#core/kit/PopupWindow'
import { Windows } from '#core/windows/Windows'
import { grid } from '#engine/layout'
import { iconButton } from '#engine/widgets/iconButton'
import { scrollView } from '#engine/widgets/scrollView'
import { outsideGames } from './catalogue'

const tileSize = { width: 178, height: 231 }

export const load = () => loadSheet('outside')

export function create() {
  const tiles = outsideGames.map(({ name, tile, open }) => {
    const press = () => {
      // The list closes before `open` runs, so that a window opened by the game does not meet the
      // list still on the screen.
      Windows.close('outside-games')
      open()
    }
    return iconButton({ ...tileSize, face: tile, caption: name, press })
  })
  return popupWindow({
    title: 'GAME ĐỐI TÁC',
    size: 'list',
    content: scrollView({
      content: grid({ columns: 6, gap: 14, padding: [20, 21], anchor: [0.5, 1] }, tiles),
      bar: true,
      width: 1180,
      height: 570,
      y: -16,
    }),
  })
}
