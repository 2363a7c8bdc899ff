/*
 * Connects the Mậu Binh tables to the shared card room house, which opens a table through `open`
 * and passes on the players' calls. The three handlers hand over the caller's ID, and two of them
 * also the order of his cards.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { listOf, whole } from '../fields'
import { service } from '../service'
import { House } from './cardrooms/House'
import { MauBinhTable } from './cardrooms/maubinh/Table'
import { topRanks } from './cardrooms/topRanks'

/**
 * The card order arrives as a list of whole numbers; `CHECK_CHI` and `FINISH_GAME` read it in the
 * same way.
 */
const cards = listOf(whole)

/** Mậu Binh. `force({ game: 'maubinh', result: ['As Ks Qs Js 10s'] })` decides the next hands, as in Tiến Lên. */
export default service(SubdomainName.MAU_BINH, tools => {
  const house = new House(tools, {
    id: GameId.MAU_BINH,
    game: 'maubinh',
    hub: HubName.MBHub,
    least: 30,
    open: (id, stake, of) => new MauBinhTable(id, stake, 4, of),
  })
  house.on(MethodHubName.START_GAME, [], (table, { id }) => table.start(id))
  house.on(MethodHubName.CHECK_CHI, [cards], (table, { id }, order) => table.check(id, order))
  house.on(MethodHubName.FINISH_GAME, [cards], (table, { id }, order) => table.finish(id, order))
  tools.get('api/MauBinh/GetTopRanks', {}, () => topRanks())
})
