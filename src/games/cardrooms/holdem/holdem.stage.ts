/*
 * Builds sample scenes of the poker room from made-up tables, without a server. One table stands
 * in the middle of a hand, and the table of the result is derived from it, so both show the same
 * players. Either one is passed to the info and input views in the way the room does it. The scene
 * for buying chips needs only a balance and a stake.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { backdrop } from '#engine/widgets/backdrop'
import { cardsFrom } from '../kit/deck'
import { sampleSitter } from '../kit/sampleSitter'
import { PKAction, PKHand, PKPhrase } from './codes'
import { holdemHands, holdemHelp } from './help'
import type { Seat, Table } from './table'
import { PKBuyInView } from './view/PKBuyInView'
import { PKInfoView } from './view/PKInfoView'
import { PKInputView } from './view/PKInputView'

/**
 * The values in more are spread last, so they replace the defaults, such as the two hidden cards.
 */
const seat = (id: number, nickName: string, balance: number, more: Partial<Seat> = {}): Seat => ({
  ...sampleSitter(id, nickName, balance),
  cards: [-1, -1],
  bet: 0,
  isFolded: false,
  isDealer: false,
  result: null,
  ...more,
})

/**
 * A function and not a constant, because the end of the turn is counted from the moment of the
 * call.
 */
const turn = (): Table => ({
  ownId: 1,
  ownPlace: 0,
  tableId: 218,
  stake: 20_000,
  handId: 218_004,
  phase: PKPhrase.TURN,
  isEnough: true,
  seats: [
    seat(1, 'hoangyen_88', 5_000_000, { cards: cardsFrom('Ks Qs') }),
    seat(10, 'quoc_bao', 1_120_000, { isFolded: true, cards: [] }),
    seat(2, 'trungkien99', 4_250_000, { bet: 40_000 }),
    seat(3, 'lananh.hn', 1_824_000, { bet: 40_000 }),
    seat(5, 'thanhtung', 3_605_000, { bet: 120_000, isDealer: true }),
    seat(4, 'ducminh_77', 9_611_000),
    seat(6, 'minhquan_68', 2_700_000, { isLeaving: true }),
  ],
  pot: 640_000,
  community: cardsFrom('As 10s 7h Js'),
  lit: [],
  turn: { id: 1, actions: [], endsAt: now() + 9000, total: 14 },
  allowed: [
    { Action: PKAction.FOLD, Min: 0, Max: 0 },
    { Action: PKAction.CALL, Min: 120_000, Max: 120_000 },
    { Action: PKAction.RAISE, Min: 240_000, Max: 5_000_000 },
    { Action: PKAction.ALL_IN, Min: 5_000_000, Max: 5_000_000 },
  ],
  resultEndsAt: 0,
})

/**
 * The four changes add up to 0: 520,000 won against 160,000, 160,000 and 200,000 lost.
 */
function showDown(): Table {
  const table = turn()
  // Here at is the index of the seat and not the id of the player: index 4 holds id 5. When best
  // is left out, both of the player's own cards belong to the hand.
  const ending = (at: number, change: number, hand: PKHand, cards: string, best = cards) => ({
    ...table.seats[at]!,
    bet: 0,
    change,
    cards: cardsFrom(cards),
    result: { hand, cards: best ? cardsFrom(best) : [] },
  })
  // The three gaps skip seats 2 to 4, which are built by ending. The rest, seats 5 and 6, are
  // shown as folded.
  const [own, folded, , , , ...others] = table.seats
  const gone = (one: Seat | null | undefined) => one && { ...one, isFolded: true, cards: [] }
  return {
    ...table,
    phase: PKPhrase.SHOW_DOWN,
    seats: [
      ending(0, 520_000, PKHand.STRAIGHT, 'Ks Qs'),
      folded!,
      ending(2, -160_000, PKHand.PAIR, '7s 2d', '7s'),
      ending(3, -160_000, PKHand.HIGH_CARD, '9h 3c', ''),
      ending(4, -200_000, PKHand.TWO_PAIRS, 'Ad Jh'),
      ...others.map(one => gone(one) ?? null),
    ].map((one, at) => (at === 0 ? { ...own!, ...one } : one)),
    community: cardsFrom('As 10s 7h Js 4d'),
    lit: cardsFrom('As 10s Js'),
    turn: null,
    allowed: [],
  }
}

function scene(table: Table) {
  const [info, input] = [new PKInfoView(), new PKInputView(() => {})]
  info.show(table, null)
  input.activeButtonByActions(table.allowed)
  return stack({ pin: everywhere }, [backdrop('hall'), info, input])
}

function buyIn() {
  const view = new PKBuyInView(() => {})
  // The balance is set before the window asks for chips. By buyInRange, a stake of 20,000 would
  // allow up to 10,000,000, so this balance is the upper limit and 400,000 the lower one.
  BalanceController.updateRealBalance(8_450_000)
  void view.showBuyIn(20_000, true)
  return view
}

export const scenes = {
  holdem: () => scene(turn()),
  holdemResult: () => scene(showDown()),
  holdemBuyIn: buyIn,
  holdemHands,
  holdemHelp,
}
