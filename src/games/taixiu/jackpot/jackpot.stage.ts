/*
 * Two sandbox scenes show the jackpot display inside the table window. The first logs a demo
 * player in, takes the first entry of the jackpot list and hands it to the controller as a session
 * in its result phase, then asks for the display half a second later. The second needs no login
 * and shows a fixed reward in a view that it adds itself.
 */
import { TaiXiuState } from '#core/config/taixiu'
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'
import { LoginCommand } from '#core/session/LoginCommand'
import { TaiXiuController } from '../TaiXiuController'
import { scenes as windows } from '../window/taixiu.stage'
import { GetTopJackpotCommand } from './commands'
import { TaiXiuJackpotView } from './TaiXiuJackpotView'

export const scenes = {
  /** The last jackpot of this sandbox. A winner gets the reward only once. */
  async taixiuJackpot() {
    const login = await LoginCommand.execute('demo01', 'demo123456')
    if (login.ok) {
      ServerConnector.setToken(login.data.Token ?? null)
      LoginController.setLoginState(true)
    }
    const window = windows.taixiu()
    const jackpots = await GetTopJackpotCommand.execute()
    const last = jackpots.ok ? jackpots.data[0] : undefined
    // An empty list or a failed request leaves the controller's session untouched, yet showJackpot
    // still runs.
    if (last)
      TaiXiuController.updateInfo({
        SessionID: last.SessionId,
        CurrentState: TaiXiuState.RESULT,
        Ellapsed: 9,
        TotalBetTai: 0,
        TotalBetXiu: 0,
        AmountHuTaiXiu: last.Reward,
      })
    window.after(0.5, () => TaiXiuController.showJackpot())
    return window
  },
  taixiuJackpotReward() {
    const window = windows.taixiu()
    const view = new TaiXiuJackpotView(TaiXiuController)
    window.node.add(view)
    view.after(0.5, () => view.showReward(86_425_000))
    return window
  },
}
