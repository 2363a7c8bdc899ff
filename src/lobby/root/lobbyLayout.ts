/*
 * Builds the node tree of the lobby and connects the parts that depend on each other. The game
 * list comes before the tabs, jackpots and events, because their constructors take it. `LobbyView`
 * receives the result as its `ui` and uses it to show or hide the lobby around a game.
 */
import { row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { BannerView } from '../banner/BannerView'
import { BottomBarView } from '../bars/BottomBarView'
import { TopBarView } from '../bars/TopBarView'
import { EventLobbyView } from '../events/EventLobbyView'
import { GameList } from '../games/GameList'
import { TabView } from '../games/TabView'
import { LobbyJackpotView } from '../jackpots/LobbyJackpotView'
import { XJackpotLobbyView } from '../jackpots/XJackpotLobbyView'
import { MINIView } from '../mini/MINIView'
import { NotifyView } from '../notices/NotifyView'
import { SettingView } from '../settings/SettingView'
import { LobbyEffectView } from '../wins/LobbyEffectView'

export function lobbyLayout() {
  const background = backdrop('bay')
  const topBar = new TopBarView()
  const bottomBar = new BottomBarView()
  // The top bar also needs this part of the bottom bar, so both must exist before the link is
  // made.
  topBar.skeletonBottom = bottomBar.skeletonBottom
  const setting = new SettingView()
  const games = new GameList()
  // Attached to the list's own node, these three are switched on and off together with the games.
  games.node.attach(new LobbyJackpotView(games))
  games.node.attach(new XJackpotLobbyView(games))
  games.node.attach(new EventLobbyView(games))
  const news = row({ height: 62, gap: 14, pin: { left: 316, right: 24, top: 114 } }, [
    new TabView(games),
    new NotifyView(),
  ])
  const banner = new BannerView()
  const wins = new LobbyEffectView()
  const mini = new MINIView()
  // The list reports whether large tiles were placed, and the mini games are told, since they lie
  // over the tiles.
  games.onPlaced = areLarge => {
    mini.isOverLargeTiles = areLarge
  }
  const node = stack({ name: 'lobby', pin: everywhere }, [
    background,
    games,
    banner.node,
    news,
    bottomBar,
    topBar,
    setting,
    wins,
    mini,
  ])
  // `activeNodeLobby` switches `nodeLobbys` as a group. The top bar is left out of it because it
  // can return alone above a card game. The settings panel is left out because it opens and closes
  // by itself.
  return {
    node,
    topBar,
    setting,
    games,
    nodeLobbys: [games.node, banner.node, news, bottomBar.node, wins.node, mini.node],
  }
}
