/*
 * Runs the chat panel, its controller and the bubble at a seat together on a real stage. A fake
 * hub records what is sent and can refuse it, while lines from other players go in through the
 * controller or straight into the seat. Slides move only when a test steps the loop, so a test
 * that closes the panel must step past the slide before it looks.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { MethodHubName } from '#core/net/methods'
import { openStage, textsIn } from '#core/testing'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { ListView } from '#engine/widgets/listView'
import { ChatRoomController } from './ChatRoomController'
import { ChatRoomView } from './ChatRoomView'
import { chatShortcuts } from './emotions'
import { SeatChat } from './SeatChat'

let isConnected = true
let sent: unknown[][] = []

beforeAll(() => openStage())
// The controller is one object for all tests, so its views are destroyed here, and `open`
// registers a new hub and panel.
afterEach(() => {
  stage.root.destroyChildren()
  isConnected = true
  sent = []
})

function open() {
  ChatRoomController.setHubView({
    alive: true,
    sendRequestOnHub(...call) {
      if (isConnected) sent.push(call)
      return isConnected
    },
  })
  const view = new ChatRoomView()
  stage.root.add(view)
  ChatRoomController.showChat()
  // The slide takes 0.24 seconds, so after this step the panel is at rest.
  loop.step(0.3)
  return view
}

function* within(node: Node): Generator<Node> {
  yield node
  for (const child of node.children) yield* within(child)
}
const nodes = () => [...within(stage.root)]
const press = (caption: string) =>
  nodes()
    .findLast(({ view }) => view.accessibleTitle === caption)!
    .call('press')
/**
 * The panel becomes inactive only when its closing slide has ended, so this stays true during the
 * slide.
 */
const isShown = () => nodes().some(node => node.activeInTree && node.view.accessibleTitle === 'GỬI')
const field = () => document.querySelector<HTMLInputElement>('input[aria-label="Nhập tin nhắn"]')!
/**
 * Inactive nodes are walked too, so the lines can also be counted while the panel is closed.
 */
const lines = () =>
  nodes()
    .map(node => node.get(ListView))
    .find(list => list !== null)!.length

test('a typed line leaves the field only when it was sent, and the panel stays open', () => {
  open()
  // The field is still empty, so nothing may reach the hub.
  press('GỬI')
  expect(sent).toEqual([])
  field().value = 'Chào'
  isConnected = false
  press('GỬI')
  expect(field().value).toBe('Chào')
  isConnected = true
  press('GỬI')
  loop.step(0.3)
  expect([field().value, isShown()]).toEqual(['', true])
  expect(sent).toEqual([[MethodHubName.SEND_MESSAGE, 'Chào', undefined]])
})

test('a ready line is sent unchanged, and the panel closes', () => {
  open()
  press(chatShortcuts[4]!)
  loop.step(0.3)
  expect(sent[0]![1]).toBe('Max nhọ !!!')
  expect(isShown()).toBe(false)
})

test('keeps fifteen lines, also while the panel is closed, and no emotions', () => {
  open()
  press('Đóng trò chuyện')
  loop.step(0.3)
  ChatRoomController.addChatContent(['Ai', '16-extreme'])
  expect(lines()).toBe(0)
  for (let i = 0; i < 16; i++) ChatRoomController.addChatContent(['Ai', `Dòng ${i}`])
  expect(lines()).toBe(15)
})

/** White space, a blank letter, a mark without a letter, and characters that no font has. */
const blanks = '\n \u3164\u0301\u200b\u0001\u0378\ue000\ud800'.repeat(62)
const signs = 'Tie\u0302\u0301n Tiến 👨‍👩‍👧 👍🏽 ❤️ 1️⃣ 🇻🇳 🏴󠁧󠁢󠁥󠁮󠁧󠁿'
/** A browser that is older than an emoji does not know that it exists. Here it is one that nobody has drawn yet. */
const newest = '\u{1faff}'

test.each([
  [
    'a player cannot begin a new line that looks like one of the portal',
    `ok${blanks}hệ thống: 100K`,
    'ok hệ thống: 100K',
  ],
  ['accents and emojis stay', signs, signs],
  ['the newest emojis stay in older browsers, but make no gap', `vui ${newest} ${newest.repeat(62)}`, `vui ${newest} `],
])('%s', (_, line, seen) => {
  open()
  const chat = new SeatChat()
  stage.root.add(chat)
  chat.showChat(['Ai', line])
  ChatRoomController.addChatContent(['Ai', line])
  loop.step(0)
  // The panel puts the nickname in small letters before the text, and the seat shows the text
  // alone.
  expect(textsIn(stage.root)).toEqual(expect.arrayContaining([`ai: ${seen}`, seen]))
})

test('the line of a player who sits at the edge stays on the screen', () => {
  // This is the top left corner, where a bubble centred on the seat would be cut off on two sides.
  const chat = new SeatChat({ x: -stage.width / 2, y: stage.height / 2 })
  stage.root.add(chat)
  chat.showChat(['Ai', 'Chơi thì chơi ko chơi thì té'])
  const [line] = chat.node.children
  const { x, y } = stage.root.fromWorld(line!.toWorld())
  expect(x - line!.width / 2).toBeGreaterThan(-stage.width / 2)
  expect(y + line!.height / 2).toBeLessThan(stage.height / 2)
})
