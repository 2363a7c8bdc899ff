/*
 * Declares the GET request that fetches the ticker's notices.
 */
import type { Notices } from '#core/controllers/NotifyController'
import { portalGet } from '#core/net/command'

export const GetNotifyCommand = portalGet<Notices>('api/System/GetNotify')
