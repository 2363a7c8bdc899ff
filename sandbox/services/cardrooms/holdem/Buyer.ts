import { GameId } from '#core/config/games'
import type { Account } from '../../../accounts'
import type { Ledger } from '../../../ledger'
import { refuse } from '../../../refusal'
import { refusals } from '../refusals'
import { person, type Sitter } from '../Sitter'

/** How much a player can buy at once, in stakes. */
const [least, most] = [20, 500]

/** A player with chips that he has bought from his balance. When he leaves, he gets the value of the rest back. */
export class Buyer implements Sitter {
  readonly id: number
  readonly name: string
  readonly avatar: number
  readonly isBot = false
  isLeaving = false
  isConnected = true
  chips = 0
  private ordered = 0
  /** How much he buys automatically when he has lost everything. It is 0 when he does not want that. */
  private again = 0

  constructor(
    private readonly account: Account,
    private readonly ledger: Ledger,
    readonly tell: (text: string) => void,
  ) {
    const { avatar, id, name } = person(account, ledger, GameId.POKER_TEXAS)
    this.id = id
    this.name = name
    this.avatar = avatar
  }

  pay(change: number) {
    this.chips += change
  }

  order(amount: number, stake: number, isRepeated: boolean) {
    if (amount < stake * least || amount > stake * most) refuse(refusals.chips)
    if (this.account.info.Balance < amount) refuse(refusals.money)
    this.ordered = amount
    this.again = isRepeated ? amount : 0
  }

  /** Orders new chips if he has lost everything. Returns true when he can pay the chips that he has ordered. */
  refill(stake: number) {
    const { Balance } = this.account.info
    if (this.chips < stake && this.ordered === 0 && this.again <= Balance) this.ordered = this.again
    return this.ordered > 0 && this.ordered <= Balance
  }

  /** Returns the new balance. */
  deliver(): number {
    this.ledger.bet(this.account, this.ordered, GameId.POKER_TEXAS, '(mua chip)')
    this.chips += this.ordered
    this.ordered = 0
    return this.account.info.Balance
  }

  cashOut() {
    this.ledger.win(this.account, this.chips, GameId.POKER_TEXAS, '(trả chip)')
    this.chips = 0
  }
}
