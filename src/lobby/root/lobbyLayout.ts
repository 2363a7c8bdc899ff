import { stack } from '#engine/layout'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { BottomBarView } from '../bars/BottomBarView'
import { TopBarView } from '../bars/TopBarView'
import { FeaturedGame } from '../games/FeaturedGame'
import { GameList } from '../games/GameList'
import { SettingView } from '../settings/SettingView'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }

export function lobbyLayout() {
  const background = picture('bay', { pin: everywhere })
  const topBar = new TopBarView()
  const bottomBar = new BottomBarView()
  const setting = new SettingView()
  const games = new GameList(new FeaturedGame().node)
  const left = new Node({ name: 'banners', width: 272, height: 552, pin: { left: 24, top: 116 } })
  const node = stack({ name: 'lobby', pin: everywhere }, [background, games, left, bottomBar, topBar, setting])
  return { node, topBar, setting, nodeLobbys: [games.node, left, bottomBar.node], left, games }
}
