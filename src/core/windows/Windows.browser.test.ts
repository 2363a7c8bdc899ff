import { beforeEach, expect, test } from 'vitest'
import { NoteDepth } from '#core/config/layers'
import { Node } from '#engine/node'
import { Windows } from './Windows'

let lobby: Node

beforeEach(() => {
  lobby = new Node()
  Windows.setParent(lobby)
})

/** A window whose code arrives when it is told to. */
function slowWindow(id: string) {
  let arrive = () => {}
  const code = new Promise<void>(resolve => {
    arrive = resolve
  })
  Windows.provide({ [id]: () => code.then(() => ({ create: () => new Node({ name: id }) })) })
  return async () => {
    arrive()
    await new Promise(resolve => setTimeout(resolve))
  }
}

test('a window opens once, however often it is asked for while it loads', async () => {
  const arrive = slowWindow('news')
  Windows.show('news')
  Windows.show('news')
  await arrive()
  expect(lobby.children.map(node => node.name)).toEqual(['news'])
})

test('the end of a session closes what is open, and what was about to open', async () => {
  const arrive = slowWindow('history')
  Windows.include('account', { create: () => new Node() })
  Windows.show('account')
  Windows.show('history')
  Windows.closeAll()
  await arrive()
  expect(lobby.children).toHaveLength(0)
})

test("a window lies above the mini games' button, unless it names a layer of its own", () => {
  Windows.include('plain', { create: () => new Node({ name: 'plain' }) })
  Windows.include('low', { create: () => new Node({ name: 'low', z: 100 }) })
  Windows.show('plain')
  Windows.show('low')
  lobby.add(new Node({ name: 'mini', z: NoteDepth.MINI_VIEW_BUTTON }))
  expect(lobby.children.map(node => node.name)).toEqual(['low', 'mini', 'plain'])
})
