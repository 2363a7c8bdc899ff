/** How large a win is. */
export const EffectType = {
  JACKPOT: 'JACKPOT',
  SUPER_WIN: 'SUPER_WIN',
  BIG_WIN: 'BIG_WIN',
  NORMAL_WIN: 'NORMAL_WIN',
} as const
export type EffectType = (typeof EffectType)[keyof typeof EffectType]
