/*
 * Steps the engine's loop by hand to check how long a banner stays and that leaving the lobby
 * removes it.
 */
import { beforeAll, expect, test } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { LobbyEffectView } from './LobbyEffectView'

beforeAll(() => openStage())

const win = { NickName: 'MinhQuan', JackpotValue: 5_000_000, GameName: 'Ai Cập' }

test('a win is shown for ten seconds, but not to a player who comes back from a game', () => {
  const wins = new LobbyEffectView()
  const lobby = new Node({ children: [wins] })
  stage.root.add(lobby)
  // The banner is the only child of this node, so the count is 1 while a win is shown and 0
  // otherwise.
  const told = () => wins.node.children.length
  wins.showFxWinJackpot(win)
  loop.step(9.9)
  expect(told()).toBe(1)
  loop.step(0.5)
  expect(told()).toBe(0)

  wins.showFxWinJackpot(win)
  // Switching off the parent is enough to disable the view, which destroys its banner.
  lobby.active = false
  lobby.active = true
  expect(told()).toBe(0)
})
