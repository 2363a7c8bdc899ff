import type { SignIn } from '#core/account'
import type { ConfigServer } from '#core/controllers/LobbyController'
import type { LoginType } from '#core/controllers/LoginController'
import { portalPost, restGet } from '#core/net/command'

/** What the portal tells about itself: banners and links. */
export const GetConfigCommand = restGet<ConfigServer, { service_id: number }>('/api/v1/games/config')

/** Sign-in with a one-time token that another page handed over in the address. */
export const NewLoginCommand = portalPost<
  { TK: string; LoginType: LoginType; DeviceId: string; DeviceType: number },
  SignIn
>('api/Account/NewLogin')
