import { afterEach, beforeAll, expect, test } from 'vitest'
import { GameId } from '#core/config/games'
import { answers, leaveStage, openStage, standInForPortal, textsIn } from '#core/testing'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { GameList } from '../games/GameList'
import { TopJackpotView } from '../top/TopJackpotView'
import { LobbyJackpotView } from './LobbyJackpotView'

beforeAll(() => openStage('mini'))
afterEach(leaveStage)

function tiles() {
  const games = new GameList()
  games.node.attach(new LobbyJackpotView(games))
  return games
}

test.each([
  ['on the tiles', tiles],
  ['in the list of all jackpots', () => new TopJackpotView()],
])('jackpots are shown %s, also when the server writes null among them', async (_, open) => {
  standInForPortal()
  // The null comes first, so a view that read its fields unchecked would fail before it reached
  // the real entry.
  const list = [null, { GameID: Number(GameId.ZEV_ORO), RoomID: 4, JackpotFund: 52_400_000 }]
  answers.GetJackpotInfo = answers.GetTopJackPot = async () => ({ ResponseCode: 1, GameList: list, list })
  const view = open()
  view.node.resize(1156, 586)
  stage.root.add(view)
  // Nothing moves without a step of the loop, so each poll advances it by a quarter of a second
  // before it reads the texts.
  const seen = () => {
    loop.step(0.25)
    return textsIn(view.node)
  }
  await expect.poll(seen).toContain('52.400.000')
})
