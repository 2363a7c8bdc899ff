import { PKAction, PKPhrase } from '#games/cardrooms/holdem/codes'
import type { AllowedAction, FinishedAction } from '#games/cardrooms/holdem/records'
import type { Card } from '#games/cardrooms/kit/deck'
import { refuse } from '../../../refusal'
import { refusals } from '../refusals'
import { bestHand, compareHands, type Hand as Five } from './hands'
import { type Staked, winningsOf } from './pots'

const { CHECK, BET, CALL, RAISE, FOLD, ALL_IN } = PKAction
const { PRE_FLOP, FLOP, TURN, RIVER, SHOW_DOWN } = PKPhrase

/** The number of common cards on the table in each phase. */
const opened: Partial<Record<PKPhrase, number>> = { [PRE_FLOP]: 0, [FLOP]: 3, [TURN]: 4, [RIVER]: 5 }

export class Fighter implements Staked {
  inRound = 0
  total = 0
  folded = false
  /** True when he has done something since the last raise. */
  spoke = false
  /** His best five cards. Known at the end of the game. */
  best: Five | null = null
  revenue = 0

  constructor(
    readonly id: number,
    public chips: number,
    readonly cards: readonly Card[],
  ) {}

  get canAct() {
    return !this.folded && this.chips > 0
  }

  pay(amount: number) {
    this.chips -= amount
    this.inRound += amount
    this.total += amount
  }
}

/**
 * One game, from the first bets to the payment. It knows only the rules. The table measures the time and asks for the
 * next step.
 */
export class Hand {
  phase: PKPhrase = PRE_FLOP
  /** Without the bets of the present round. */
  pot = 0
  turn: Fighter | null = null
  private raise: number

  /** The dealer comes first, and then the others in their order. `board` contains the five common cards. */
  constructor(
    readonly fighters: readonly Fighter[],
    private readonly stake: number,
    private readonly board: readonly Card[],
  ) {
    this.raise = stake
    const [dealer, left, next] = fighters as [Fighter, Fighter, Fighter?]
    // With only two players, the dealer pays the small blind and begins.
    const [small, big] = next ? [left, next] : [dealer, left]
    small.pay(Math.min(Math.floor(stake / 2), small.chips))
    big.pay(Math.min(stake, big.chips))
    this.turn = this.nextAfter(big)
  }

  get dealer() {
    return this.fighters[0]!
  }

  get community(): readonly Card[] {
    return this.board.slice(0, this.phase === SHOW_DOWN ? this.shown : opened[this.phase])
  }
  private shown = 0

  /** True when the hands must be compared. If all others have given up, this is not necessary. */
  get isContested() {
    return this.left.length > 1
  }

  get toCall() {
    return this.highest - (this.turn?.inRound ?? 0)
  }

  /** What the player can do now. The amounts are what he would pay. */
  get actions(): AllowedAction[] {
    const { turn, toCall } = this
    if (!turn) return []
    const { chips } = turn
    const free = (Action: PKAction): AllowedAction => ({ Action, Min: 0, Max: 0 })
    const actions: AllowedAction[] = toCall > 0 ? [free(FOLD)] : [free(CHECK)]
    if (toCall > 0 && chips > toCall) actions.push({ Action: CALL, Min: toCall, Max: toCall })
    const least = toCall + this.raise
    const isHeard = this.left.some(other => other !== turn && other.canAct)
    const mayRaise = !turn.spoke && isHeard
    if (mayRaise && chips > least) actions.push({ Action: this.highest > 0 ? RAISE : BET, Min: least, Max: chips })
    if (chips <= toCall || mayRaise) actions.push({ Action: ALL_IN, Min: chips, Max: chips })
    return actions
  }

  act(action: PKAction, amount: number): FinishedAction {
    const { turn } = this
    const allowed = this.actions.find(({ Action }) => Action === action)
    if (!turn || !allowed) refuse(refusals.bet)
    const { Min, Max } = allowed
    const paid = action === BET || action === RAISE ? amount : Min
    if (paid < Min || paid > Max) refuse(refusals.bet)

    const before = this.highest
    turn.pay(paid)
    if (action === FOLD) turn.folded = true
    const raised = turn.inRound - before
    if (raised >= this.raise) {
      this.raise = raised
      for (const other of this.fighters) other.spoke = false
    }
    turn.spoke = true
    this.turn = this.isContested ? this.nextAfter(turn) : null
    return { Action: action, Amount: paid, BetInRound: turn.inRound }
  }

  /** Called when a betting round is over. After the last round the winners are paid. */
  next() {
    for (const fighter of this.fighters) {
      this.pot += fighter.inRound
      fighter.inRound = 0
      fighter.spoke = false
    }
    this.raise = this.stake
    this.shown = this.community.length
    this.phase = this.isContested ? ((this.phase + 1) as PKPhrase) : SHOW_DOWN
    if (this.phase === SHOW_DOWN) this.pay()
    else this.turn = this.nextAfter(this.dealer)
  }

  /** The value of a player's cards together with the common cards. */
  worth = ({ cards }: Fighter) => bestHand([...cards, ...this.community])

  private get highest() {
    return Math.max(...this.fighters.map(({ inRound }) => inRound))
  }

  private get left() {
    return this.fighters.filter(({ folded }) => !folded)
  }

  /** Null when everybody has acted, or when only one player has chips left and nothing to pay. */
  private nextAfter(last: Fighter): Fighter | null {
    const { fighters, highest } = this
    const from = fighters.indexOf(last) + 1
    const waiting = [...fighters.slice(from), ...fighters.slice(0, from)].filter(
      fighter => fighter.canAct && (!fighter.spoke || fighter.inRound < highest),
    )
    const isAlone = this.left.filter(({ canAct }) => canAct).length < 2
    return waiting.find(({ inRound }) => !isAlone || inRound < highest) ?? null
  }

  private pay() {
    const { fighters } = this
    if (this.isContested) for (const fighter of this.left) fighter.best = this.worth(fighter)
    const compare = (a: Fighter, b: Fighter) => (a.best && b.best ? compareHands(a.best, b.best) : 0)
    // If an amount cannot be divided, the rest goes to the first player after the dealer.
    const won = winningsOf([...fighters.slice(1), fighters[0]!], compare)
    for (const fighter of fighters) {
      const amount = won.get(fighter) ?? 0
      fighter.chips += amount
      fighter.revenue = amount - fighter.total
    }
  }
}
