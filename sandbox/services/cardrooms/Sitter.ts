import { avatarFaces } from '#core/config/avatars'
import type { Account } from '../../accounts'
import type { Ledger } from '../../ledger'
import { anyName } from '../taixiu/crowd'

/** Somebody at a card table: a player at a window, or a bot. */
export interface Sitter {
  readonly id: number
  readonly name: string
  readonly avatar: number
  readonly isBot: boolean
  /** What the player can win or lose here. */
  readonly chips: number
  /** Goes when the game ends. */
  isLeaving: boolean
  isConnected: boolean
  /** Below 0 takes. */
  pay(change: number, reason: string): void
}

/** Plays with the money of the account. */
export const person = (account: Account, ledger: Ledger): Sitter => ({
  id: account.info.AccountID,
  name: account.info.AccountName ?? account.userName,
  avatar: account.info.AvatarID,
  isBot: false,
  get chips() {
    return account.info.Balance
  },
  isLeaving: false,
  isConnected: true,
  pay(change, reason) {
    if (change < 0) ledger.take(account, -change, reason)
    else ledger.give(account, change, reason)
  },
})

const firstBot = 900_001

/** The number tells bots apart; no account has an id so high. Names are another than those at the table. */
export function bot(count: number, stake: number, taken: readonly string[] = []): Sitter {
  // At least what a person may bring to a hold'em table.
  let chips = stake * (500 + Math.floor(Math.random() * 4000))
  let name = anyName()
  while (taken.includes(name)) name = anyName()
  return {
    id: firstBot + count,
    name,
    avatar: 1 + Math.floor(Math.random() * avatarFaces.length),
    isBot: true,
    get chips() {
      return chips
    },
    isLeaving: false,
    isConnected: true,
    pay: change => {
      chips += change
    },
  }
}
