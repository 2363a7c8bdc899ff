/*
 * Repeatedly opens and closes the login window, every window and every game in the loader tables,
 * and expects the same counts of live objects afterwards as before. One counter and one stage,
 * made in `beforeAll`, serve all tests, so something that one test leaves on the stage can affect
 * the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { LoginView } from '#account/login/LoginView'
import { LoginController } from '#core/controllers/LoginController'
import { openStage } from '#core/testing'
import { fetchModule } from '#core/windows/fetchModule'
import { Windows } from '#core/windows/Windows'
import { leaksOf, watchLeaks } from '#engine/leaks'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { gameRoutes } from '#lobby/launcher/routes'
import { GameView } from './GameView'
import { gameLoaders, windowLoaders } from './modules'

let count: ReturnType<typeof watchLeaks>

beforeAll(async () => {
  count = watchLeaks()
  await openStage()
  Windows.include('login', { create: () => new LoginView() })
  stage.root.add(new GameView())
  LoginController.setLoginState(true)
})
afterAll(() => stage.root.destroyChildren())

async function openAndClose(id: string) {
  Windows.show(id)
  await expect.poll(() => Windows.get(id)).not.toBeNull()
  // The loop is stepped by hand after opening and again after closing, so both states run before
  // the next count.
  loop.step(0.3)
  Windows.close(id)
  loop.step(0.3)
}

test.each(['login', ...Object.keys(windowLoaders)])('the window "%s" leaves nothing in memory', async id => {
  // The test does not measure how long the code takes to load.
  const loader = windowLoaders[id]
  // An id without a loader relies on the registration made in `beforeAll`.
  if (loader) Windows.include(id, await fetchModule(loader))
  const { after, before } = await leaksOf(count, () => openAndClose(id))
  expect(after).toEqual(before)
})

/**
 * Finds the first game id whose route names this bundle, because `create` takes a game id and not
 * a bundle.
 */
const gameOf = (bundle: string) => Object.keys(gameRoutes).find(id => gameRoutes[id]!.bundle === bundle)!

/** Games are opened fewer times than windows, because they load their pictures each time. */
const openings = 5

test.each(Object.keys(gameLoaders))('the game "%s" leaves nothing in memory', async bundle => {
  const { create, load } = await gameLoaders[bundle]!()
  const { after, before } = await leaksOf(
    count,
    async () => {
      // Loading belongs to the measured part, so it is repeated with each opening.
      await load?.(() => {})
      const made = create(gameOf(bundle))
      const view: Node = 'node' in made ? made.node : made
      stage.root.add(view)
      loop.step(0.3)
      view.destroy()
      loop.step(0.3)
    },
    openings,
  )
  expect(after).toEqual(before)
})
