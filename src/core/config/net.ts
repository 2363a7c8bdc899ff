import { settings } from './settings'

export const NetConfig = {
  /** Seconds between two pings. */
  PING_TIME: 5,
  /** Fewest seconds between two attempts to reconnect. */
  RECONNECT_TIME: 5,
  get FB_LOGIN_URL() {
    return settings().FB_LOGIN_URL
  },
  TAIWAN: 'tw',
  JAPAN: 'jp',
  KOREA: 'kr',
}
