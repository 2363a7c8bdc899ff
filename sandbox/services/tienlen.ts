import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { listOf, whole } from '../fields'
import { type ServiceTools, service } from '../service'
import { House } from './cardrooms/House'
import { TienLenTable } from './cardrooms/tienlen/Table'
import { topRanks } from './cardrooms/topRanks'

/**
 * Tiến Lên. `force({ game: 'tienlen', result: ['2s 2c 2d', '3s 3c'] })` decides the next hands. The first one is the
 * first player's, and the others follow around the table. Missing cards are drawn. The game for two players is
 * 'tienlensolo'.
 */
const open = (gameId: GameId, game: string, places: number) => (tools: ServiceTools) => {
  const house = new House(tools, {
    id: gameId,
    game,
    hub: HubName.TLMNHub,
    least: 10,
    patience: places === 2 ? 6 : 0,
    open: (id, stake, of) => new TienLenTable(id, stake, places, of),
  })
  house.on(MethodHubName.START_GAME, [], (table, { id }) => table.start(id))
  house.on(MethodHubName.DANH_BAI, [listOf(whole)], (table, { id }, cards) => table.play(id, cards))
  house.on(MethodHubName.BO_LUOT, [], (table, { id }) => table.pass(id))
  house.on(MethodHubName.SORT_HAND_CARDS, [], (table, { id }) => table.sort(id))
  tools.get('api/TLMN/GetTopRanks', {}, topRanks)
}

export default [
  service(SubdomainName.TLMN, open(GameId.TIEN_LEN_MN, 'tienlen', 4)),
  service(SubdomainName.TLMN_SOLO, open(GameId.TIEN_LEN_MN_SOLO, 'tienlensolo', 2)),
]
