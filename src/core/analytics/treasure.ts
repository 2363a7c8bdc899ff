/*
 * Reports the steps of the treasure hunt. Each exported function chooses an action and builds its
 * details, and `logEvent` merges these with platform and player inside the function given to
 * `record`.
 */
import { getPlatform, player, record } from './event'
import { DDNAEventLogType, type DDNARewardType } from './names'

const { TREASURE_GET_CARROT_BUY, TREASURE_GET_CARROT_CHEST, TREASURE_GET_CARROT_JUMP, TREASURE_GET_CARROT_LOGIN } =
  DDNAEventLogType

/** Sends one step of the treasure hunt. */
function logEvent(action: DDNAEventLogType, details: object) {
  // `details` is spread last, so its keys win over equal ones from `player()`.
  record('logEvent', () => ({ platform: getPlatform(), ...player(), action, ...details }))
}

/** Without a prize, both fields are missing. */
const reward = (rewardAmount?: number, rewardType?: DDNARewardType) =>
  rewardAmount ? { rewardAmount, rewardType } : {}

export const logEventTreasureBuy = (spent: number, quantity: number, rewardType: DDNARewardType) =>
  logEvent(TREASURE_GET_CARROT_BUY, { spent, ...reward(quantity, rewardType) })

/**
 * The multiplier is sent as `spent`. An amount of 0 counts as no prize, even when a type is given.
 */
export const logEventTreasureSpin = (multiplier: number, amount?: number, rewardType?: DDNARewardType) =>
  logEvent(TREASURE_GET_CARROT_JUMP, { spent: multiplier, ...reward(amount, rewardType) })

export const logEventTreasureDailyBonus = (rewardAmount: number, rewardType: DDNARewardType) =>
  logEvent(TREASURE_GET_CARROT_LOGIN, { rewardAmount, rewardType })

export const logEventTreasureOpenChest = (rewardAmount: number, rewardType: DDNARewardType, chestID: number) =>
  logEvent(TREASURE_GET_CARROT_CHEST, { chestID, rewardAmount, rewardType })
