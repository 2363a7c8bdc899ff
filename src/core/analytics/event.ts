/*
 * Turns an event name and a function for its parameters into a complete event and hands it to
 * `rec`. `record` is the common way out for the events, and the small builders here give amounts,
 * items and cash the same shape in all of them.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { Config } from '#core/config'
import { Platform } from '#core/config/client'
import { LoginController } from '#core/controllers/LoginController'
import { Tool } from '#core/tool'
import { device } from '#engine/device'
import { isolate } from '#engine/isolate'
import { type AnalyticsEvent, rec } from './rec'
import { getSessionId } from './session'

/**
 * Every native system other than Android counts as iOS.
 */
export function getPlatform(): Platform {
  if (!device.isNative) return Platform.WEB
  return device.system === 'Android' ? Platform.ANDROID : Platform.IOS
}

/** Data about the player that most events contain. */
export const player = () => ({
  displayName: LoginController.getNickname(),
  userScore: BalanceController.getBalance(),
})

/**
 * An event carries a session or a time. Callers of `record` can replace the default `inSession` to
 * choose the other.
 */
type Mark = Pick<AnalyticsEvent, 'sessionID' | 'eventTimestamp'>

const inSession = (): Mark => ({ sessionID: getSessionId() })

/** Sends an event of the signed-in player. If it throws an error, the caller does not notice. */
export function record(eventName: string, params: () => object, mark = inSession) {
  // Only null means signed out, so a user id of 0 would still be recorded.
  const userId = LoginController.getUserId()
  if (userId === null) return
  // `params` and `mark` are called inside `isolate`, so an error while the event is built is
  // caught as well.
  isolate(() =>
    rec({
      eventName,
      userID: String(userId),
      eventUUID: Tool.generateUUID(),
      ...mark(),
      eventParams: params(),
    }),
  )
}

/** Money that a player has paid or received. */
export const money = (amount: number | undefined) => ({
  virtualCurrencies: [
    {
      virtualCurrency: {
        virtualCurrencyName: Config.currency(),
        virtualCurrencyType: 'PREMIUM',
        virtualCurrencyAmount: amount,
      },
    },
  ],
})
/**
 * The name also serves as the item type.
 */
export const things = (name: string, amount: number) => ({
  items: [{ item: { itemName: name, itemType: name, itemAmount: amount } }],
})
export const cash = (amount: number) => ({
  realCurrency: { realCurrencyType: 'VND', realCurrencyAmount: amount },
})
