import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { NoteDepth } from '#core/config/layers'
import { PopupController, type SystemPopups } from '#core/popups/PopupController'
import { Node } from '#engine/node'
import { loadFailedText } from './fetchModule'
import { Windows } from './Windows'

let lobby: Node
let told: string[]

beforeEach(() => {
  lobby = new Node()
  told = []
  Windows.setParent(lobby)
  PopupController.setPopupView({
    alive: true,
    setBusy() {},
    showMessageError: text => void told.push(text),
    showPopupLostConnection: () => void told.push('reload?'),
  } as Partial<SystemPopups> as SystemPopups)
})
afterEach(() => void vi.useRealTimers())

/** A window whose code arrives when the test says so. */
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

test('a window opens only once, however often it is requested while it loads', async () => {
  const arrive = slowWindow('news')
  Windows.show('news')
  Windows.show('news')
  await arrive()
  expect(lobby.children.map(node => node.name)).toEqual(['news'])
})

test('the end of a session closes all windows, also those that are still loading', async () => {
  const arrive = slowWindow('history')
  Windows.include('account', { create: () => new Node() })
  Windows.show('account')
  Windows.show('history')
  Windows.closeAll()
  await arrive()
  expect(lobby.children).toHaveLength(0)
})

test('a window lies above the button of the mini games', () => {
  Windows.include('plain', { create: () => new Node({ name: 'plain' }) })
  Windows.include('low', { create: () => new Node({ name: 'low', z: 100 }) })
  Windows.show('plain')
  Windows.show('low')
  lobby.add(new Node({ name: 'mini', z: NoteDepth.MINI_VIEW_BUTTON }))
  expect(lobby.children.map(node => node.name)).toEqual(['low', 'mini', 'plain'])
})

test('a window whose script does not arrive frees the screen again, and can still open later', async () => {
  vi.useFakeTimers()
  let arrive = () => {}
  const code = new Promise<void>(resolve => (arrive = resolve))
  Windows.provide({ mail: () => code.then(() => ({ create: () => new Node({ name: 'mail' }) })) })
  Windows.show('mail')
  expect(PopupController.isBusy).toBe(true)
  await vi.advanceTimersByTimeAsync(30_000)
  expect([PopupController.isBusy, told]).toEqual([false, [loadFailedText, 'reload?']])
  arrive()
  await vi.advanceTimersByTimeAsync(0)
  expect(lobby.children).toHaveLength(0)
  Windows.show('mail')
  await vi.advanceTimersByTimeAsync(0)
  expect(lobby.children).toHaveLength(1)
})

test('a window that opens by itself does not cover the screen while it loads', async () => {
  const arrive = slowWindow('dragon')
  Windows.showUnasked('dragon')
  expect(PopupController.isBusy).toBe(false)
  await arrive()
  expect(lobby.children.map(node => node.name)).toEqual(['dragon'])
})
