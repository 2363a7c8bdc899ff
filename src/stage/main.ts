/*
 * Starts the stage and shows one scene, or a menu of all scenes when the address names none. It
 * first opens the stage and loads pictures and sheets, then gathers the scenes and connects
 * popups, windows and the replaced lobby, and only then builds the scene, which may use all of
 * these. The page's title tells the outcome: `ready` or `failed`.
 */
import { loadSheets, sheetNames } from '#assets/sheets'
import { loadFirstPictures } from '#core/pictures'
import { PopupController } from '#core/popups/PopupController'
import { PopupView } from '#core/popups/PopupView'
import { AccountTabs } from '#core/windows/AccountTabs'
import { Windows } from '#core/windows/Windows'
import type { Component } from '#engine/component'
import { column, row, stack } from '#engine/layout'
import { everywhere, type Node } from '#engine/node'
import { stage } from '#engine/stage'
import { backdrop } from '#engine/widgets/backdrop'
import { button } from '#engine/widgets/button'
import { scrollView } from '#engine/widgets/scrollView'
import { accountTabLoaders, windowLoaders } from '../app/modules'
import { standInForLobby } from './lobby'

/** A screen with sample data. Files named `*.stage.ts` export them by name. */
export type Scene = () => Node | Component | Promise<Node | Component>

/**
 * The values are functions that import a file when called, so nothing is loaded yet. The keys are
 * paths that begin with `../`.
 */
const files = import.meta.glob<{ scenes: Record<string, Scene> }>('../**/*.stage.ts')

/** A list of all scenes, from which the developer can choose. */
async function menu(scenes: Record<string, Scene>): Promise<Node> {
  const links = Object.keys(scenes).map(name =>
    button({
      kind: 'night',
      height: 62,
      width: 320,
      text: name,
      textSize: 24,
      // The new address replaces the whole query, so a `file` in the old one is lost and the next
      // start loads all scene files.
      press: () => location.assign(`?scene=${name}&a11y=1`),
    }),
  )
  // Four buttons to a row: ten scenes give three rows of 4, 4 and 2.
  const lines = Array.from({ length: Math.ceil(links.length / 4) }, (_, i) =>
    row({ gap: 14 }, links.slice(i * 4, i * 4 + 4)),
  )
  return scrollView({ pin: everywhere, content: column({ gap: 14, padding: 24, align: 'start' }, lines) }).node
}

async function start() {
  const wanted = new URLSearchParams(location.search)
  await Promise.all([
    stage.open({ element: document.getElementById('game')!, accessible: wanted.get('a11y') === '1' }),
    ...loadFirstPictures(),
    loadSheets(...sheetNames),
  ])
  // If the address also names the file, only that file is loaded.
  const only = files[`../${wanted.get('file')}`]
  // An unknown or absent `file` finds no entry, and then all files are loaded.
  const modules = await Promise.all((only ? [only] : Object.values(files)).map(load => load()))
  // Scene names share one space: if two files export the same name, the later one wins.
  const scenes: Record<string, Scene> = Object.assign({}, ...modules.map(module => module.scenes))
  const popups = new PopupView()
  const canvas = stack({ name: 'Canvas', pin: everywhere }, [backdrop('bay'), popups])
  stage.root.add(canvas)
  PopupController.setPopupView(popups)
  Windows.setParent(canvas)
  Windows.provide(windowLoaders)
  AccountTabs.provide(accountTabLoaders)
  await standInForLobby()
  const name = wanted.get('scene')
  const scene = name && scenes[name]
  if (name && !scene) throw new Error(`No scene "${name}"`)
  canvas.add(await (scene ? scene() : menu(scenes)))
  document.title = 'ready'
}

start().catch(error => {
  document.title = 'failed'
  // Thrown again so that the error still reaches the console.
  throw error
})
