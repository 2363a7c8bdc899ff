/*
 * Opens one of nine mails in a laid-out list and checks that the list scrolls only when needed.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest'
import { answers, button, leaveStage, openStage, press, standInForPortal } from '#core/testing'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { MailStatus } from './commands'
import { InboxView } from './InboxView'

beforeAll(() => openStage())
beforeEach(standInForPortal)
afterEach(leaveStage)

/**
 * World y grows upwards, so the lower edge is the upper one minus the height, and "greater" means
 * higher on the stage.
 */
const upperEdge = (node: Node) => node.toWorld({ x: 0, y: -node.box.y }).y
const lowerEdge = (node: Node) => upperEdge(node) - node.height

// With 3 lines, the button at the end of the mail must be in sight. 60 lines do not fit, so there
// the head of the mail is checked instead.
test.each([
  { place: 'in the middle', at: 2, lines: 3, scrolls: false, seen: 'Xóa thư' },
  { place: 'at the lower edge', at: 6, lines: 3, scrolls: true, seen: 'Xóa thư' },
  { place: 'at the lower edge, with a very long text,', at: 6, lines: 60, scrolls: true, seen: 'Đóng thư: 6' },
])('a mail that is opened $place can be read at once', async ({ at, lines, scrolls, seen }) => {
  // The mails are already READ, so opening one sends no change of status.
  const mail = (ID: number) => ({ ID, Title: String(ID), Content: 'Thư\n'.repeat(lines), Status: MailStatus.READ })
  answers.GetUserMail = async () => ({ ResponseCode: 1, List: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(mail) })
  const inbox = new InboxView()
  stage.root.add(inbox)
  await expect.poll(() => button('Mở thư: 9')).toBeTruthy()
  loop.step(0.016)
  const before = upperEdge(button('Mở thư: 1'))
  press(`Mở thư: ${at}`)
  loop.step(0.1)
  loop.step(0.5)
  // Mail 1 lies above the opened one, so its edge rises only if the list has scrolled.
  expect(upperEdge(button('Mở thư: 1')) > before).toBe(scrolls)
  expect(upperEdge(button(`Đóng thư: ${at}`))).toBeLessThanOrEqual(upperEdge(inbox.node))
  expect(lowerEdge(button(seen))).toBeGreaterThan(lowerEdge(inbox.node))
})
