/*
 * Builds sample scenes of the card table without a server. The tables come from sampleTable, dealt
 * adds cards and results for a phase, and scene draws them with the same two show calls as the
 * room. Presses do nothing.
 */
import { MethodHubOnName as On } from '#core/net/methods'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { cardsFrom } from '../kit/deck'
import { controlsOf } from './actions'
import { BCOwnerState, BCState } from './codes'
import { baCayHelp } from './help'
import { sampleTable } from './sampleTable'
import type { Table } from './table'
import { BCBetActionsView } from './view/BCBetActionsView'
import { BCInfoView } from './view/BCInfoView'
import { BCPopupView } from './view/BCPopupView'

const nothing = () => {}
const wishes = { receives: false, hasAskedAll: false }

function scene(table: Table, cause: On | null = null) {
  const info = new BCInfoView({ flip: nothing, betSide: nothing })
  const bets = new BCBetActionsView({
    onBet: nothing,
    onBetSide: nothing,
    onFeedChicken: nothing,
    onActiveRecievBetSide: nothing,
  })
  info.show(table, cause, [table, { Time: 9 }], wishes)
  bets.show(controlsOf(table, wishes), table.stake, table.seats[0]?.bet ?? 0)
  // As in the room, layoutNan has to be added by hand, and it comes last.
  return stack({ pin: everywhere }, [backdrop('hall'), info, bets, info.layoutNan])
}

function dealt(phase: BCState): Table {
  const table = sampleTable({ phase })
  // One hand for each seat, in the order of the seats.
  const hands = ['9h 9s 2c', 'Ad 8d 3c', '5s 5h 4d', '7c 7d 7h', 'As 2s 6c', '8h 6s 9c'].map(cardsFrom)
  const isOver = phase === BCState.FINISH
  // The changes add up to 0: what some players win, the others lose.
  const changes = [25_000, -37_000, 12_000, -12_000, 12_000, 0]
  const seats = table.seats.map((seat, at) => {
    if (!seat) return seat
    // Until the round is over only the own hand is filled in; the other seats get -1 three times.
    const cards = isOver || at === 0 ? hands[at]! : [-1, -1, -1]
    // The sums follow the seat, not the cards: seat 0 gets 10 and seat 1 gets 9. Only the three
    // sevens at index 3 have their own word.
    const prize = { sum: at === 3 ? 'SÁP' : String(10 - at), takesPot: at === 0, owner: BCOwnerState.NORMAL }
    // Before the end isOver is false, and spreading false adds no fields.
    return { ...seat, hasFed: false, cards, ...(isOver && { prize, change: changes[at]! }) }
  })
  return { ...table, pot: 0, seats }
}

function buyOwner() {
  const popup = new BCPopupView(nothing, nothing)
  popup.onShowBuyOwner('thanhtung', 10)
  return popup
}

export const scenes = {
  baCay: () => scene(sampleTable()),
  baCayStake: () => scene(sampleTable({ own: { bet: 0 } })),
  baCayPeek: () => scene(dealt(BCState.DEALER), On.START_ANIMATION_TIME),
  baCayResult: () => scene(dealt(BCState.FINISH)),
  baCayBuyOwner: buyOwner,
  baCayHelp,
}
