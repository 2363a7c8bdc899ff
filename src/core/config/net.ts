import { settings } from './settings'

export const NetConfig = {
  get HOST() {
    return settings().host
  },
  /** Seconds between the pings of a hub. */
  PING_TIME: 5,
  /** Seconds that lie at least between two attempts to reconnect. */
  RECONNECT_TIME: 5,
  /** A build for the app store never updates itself. */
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
