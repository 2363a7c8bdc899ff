/*
 * Sandbox scenes that each open one popup of one table on an otherwise empty screen. They share a
 * helper that returns an async function, so nothing is requested until a scene is started. It logs
 * the demo player in, fills the controller's session history, connects the popup makers to a new
 * screen and finally shows the popup by its name.
 */
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'
import { LoginCommand } from '#core/session/LoginCommand'
import type { GamePopup } from '#core/windows/PopupHost'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { commandsOf } from './history/commands'
import { popupMakers } from './popups'
import { type DiceController, type DicePopup, TaiXiuController, TaiXiuMd5Controller } from './TaiXiuController'

/** One popup of a table, with the data of a sandbox player. */
const popup = (controller: DiceController, name: GamePopup | DicePopup) => async () => {
  const login = await LoginCommand.execute('demo01', 'demo123456')
  if (login.ok) {
    ServerConnector.setToken(login.data.Token ?? null)
    LoginController.setLoginState(true)
  }
  // This comes after the login, so that the token is already set when the request goes out.
  const results = await commandsOf(controller.table).TXGetSoiCauCommand.execute()
  const CreatedDate = '2026-12-23T10:25:14.253'
  // All sessions get the same fixed date. If the request fails, the history stays as it was.
  if (results.ok) controller.updateSessionHistory(results.data.map(result => ({ ...result, CreatedDate })))
  const screen = stack({ pin: everywhere }, [])
  // The controller needs its screen and makers before show can create a popup by name.
  controller.popups.setPopupView(screen, popupMakers(controller))
  controller.popups.show(name)
  return screen
}

export const scenes = {
  taixiuHistory: popup(TaiXiuController, 'history'),
  taixiuTop: popup(TaiXiuController, 'top'),
  taixiuDetail: popup(TaiXiuController, 'sessionDetail'),
  taixiuMd5Detail: popup(TaiXiuMd5Controller, 'sessionDetail'),
  taixiuGraph: popup(TaiXiuController, 'graph'),
  taixiuMd5Graph: popup(TaiXiuMd5Controller, 'graph'),
  taixiuX250: popup(TaiXiuController, 'x250'),
  taixiuX250Detail: popup(TaiXiuController, 'x250Detail'),
  taixiuMd5Jackpots: popup(TaiXiuMd5Controller, 'jackpotHistory'),
  taixiuHelp: popup(TaiXiuController, 'help'),
  taixiuMd5Help: popup(TaiXiuMd5Controller, 'help'),
  taixiuMd5Rule: popup(TaiXiuMd5Controller, 'rule'),
}
