import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'
import { Broadcast, BroadcastReceiver } from './BroadcastReceiver'

/** The player's data that the portal and the fishing game share. They are kept in memory only. */
const Login = {
  /** The coins on the fishing server, which sends the fields below at its own sign-in. */
  CoinFish: 0,
  UsernameFish: '',
  PasswordFish: '',
  FishConfigs: null as unknown,

  /** The balance in the portal. */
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

/** The switches of the fishing game. The portal has its own. */
const App = { IsSound: true, IsMusic: true, Debug: false }

export const Configs = { Login, App }

BalanceController.onStore.add(() => BroadcastReceiver.send(Broadcast.USER_UPDATE_COIN))
