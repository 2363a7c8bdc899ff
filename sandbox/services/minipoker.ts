/*
 * Deals one or three poker hands for a single spin and values each by its place in `hands`.
 * `SpinHouse` takes the stake, calls `deal` and keeps the records, which the two routes at the end
 * read for the history and the big winners.
 */
import { SubdomainName } from '#core/net/subdomains'
import { anyCard, type MiniCard } from '#games/mini/kit/cards'
import { handOf, hands } from '#games/mini/minipoker/hands'
import { type Mode, miniPoker, type PokerResult } from '#games/mini/minipoker/rules'
import { whole } from '../fields'
import { refuse } from '../refusal'
import { service } from '../service'
import { type Dealt, SpinHouse } from './mini/SpinHouse'

function dealHand(): MiniCard[] {
  const cards = new Set<MiniCard>()
  // The set ignores a card that it already has, so the loop runs until five different cards are
  // there. Separate hands may still share a card.
  while (cards.size < 5) cards.add(anyCard())
  return [...cards]
}

const isHand = (hand: unknown): hand is MiniCard[] => Array.isArray(hand) && hand.length === 5 && hand.every(Number)

type Forced = MiniCard[] | MiniCard[][]
const isForced = (order: unknown): order is Forced => isHand(order) || (Array.isArray(order) && order.every(isHand))

function deal(stake: number, mode: Mode, fund: number, forced?: Forced): Dealt<PokerResult> {
  // A single forced hand becomes a list of one. With three hands to deal, it is the first and the
  // other two are drawn.
  const wanted = isHand(forced) ? [forced] : (forced ?? [])
  const dealt = Array.from({ length: mode }, (_, i) => wanted[i] ?? dealHand())
  const places = dealt.map(handOf)
  // If several hands win the jackpot, it is paid only once.
  const jackpot = places.indexOf(1)
  // Place 0 wins nothing and place 1 is the jackpot. With places 0, 1, 1 the second hand gets the
  // whole fund, and the third gets the stake times `hands[0].pays`.
  const PrizeData = places.flatMap((PrizeID, i) =>
    PrizeID === 0
      ? []
      : [{ LineID: i + 1, PrizeID, PrizeValue: i === jackpot ? fund : stake * hands[PrizeID - 1]!.pays }],
  )
  const prize = PrizeData.reduce((sum, { PrizeValue }) => sum + PrizeValue, 0)
  return {
    told: {
      TotalPrize: prize,
      SlotData: dealt.map(([CardID1, CardID2, CardID3, CardID4, CardID5]) => ({
        CardID1: CardID1!,
        CardID2: CardID2!,
        CardID3: CardID3!,
        CardID4: CardID4!,
        CardID5: CardID5!,
      })),
      PrizeData,
    },
    prize,
    isJackpot: jackpot >= 0,
    slots: dealt.map(hand => hand.join(',')).join(';'),
  }
}

/** `force({ game: 'minipoker', result })` needs the five cards of the next hand, or a list of three hands. */
export default service(SubdomainName.MINI_POKER, tools => {
  // `SpinHouse` reads the choice before it spins, so a refused number of hands costs no stake.
  const choice = (told: unknown): Mode => (told === 1 || told === 3 ? told : refuse(-10))
  const { records } = new SpinHouse({ name: 'minipoker', rules: miniPoker, choice, isForced, deal }, tools)

  tools.get('api/xpoker/GetHistory', { top: whole }, ({ input, player }) => records.of(player).slice(0, input.top))
  tools.get('api/xpoker/GetBigWinner', { top: whole }, ({ input }) => {
    // `has` compares objects, not their contents, so a winner is marked only if both lists hold
    // the same record object.
    const jackpots = new Set(records.winners(2))
    return records
      .winners(0)
      .slice(0, input.top)
      .map(winner => ({
        CreatedDate: winner.CreatedDate,
        Username: winner.UserName,
        BetValue: winner.RoomValue,
        PrizeValue: winner.PrizeValue,
        IsJackpot: jackpots.has(winner),
      }))
  })
})
