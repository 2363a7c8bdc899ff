/*
 * Loads the sheet `vip` and creates the window of deposit rewards.
 */
import { loadSheet } from '#assets/sheets'
import { X2RewardView } from './X2RewardView'

export const load = () => loadSheet('vip')
export const create = () => new X2RewardView()
