/*
 * Describes money events as objects and hands them to `record`. Each exported function picks the
 * transaction's name and wraps its amounts, then goes through `transaction`, which adds platform
 * and player. The card bonus calls `record` itself because it passes a third function for the
 * time. Nothing here changes the balance.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { Tool } from '#core/tool'
import { cash, getPlatform, money, player, record, things } from './event'
import { DDNARewardType, DDNATransactionName } from './names'

interface Transaction {
  type?: 'PURCHASE' | 'SALE' | 'TRADE'
  name: DDNATransactionName
  partner?: object
  more?: object
  spent?: object
  received?: object
}

/**
 * Spreading a missing `partner` or `more` adds no keys, but a missing `spent` or `received` leaves
 * its key with the value undefined. `more` comes after `displayName`, so an equal key in it would
 * win.
 */
function transaction({ type = 'PURCHASE', name, partner, more, spent, received }: Transaction) {
  record('transaction', () => ({
    transactionType: type,
    transactionName: name,
    ...partner,
    platform: getPlatform(),
    displayName: player().displayName,
    ...more,
    productsSpent: spent,
    productsReceived: received,
  }))
}

/** The share of a cash-out that the player receives. */
const paidOut = 0.8

/**
 * An amount of 100,000 reports 100,000 spent and 80,000 received. The product is not rounded.
 */
export const cashout = (amount: number) =>
  transaction({
    type: 'SALE',
    name: DDNATransactionName.AGENCY,
    spent: money(amount),
    received: cash(paidOut * amount),
  })

/** This event has the time where others have the session. */
export const receiveCardBonus = (name: DDNATransactionName, amount: number) =>
  record(
    'transaction',
    () => ({
      transactionType: 'PURCHASE',
      transactionName: name,
      displayName: player().displayName,
      productsReceived: money(amount),
    }),
    () => ({ eventTimestamp: Tool.getTimestamp() }),
  )

export const trade = (receiver: string, isAgency: boolean, description: string, amount: number) =>
  transaction({
    type: 'TRADE',
    name: DDNATransactionName.TRADE,
    partner: { receiver, isAgency, description },
    spent: money(amount),
  })

export const applyGiftcode = (amount: number, giftcode: string) =>
  transaction({
    name: DDNATransactionName.GIFTCODE,
    more: { giftcode },
    spent: things('GIFTCODE', amount),
    received: money(amount),
  })

export const vipSummary = (name: DDNATransactionName, amount: number) => transaction({ name, received: money(amount) })
export const claimVIP = (amount: number) => vipSummary(DDNATransactionName.VIP, amount)
export const spinVQMM = (amount: number) => vipSummary(DDNATransactionName.VQMM, amount)

/**
 * `userScore` is the stored balance at the moment of this call, not when `record` runs its
 * function. Labels may still show an older number.
 */
export const buyCarrot = (price: number, count: number) =>
  transaction({
    name: DDNATransactionName.BUY_CARROT,
    more: { userScore: BalanceController.getBalance() },
    spent: money(price),
    received: things(DDNARewardType.CARROT, count),
  })
