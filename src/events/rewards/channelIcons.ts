import type { LargeIconName } from '#core/kit/largeIcon'

/** The ways to pay in. */
export const channelIcons = {
  bank: 'icon-bank',
  wallet: 'icon-wallet',
  card: 'icon-credit-card',
  agency: 'icon-handshake',
} as const satisfies Record<string, LargeIconName>
