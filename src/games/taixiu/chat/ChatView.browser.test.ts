/*
 * Runs the two chats in a browser against a fake socket that takes the place of WebSocket. A test
 * adds a view to the stage, waits until a new socket exists, and then plays the server by opening
 * it and pushing messages. What the view sent is read from the socket, and what it shows is read
 * from the rich texts on the stage. Each test must wait for its own socket, because the variable
 * for the newest one is shared.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { getServiceId } from '#core/config/services'
import { answers, fill, leaveStage, openStage, press, standInForPortal } from '#core/testing'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { RichText } from '#engine/widgets/richText'
import { TaiXiuController } from '../TaiXiuController'
import { ChatView, ChatView2 } from './ChatView'

/** The server's side of the newest connection. */
let server: FakeSocket

class FakeSocket extends EventTarget {
  static readonly OPEN = 1
  readyState = 0
  readonly calls: { M: string; A?: unknown[] }[] = []

  /**
   * Registers itself, so that a test can reach the socket which the view's own code has created.
   */
  constructor() {
    super()
    server = this
  }
  send(text: string) {
    const call = JSON.parse(text)
    // PingPong calls are not recorded, so the tests can compare the exact list of calls.
    if (call.M !== 'PingPong') this.calls.push(call)
  }
  open() {
    this.readyState = FakeSocket.OPEN
    this.dispatchEvent(new Event('open'))
  }
  /**
   * Wraps a call as the hub sends it: push('receiveMessage', m) arrives as
   * {"M":[{"M":"receiveMessage","A":[m]}]}.
   */
  push(M: string, ...A: unknown[]) {
    this.dispatchEvent(new MessageEvent('message', { data: JSON.stringify({ M: [{ M, A }] }) }))
  }
  close() {
    this.readyState = 3
  }
}

/**
 * Stops at a node with a rich text. Inactive children are skipped together with everything below
 * them, so hidden rows do not count.
 */
const rowsIn = (node: Node): Node[] =>
  node.get(RichText) ? [node] : node.children.filter(child => child.active).flatMap(rowsIn)
/** Sorted from the top, because rows are used again and can be in any order. */
const linesIn = (node: Node) =>
  rowsIn(node)
    .sort((a, b) => b.y - a.y)
    .map(row => row.get(RichText)!.text)
const field = () => document.querySelector<HTMLInputElement>('input[aria-label="Nhập tin nhắn"]')!

beforeAll(() => openStage())
beforeEach(() => {
  standInForPortal()
  vi.stubGlobal('WebSocket', FakeSocket)
  answers.negotiate = async () => ({ ConnectionToken: 'chat' })
})
afterEach(() => {
  leaveStage()
  vi.unstubAllGlobals()
})

async function show(view: ChatView) {
  // The socket is created some time after the view is added. Comparing with the previous one keeps
  // a test from using the socket of the test before it.
  const before = server
  stage.root.add(view)
  await expect.poll(() => server !== before).toBe(true)
  return view
}

/**
 * Covers a plain message, portal messages for this edition and for another one, a missing name and
 * a missing text.
 */
const messages = [
  { n: 'An', c: 'chào <b>' },
  { n: 'Nhà', c: 'cho chúng ta', ad: true, s: getServiceId() },
  { n: 'Nhà', c: 'cho người khác', ad: true, s: 99 },
  { n: null, c: 'không tên' },
  { n: 'An', c: null },
]

test('keeps a text that could not be sent, and sends it when the connection is back', async () => {
  await show(new ChatView(TaiXiuController))
  fill({ 'Nhập tin nhắn': 'Tài!' })
  field().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
  // The socket is not open yet, so nothing is sent and the text remains in the field.
  expect([field().value, server.calls]).toEqual(['Tài!', []])
  server.open()
  press('GỬI')
  // RegisterChat comes first because the view registers as soon as the connection opens.
  expect(server.calls.map(({ M, A }) => [M, A?.[0]])).toEqual([
    ['RegisterChat', 'taixiu'],
    ['SendMessage', 'Tài!'],
  ])
  expect(field().value).toBe('')
})

test('shows the newest lines, and only those messages of the portal that are for this edition', async () => {
  const view = await show(new ChatView(TaiXiuController))
  view.node.height = 300
  loop.step(0)
  server.open()
  server.push('listLastMessages', JSON.stringify(messages))
  server.push('receiveMessage', { n: 'BINH', c: 'xỉu' })
  // The message for edition 99 is missing, names are in lower case, and a null name or text leaves
  // its part empty.
  expect(linesIn(view.node)).toEqual(['an: chào <b>', 'nhà: cho chúng ta', 'không tên', 'an: ', 'binh: xỉu'])
  // Hiding the view closes its session and clears the lines. Showing it again starts a new
  // connection, which has not delivered anything yet.
  view.node.active = false
  view.node.active = true
  expect(linesIn(view.node)).toEqual([])
})

test("the smaller chat shows fifteen lines, and the portal's messages to all editions", async () => {
  const view = await show(new ChatView2(TaiXiuController))
  view.node.height = 900
  loop.step(0)
  server.open()
  // The repeated message is addressed to edition 99, which ChatView would leave out. Twenty are
  // sent to prove the limit of fifteen.
  server.push('listLastMessages', JSON.stringify(Array(20).fill(messages[2])))
  expect(linesIn(view.node)).toEqual(Array(15).fill('Nhà: cho người khác'))
})
