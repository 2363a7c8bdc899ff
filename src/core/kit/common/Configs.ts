import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'
import { Broadcast, BroadcastReceiver } from './BroadcastReceiver'

/** The player, as the portal and the fishing game share him. Held in memory only. */
const Login = {
  /** What he has on the fishing server, which gives the fields named after it at its own sign-in. */
  CoinFish: 0,
  UsernameFish: '',
  PasswordFish: '',
  FishConfigs: null as unknown,

  /** What he has in the portal. */
  get Coin() {
    return BalanceController.getBalance()
  },
  get Username() {
    return LoginController.getUsername() ?? ''
  },
  get Password() {
    return LoginController.getPassword() ?? ''
  },
  get Token() {
    return ServerConnector.getToken() ?? ''
  },
}

/** The fishing game's own switches, apart from the portal's. */
const App = { IsSound: true, IsMusic: true, Debug: false }

export const Configs = { Login, App }

BalanceController.onStore.add(() => BroadcastReceiver.send(Broadcast.USER_UPDATE_COIN))
