/*
 * Checks that a second press on close leaves no timer behind that would shut the settings panel
 * after its next opening.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { loadFirstPictures } from '#core/pictures'
import { loop } from '#engine/loop'
import { stage } from '#engine/stage'
import { SettingView } from './SettingView'

beforeAll(() => Promise.all([stage.open({ element: document.body }), ...loadFirstPictures()]))
afterAll(() => stage.root.destroyChildren())

it('can be opened again right after the player has closed it twice', () => {
  const panel = new SettingView()
  stage.root.add(panel)
  panel.openSetting()
  panel.closeSetting()
  loop.step(0.05)
  // The panel is still closing and active, so this call sets a second timer, 0.05 s behind the
  // first.
  panel.closeSetting()
  loop.step(0.2)
  expect(panel.node.active).toBe(false)
  panel.openSetting()
  // A timer still left from the second call would fire in this step. `onDisable` has cancelled it.
  loop.step(0.2)
  expect(panel.node.active).toBe(true)
})
