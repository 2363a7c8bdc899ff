import type { ConfigServer } from '#core/controllers/LobbyController'
import type { LoginType } from '#core/controllers/LoginController'
import { restGet } from '#core/net/command'
import { signInPost } from '#core/session/signIn'

/** Reads the portal's banners and links. */
export const GetConfigCommand = restGet<ConfigServer, { service_id: number }>('/api/v1/games/config')

/** Signs in with a token that another page has put into the address. It can be used once. */
export const NewLoginCommand = signInPost<{
  TK: string
  LoginType: LoginType
  DeviceId: string
  DeviceType: number
}>('api/Account/NewLogin')
