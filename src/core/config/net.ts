import { settings } from './settings'

export const NetConfig = {
  get HOST() {
    return settings().host
  },
  /** Seconds between two pings. */
  PING_TIME: 5,
  /** Fewest seconds between two attempts to reconnect. */
  RECONNECT_TIME: 5,
  /** An app from the app store must not update itself. */
  IS_APPSTORE: false,
  get PORTAL() {
    return settings().PORTAL
  },
  get FB_LOGIN_URL() {
    return settings().FB_LOGIN_URL
  },
  TAIWAN: 'tw',
  JAPAN: 'jp',
  KOREA: 'kr',
}
