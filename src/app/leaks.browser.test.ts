import { afterAll, beforeAll, expect, test } from 'vitest'
import { LoginView } from '#account/login/LoginView'
import { LoginController } from '#core/controllers/LoginController'
import { loadFirstPictures } from '#core/pictures'
import { fetchModule } from '#core/windows/fetchModule'
import { Windows } from '#core/windows/Windows'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { GameView } from './GameView'
import { windowLoaders } from './modules'

/** What must not grow: listeners of the page and its window, fields, sockets. */
const held = { listeners: 0, sockets: 0 }

function watch() {
  for (const target of [window, document]) {
    const { addEventListener, removeEventListener } = target
    target.addEventListener = (...args: Parameters<typeof addEventListener>) => {
      held.listeners++
      addEventListener.apply(target, args)
    }
    target.removeEventListener = (...args: Parameters<typeof removeEventListener>) => {
      held.listeners--
      removeEventListener.apply(target, args)
    }
  }
  const Original = window.WebSocket
  window.WebSocket = class extends Original {
    constructor(...args: ConstructorParameters<typeof Original>) {
      super(...args)
      held.sockets++
      this.addEventListener('close', () => held.sockets--)
    }
  }
}

const nodesIn = (node: Node): number => node.children.reduce((sum, child) => sum + nodesIn(child), 1)

const count = () => ({ nodes: nodesIn(stage.root), elements: document.querySelectorAll('*').length, ...held })

beforeAll(async () => {
  watch()
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), ...loadFirstPictures()])
  Windows.include('login', { create: () => new LoginView() })
  stage.root.add(new GameView())
  LoginController.setLoginState(true)
})
afterAll(() => stage.root.destroyChildren())

async function openAndClose(id: string) {
  Windows.show(id)
  await expect.poll(() => Windows.get(id)).not.toBeNull()
  loop.step(0.3)
  Windows.close(id)
  loop.step(0.3)
}

test.each(['login', ...Object.keys(windowLoaders)])('"%s" leaves nothing behind', async id => {
  // How long the code takes to arrive is not the matter here.
  const loader = windowLoaders[id]
  if (loader) Windows.include(id, await fetchModule(loader))
  // The first times may fetch pictures and fill pools.
  for (let i = 0; i < 3; i++) await openAndClose(id)
  const before = count()
  for (let i = 0; i < 20; i++) await openAndClose(id)
  expect(count()).toEqual(before)
})
