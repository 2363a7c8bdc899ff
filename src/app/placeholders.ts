import { Config } from '#core/config'
import { LobbyController } from '#core/controllers/LobbyController'
import { popupWindow } from '#core/kit/PopupWindow'
import type { GameModule } from '#core/windows/GameModules'
import { stack } from '#engine/layout'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

/**
 * Windows and games that are not built yet open as an empty window with their name, so that every button of the lobby
 * can be tried.
 */

const notice = 'Sắp ra mắt, bạn quay lại sau nhé!'

export const placeholderWindow = () => popupWindow({ title: 'THÔNG BÁO', size: 'question', content: text(notice) }).node

export const placeholderGame: GameModule = {
  create(gameId) {
    const leave = () => LobbyController.destroyDynamicView(gameId)
    const pin = { left: 0, right: 0, top: 0, bottom: 0 }
    return stack({ pin }, [
      shade({ colour: '#0b0e30', opacity: 255 }),
      picture('rays', { width: 900, height: 900, tint: '#7a5cff', opacity: 60 }),
      text(Config.getGameName(gameId) || 'Trò chơi', 'display', { y: 40 }),
      text(notice, 'body', { y: -60 }),
      iconButton({
        face: 'icon-button',
        icon: 'sign-left',
        caption: 'Quay lại',
        pin: { left: 22, top: 16 },
        press: leave,
      }),
    ])
  },
}
