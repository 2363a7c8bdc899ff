import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { anything, whole } from '../fields'
import { done } from '../replies'
import { service } from '../service'
import { BaCayTable } from './cardrooms/bacay/Table'
import { House } from './cardrooms/House'
import { topRanks } from './cardrooms/topRanks'

/**
 * Ba Cây. `force({ game: 'bacay', result: ['9h 9s 2c', 'Ad 8d Ac'] })` decides the next hands. The first one is the
 * first player's, and the others follow around the table.
 */
export default service(SubdomainName.THREE_CARDS, tools => {
  const house = new House(tools, {
    id: GameId.BA_CAY,
    game: 'bacay',
    hub: HubName.ThreeCardsHub,
    least: 4,
    patience: 2,
    open: (id, stake, of) => new BaCayTable(id, stake, of),
  })
  const { ACCEPT_BET, BET, BET_OTHERS, BUY_OWNER, FEED_CHICKEN, FLIP, SELL_OWNER } = MethodHubName
  house.on(BET, [whole], (table, { id }, amount) => table.bet(id, amount))
  house.on(BET_OTHERS, [whole, whole], (table, { id }, other, amount) => table.challenge(id, other, amount))
  house.on(ACCEPT_BET, [whole, anything], (table, { id }, from) => table.accept(id, from))
  house.on(FEED_CHICKEN, [], (table, { id }) => table.feed(id))
  house.on(FLIP, [], (table, { id }) => table.flip(id))
  house.on(SELL_OWNER, [anything], (table, { id }, isSold) => table.sell(id, isSold === true))
  house.on(BUY_OWNER, [], (table, { id }) => table.buy(id))
  tools.get('api/BaCay/GetTop', {}, () => done({ List: topRanks() }))
})
