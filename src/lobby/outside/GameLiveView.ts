/*
 * Shows a web page over the whole window, below a bar with a close button. showPopupGameLive
 * stores the address in page and opens the window by its name; the view then reads page in onLoad.
 * The address must therefore be set before Windows.show.
 */
import { NoteDepth } from '#core/config/layers'
import { WebView } from '#core/kit/WebView'
import { PopupController } from '#core/popups/PopupController'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { closeButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { PTShareUIRotate } from './PTShareUIRotate'

const bar = 84

let page = ''

/** Opens the web page of another maker's game inside the client. */
export function showPopupGameLive(address: string) {
  // The view reads page only in onLoad, so an open one is closed first and the next one loads the
  // new address.
  hidePopupGameLive()
  page = address
  Windows.show('outside-page')
}

export const hidePopupGameLive = () => Windows.close('outside-page')

/** A web page that fills the window. A bar at the top closes it. */
export class GameLiveView extends Component {
  private readonly webView = new WebView()

  constructor() {
    super()
    const sign = picture('busy-ring', { width: 96, height: 96 })
    sign.node.attach(new PTShareUIRotate())
    // The page's area starts 84 below the top, so the bar and its close button stay uncovered.
    const room = stack({ pin: { ...everywhere, top: bar } }, [shade({ opacity: 255 }), sign])
    room.attach(this.webView)
    const close = closeButton({ pin: { right: 14, top: 6 }, press: hidePopupGameLive })
    stack({ pin: everywhere, z: NoteDepth.POPUP_PORTAL }, [
      shade({ opacity: 255, colour: colour.indigo800 }),
      text('GAME ĐỐI TÁC', 'heading', { pin: { left: 24, top: 18 } }),
      room,
      close,
    ]).attach(this)
  }

  protected override onLoad() {
    if (this.webView.load(page)) return
    PopupController.showMessageError('Không mở được trò chơi. Vui lòng thử lại!')
    // The timer lets onLoad return before the window is closed.
    this.after(0, hidePopupGameLive)
  }
}
