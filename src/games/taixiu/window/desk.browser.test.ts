/*
 * Opens both dice windows on a real stage and checks which is large and where each stands after a
 * change of front or screen size.
 */
import { afterEach, beforeAll, expect, it } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { loadFirstPictures } from '#core/pictures'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { TaiXiuMd5View, TaiXiuView } from './TaiXiuView'

beforeAll(() => Promise.all([...loadFirstPictures(), loadSheet('taixiu')]))
afterEach(() => stage.root.destroyChildren())

/**
 * Runs the resize callbacks by hand, from a copy because a callback may change the set, then gives
 * movements 0.3 seconds to finish.
 */
function resize(width: number, height: number) {
  stage.root.resize(width, height)
  for (const run of [...stage.resized]) run()
  loop.step(0.3)
}

/**
 * The screen is too low for two full tables, so the MD5 table, added last, is large and the other
 * small.
 */
function open() {
  Node.plant(stage.root)
  resize(1398, 786)
  const tables = [new TaiXiuView(), new TaiXiuMd5View()] as const
  for (const table of tables) stage.root.add(table)
  loop.step(0.3)
  return tables
}

it('the button for the other table brings it to the front if it is open already', () => {
  const [plain, md5] = open()
  expect(plain.floating.scale).toBeLessThan(md5.floating.scale)
  md5.openTable('8')
  loop.step(0.3)
  expect(plain.floating.scale).toBeGreaterThan(md5.floating.scale)
})

it('a dragged table stays at its place until the size of the screen changes', () => {
  const [plain, md5] = open()
  const home = md5.floating.y
  // Imitates a drag by setting the position and the flag directly.
  md5.floating.y = home - 300
  md5.isMoved = true
  plain.toFront()
  resize(1398, 786)
  expect(md5.floating.y).toBe(home - 300)
  resize(1500, 786)
  expect(md5.floating.y).toBe(home)
})
