/*
 * Runs the two dialogs on a real stage, pressing their buttons by caption and reading their
 * labels. Each test adds its own dialog, and the stage is emptied after it.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import type { Node } from '#engine/node'
import { stage } from '#engine/stage'
import { within } from '#engine/testButtons'
import { Button } from '#engine/widgets/button'
import { Label } from '#engine/widgets/label'
import { AlertDialog, ConfirmDialog } from './dialogs'

/**
 * Fails if no button has this text. The loop then advances 0.13 seconds, before the tests look at
 * what closing has caused.
 */
const press = (dialog: { node: Node }, text: string) => {
  const buttons = [...within(dialog.node)].map(node => node.get(Button))
  buttons.find(button => button?.text === text)!.press()
  loop.step(0.13)
}
const reads = (dialog: { node: Node }) => [...within(dialog.node)].map(node => node.get(Label)?.text)

beforeAll(() => openStage())
afterEach(() => stage.root.destroyChildren())

test('queued messages are shown one after another', () => {
  const dialog = new AlertDialog()
  stage.root.add(dialog)
  const closed: string[] = []
  const alert = (message: string) => ({ message, onDismissed: () => closed.push(message) })
  for (const message of ['một', 'hai']) dialog.showMsg(alert(message), { queued: true })
  // Not queued, yet it waits: "một" is open and still in the queue with "hai", so "ba" goes behind
  // them.
  dialog.showMsg(alert('ba'))
  for (const message of ['một', 'hai', 'ba']) {
    expect(reads(dialog)).toContain(message)
    press(dialog, 'Đóng')
    expect(closed.at(-1)).toBe(message)
  }
  expect(dialog.node.active).toBe(false)
})

test('a question returns which button was pressed', () => {
  const dialog = new ConfirmDialog()
  stage.root.add(dialog)
  const answers: boolean[] = []
  // The same dialog is asked twice. The second answer is false only because `ask` resets the
  // confirmation left by the first.
  for (const button of ['Đồng ý', 'Hủy']) {
    dialog.ask('Rời bàn?', answer => answers.push(answer))
    press(dialog, button)
  }
  expect(answers).toEqual([true, false])
})
