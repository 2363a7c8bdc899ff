import type { DulmOffCheckData } from '#core/controllers/LobbyController'
import { portalGet, portalPost } from '#core/net/command'

export const DulmOffCheckCommand = portalGet<DulmOffCheckData>('api/ServiceOff/DulmOffCheck')

export interface NewAccount {
  UserName: string
  NickName: string
  Otp: string
  Password: string
}

export const UpdateAccountCommand = portalPost<NewAccount>('api/ServiceOff/DulmOffUpdate')
