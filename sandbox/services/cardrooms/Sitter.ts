import { avatarFaces } from '#core/config/avatars'
import type { GameId } from '#core/config/games'
import type { Account } from '../../accounts'
import type { Ledger } from '../../ledger'
import { anyName } from '../../names'

/** Somebody at a card table: a real player or a bot. */
export interface Sitter {
  readonly id: number
  readonly name: string
  readonly avatar: number
  readonly isBot: boolean
  /** How much he can win or lose here. */
  readonly chips: number
  /** True when he leaves after the game. */
  isLeaving: boolean
  isConnected: boolean
  /** Adds to his money. Below 0 it takes money away. The detail is for the history. */
  pay(change: number, detail: string): void
}

/** A real player. He plays with his balance. */
export const person = (account: Account, ledger: Ledger, game: GameId): Sitter => ({
  id: account.info.AccountID,
  name: account.info.AccountName ?? account.userName,
  avatar: account.info.AvatarID,
  isBot: false,
  get chips() {
    return account.info.Balance
  },
  isLeaving: false,
  isConnected: true,
  pay(change, detail) {
    if (change < 0) ledger.bet(account, -change, game, detail)
    else ledger.win(account, change, game, detail)
  },
})

const firstBot = 900_001

/**
 * A bot. `count` gives each bot its own id, which is higher than those of all accounts. `taken` are names that it must
 * not use.
 */
export function bot(count: number, stake: number, taken: readonly string[] = []): Sitter {
  // Always enough for a hold'em table.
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
