/** Times in the lobby, in seconds. */
export const PortalConfig = {
  TIME_SHOW_EFFECT_JACKPOT: 10,
  TIME_GET_JACKPOT: 5,
  TIME_GET_X_JACKPOT: 30,
  TIME_CHECK_EVENT: 180,
} as const
