/*
 * Checks that closing a `FullScreen` game gives up its sheets without taking pictures from others.
 */
import { expect, test } from 'vitest'
import { loadSheets } from '#assets/sheets'
import { hasFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { FullScreen } from './FullScreen'

test('a closed game takes its own pictures with it, but not those that an open mini game may show', async () => {
  // These two are loaded twice below but unloaded once by the game, so they stay.
  const shared = ['table', 'cards'] as const
  const sheets = [...shared, 'xocdia'] as const
  await loadSheets(...sheets)
  // A mini game over the lobby.
  await loadSheets(...shared)
  const root = new Node()
  Node.plant(root)
  const game = new Node()
  game.attach(new FullScreen(sheets))
  root.add(game)
  const pictures = ['seat-plate', 'card-back', 'xocdia-table']
  expect(pictures.map(hasFrame)).toEqual([true, true, true])
  game.destroy()
  // Polls because `onDestroy` does not wait for the unloading.
  await expect.poll(() => pictures.map(hasFrame)).toEqual([true, true, false])
})
