/*
 * Builds the events about the device, the player's account, shop visits and request times, and
 * passes them to `record`, which sends nothing without a user id. Parameters go in as functions,
 * so they are built only for a signed-in player.
 */
import { LoginController } from '#core/controllers/LoginController'
import { device } from '#engine/device'
import { getPlatform, player, record } from './event'
import type { DDNAShopName } from './names'

export function clientDevice() {
  record('clientDevice', () => ({
    platform: getPlatform(),
    operatingSystem: device.system.toUpperCase(),
    operatingSystemVersion: device.systemVersion,
    userLanguage: device.language,
    browserName: device.browser?.name,
    browserVersion: device.browser?.version,
  }))
}

/**
 * `more` is spread last, so a key in it replaces a common one of the same name.
 */
function ofPlayer(eventName: string, more: object = {}) {
  record(eventName, () => ({ platform: getPlatform(), ...player(), ...more }))
}

/**
 * Without a login response, `rank` and `vp` are undefined, but the event is still sent.
 */
function visit(eventName: string) {
  const account = LoginController.getLoginResponse()
  ofPlayer(eventName, { rank: account?.RankName, vp: account?.VP })
}

export const gameStarted = () => visit('gameStarted')
export const gameEnded = () => visit('gameEnded')

export const shopEntered = (shop: DDNAShopName) =>
  ofPlayer('shopEntered', { shopID: shop, shopName: shop, shopType: shop })

export const updateAccountName = () => ofPlayer('updateAccountName')
/** Pass "null" when the number was removed. */
export const updatePhoneNumber = (phoneNumber: string) => ofPlayer('updatePhoneNumber', { phoneNumber })
export const updatePhoneSafeNo = (phoneSafeNo: string) => ofPlayer('updatePhoneSafeNo', { phoneSafeNo })
export const updateAuthenType = (authenType: number) => ofPlayer('updateAuthenType', { authenType })

/** Records how long a request took. */
export function logAPI(subdomain: string, api: string, ping: number) {
  // Requests made before the login and those for jackpot amounts are not recorded.
  if (!LoginController.getLoginState() || api.includes('api/Jackpot/GetJackpotInfo')) return
  const { displayName } = player()
  record('logAPI', () => ({ platform: getPlatform(), displayName, subdomain, api, ping }))
}
