import { afterEach, beforeAll, expect, test } from 'vitest'
import { popupWindow } from '#core/kit/PopupWindow'
import { openStage } from '#core/testing'
import { loop } from '#engine/loop'
import { everywhere, Node } from '#engine/node'
import { stage } from '#engine/stage'
import { PopupHost } from './PopupHost'

const SicboPopupController = new PopupHost<'graph'>()

function openTable() {
  const table = new Node({ pin: everywhere })
  stage.root.add(table)
  const popup = (title: string) => () => popupWindow({ title, content: new Node() })
  SicboPopupController.setPopupView(table, { help: popup('HƯỚNG DẪN'), graph: popup('SOI CẦU') })
  return table
}

const pressClose = (name: 'help' | 'graph') => SicboPopupController.get(name)!.call('close')

beforeAll(() => openStage())
afterEach(() => stage.root.destroyChildren())

test('two quick presses open only one popup', () => {
  const table = openTable()
  SicboPopupController.createHelpView()
  SicboPopupController.createHelpView()
  expect(table.children).toHaveLength(1)
  pressClose('help')
  loop.step(0.13)
  expect(table.children).toHaveLength(0)
})

test('a popup that is opened again while it closes stays open', () => {
  const table = openTable()
  SicboPopupController.show('graph')
  pressClose('graph')
  loop.step(0.05)
  SicboPopupController.show('graph')
  loop.step(0.2)
  expect(table.children).toHaveLength(1)
})

test('the popups close with their window, and can be opened again over the next one', () => {
  const first = openTable()
  SicboPopupController.createHelpView()
  first.destroy()
  expect(SicboPopupController.get('help')).toBeNull()
  const second = openTable()
  SicboPopupController.createHelpView()
  // This table has no top list.
  SicboPopupController.createTopView()
  expect(second.children).toHaveLength(1)
})
