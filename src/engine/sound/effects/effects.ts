import type { Effect } from './effect'
import { reels } from './reels'
import { signals } from './signals'
import { table } from './table'
import { wins } from './wins'

const all = { ...signals, ...table, ...reels, ...wins }

export type EffectName = keyof typeof all

/** The sounds are calculated in this order, so the most frequent ones come first. */
export const effects: Record<EffectName, Effect> = all
