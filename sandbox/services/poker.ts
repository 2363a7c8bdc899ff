/*
 * Connects the hold'em calls of clients to a `House`, which opens a `HoldemTable` for a stake and
 * finds the table of a caller. PLAY_NOW turns a player into a `Buyer`, gets his chips and seats
 * him; BUY_IN and BET then act on the table where he sits. The common cards come from `drawBoard`,
 * which each table receives when it is opened.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { PKAction } from '#games/cardrooms/holdem/codes'
import { cardsFrom } from '#games/cardrooms/kit/deck'
import { anything, type Field, whole } from '../fields'
import { refuse } from '../refusal'
import { service } from '../service'
import { namesCards, wholeDeck } from './cardrooms/deal'
import { House } from './cardrooms/House'
import { Buyer } from './cardrooms/holdem/Buyer'
import { draw } from './cardrooms/holdem/bots'
import { HoldemTable } from './cardrooms/holdem/Table'
import { refusals } from './cardrooms/refusals'
import { topRanks } from './cardrooms/topRanks'

/**
 * Turns an unknown code into a refusal before the BET handler runs, so the handler only sees
 * values of `PKAction`.
 */
const action: Field<PKAction> = value => Object.values(PKAction).find(code => code === value) ?? refuse(refusals.play)

/**
 * Texas hold'em. `force({ game: 'poker', result: ['As Ah', 'Kh Ks'] })` decides the next hands. The first one is the
 * first player's, and the others follow around the table. `force({ game: 'poker/board', result: '2c 7d 9h Js Kd' })`
 * decides the common cards.
 */
export default service(SubdomainName.TEXAS_POKER, tools => {
  const { get, ledger, results } = tools
  const nextBoard = results.of('poker/board', namesCards)
  function drawBoard() {
    // Forced cards come first and random ones fill the board up to five: if three are named, two
    // more are drawn. Named cards are taken out of the deck first, or one could appear twice.
    const order = nextBoard()
    const named = order ? cardsFrom(order) : []
    const others = wholeDeck.filter(card => !named.includes(card))
    return [...named, ...draw(others, 5 - named.length)]
  }
  const house = new House(tools, {
    id: GameId.POKER_TEXAS,
    game: 'poker',
    hub: HubName.TexasPokerHub,
    least: 1,
    patience: 2,
    open: (id, stake, of) => new HoldemTable(id, stake, of, drawBoard),
  })

  const { PLAY_NOW, BUY_IN, BET } = MethodHubName
  house.hub.on(PLAY_NOW, [whole, anything, whole, anything], (from, stake, _, chips, again) => {
    // A player whose place can be resumed stops here, so no second purchase is ordered for him.
    if (house.resume(from)) return 1
    const { player } = from
    const tell = (text: string) => house.hub.pushTo(player, MethodHubOnName.BUY_MANUAL, text)
    const buyer = new Buyer(player, ledger, tell)
    // The order can refuse the amount, so it comes before the seat: a player without chips is not
    // seated.
    buyer.order(chips, stake, again === true)
    buyer.deliver()
    house.seat(stake, buyer)
    return 1
  })
  house.on(BUY_IN, [whole, anything, whole, anything], (table, sitter, _stake, _, chips, again) => {
    // Only a `Buyer` can purchase chips; for another kind of sitter the call does nothing.
    if (sitter instanceof Buyer) table.buy(sitter, chips, again === true)
  })
  house.on(BET, [whole, action], (table, { id }, amount, code) => {
    // The table reports by its return value whether the action was taken, for example false when
    // it is not this player's turn.
    if (!table.act(id, code, amount)) refuse(refusals.late)
  })
  get('api/Poker/GetTopRanks', {}, topRanks)
})
