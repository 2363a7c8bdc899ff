import { byOrder, type Card, numberOf, numbers } from '#games/cardrooms/kit/deck'
import {
  TLMN_TOI_TRANG_TYPE as Dealt,
  TLMNResultFamily as Family,
  TLMNResultTypes as Type,
} from '#games/cardrooms/tienlen/codes'
import { refuse } from '../../../refusal'
import { refusals } from '../refusals'
import { instantWinOf, penaltyCards } from './dealt'
import { beats, isChop, type Play, playOf } from './plays'

export class Hand {
  cards: readonly Card[]
  hasPlayed = false
  hasPassed = false

  constructor(
    readonly id: number,
    dealt: readonly Card[],
  ) {
    this.cards = [...dealt]
  }
}

export interface Played extends Play {
  id: number
}

export interface Finish {
  id: number
  family: Family | -1
  penalties: readonly Card[]
  dealt: Dealt
  /** In stakes. */
  won: number
}

/** The price of strong cards, in stakes. */
function priceOf({ type, cards }: Pick<Play, 'type' | 'cards'>): number {
  if (type === Type.BA_DOI_THONG) return 3
  if (type === Type.TU_QUY) return 4
  if (type === Type.BON_DOI_THONG) return 5
  return cards.reduce((sum, card) => sum + (numberOf(card) < numbers.two ? 0 : card % 4 < 2 ? 1 : 2), 0)
}

/**
 * One game, from the dealt cards to the payment. It knows only the rules. The table measures the time and asks for the
 * next step.
 */
export class Game {
  /** The plays of this round. The newest comes first. */
  plays: Played[] = []
  turn: Hand
  /**
   * The last play that was beaten by strong cards of another kind: who has lost to whom, and how much he pays at the
   * end of the round.
   */
  private chop: { by: number; from: number; price: number } | null = null
  private readonly lowest: Card
  private readonly isOpening: boolean

  constructor(
    readonly hands: readonly Hand[],
    /** The player who begins. Null in the first game of a table: there the lowest card begins. */
    leader: number | null,
  ) {
    this.lowest = Math.min(...hands.flatMap(({ cards }) => cards))
    this.isOpening = leader === null
    this.turn = hands.find(({ id, cards }) => (this.isOpening ? cards.includes(this.lowest) : id === leader))!
  }

  hand = (id: number) => this.hands.find(hand => hand.id === id)

  /** A player who wins with his dealt cards, before anybody has played. */
  get instantWinner(): Hand | null {
    return this.hands.find(({ cards }) => instantWinOf(cards, this.isOpening) !== Dealt.NONE) ?? null
  }

  get winner(): Hand | null {
    return this.hands.find(({ cards }) => cards.length === 0) ?? null
  }

  /** True when nobody can beat the last play. Its player begins the next round. */
  get isRoundOver() {
    return this.plays.length > 0 && this.turn.id === this.plays[0]!.id
  }

  /** The card that the first play of a table's first game must contain. */
  get due(): Card | null {
    return this.isOpening && this.hands.every(({ hasPlayed }) => !hasPlayed) ? this.lowest : null
  }

  canPass(hand: Hand) {
    return hand === this.turn && this.plays.length > 0
  }

  /** A player who has passed can still play four consecutive pairs. */
  chopOutOfTurn(hand: Hand, find: (hand: readonly Card[]) => Card[]): Card[] {
    const [last] = this.plays
    if (!last || last.id === hand.id || hand === this.turn || !hand.hasPassed) return []
    const play = playOf(find(hand.cards))
    return play && isChop(play, last) && beats(play, last) ? [...play.cards] : []
  }

  /** Returns null when these cards may not be played. */
  play(id: number, chosen: readonly Card[]): Played | null {
    const hand = this.hand(id)
    const play = playOf(chosen)
    const [last] = this.plays
    const isHeld = new Set(chosen).size === chosen.length && chosen.every(card => hand?.cards.includes(card))
    if (!hand || !play || !isHeld || (last && !beats(play, last))) return null
    const isOutOfTurn = hand !== this.turn
    if (isOutOfTurn && (play.type !== Type.BON_DOI_THONG || !hand.hasPassed || last?.id === id)) return null
    if (this.due !== null && !chosen.includes(this.due)) return null

    if (last && isChop(play, last))
      this.chop = { by: id, from: last.id, price: (this.chop?.price ?? 0) + priceOf(last) }
    hand.cards = hand.cards.filter(card => !chosen.includes(card))
    hand.hasPlayed = true
    hand.hasPassed = false
    const played = { ...play, id }
    this.plays.unshift(played)
    this.turn = this.nextAfter(hand)
    return played
  }

  pass(id: number) {
    const hand = this.hand(id)
    if (!hand || !this.canPass(hand)) refuse(refusals.late)
    hand.hasPassed = true
    this.turn = this.nextAfter(hand)
  }

  sort(id: number): readonly Card[] {
    const hand = this.hand(id) ?? refuse(refusals.late)
    hand.cards = [...hand.cards].sort(byOrder)
    return hand.cards
  }

  /** Returns the money for beaten strong cards, once. */
  takeChop() {
    const { chop } = this
    this.chop = null
    return chop
  }

  endRound() {
    this.plays = []
    for (const hand of this.hands) hand.hasPassed = false
  }

  finish(winner: Hand): Finish[] {
    const dealt = instantWinOf(winner.cards, this.isOpening)
    const losers = this.hands.filter(hand => hand !== winner)
    const most = Math.max(...losers.map(({ cards }) => cards.length))
    const lost = losers.map(({ id, cards, hasPlayed }): Finish => {
      if (dealt !== Dealt.NONE) return { id, family: -1, penalties: [], dealt: Dealt.NONE, won: -5 }
      const penalties = penaltyCards(cards)
      const isLast = cards.length === most
      const family = hasPlayed
        ? penalties.length > 0
          ? Family.THOI_BAI
          : isLast
            ? Family.BET
            : -1
        : penalties.length > 0
          ? Family.CONG_VA_THOI
          : Family.CONG
      const twos = priceOf({ type: Type.HEO, cards: penalties })
      const others = penalties.filter(card => numberOf(card) < numbers.two).length / 2
      const place = hasPlayed ? (isLast ? 2 : 1) : 4
      return { id, family, penalties, dealt: Dealt.NONE, won: -(place + twos + others) }
    })
    const won = -lost.reduce((sum, finish) => sum + finish.won, 0)
    const family = dealt === Dealt.NONE ? Family.NHAT : Family.TOI_TRANG
    return [{ id: winner.id, family, penalties: [], dealt, won }, ...lost]
  }

  /** Players who have passed wait until the round is over. */
  private nextAfter(hand: Hand): Hand {
    const from = this.hands.indexOf(hand) + 1
    const others = [...this.hands.slice(from), ...this.hands.slice(0, from)]
    return others.find(({ hasPassed }) => !hasPassed) ?? hand
  }
}
