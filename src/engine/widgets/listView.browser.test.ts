/*
 * Runs `ListView` on a real stage in a browser and checks which records its rows show after
 * filling, scrolling, adding and failing. Each test opens a list, changes its records or its
 * scroll offset, and reads the active rows back from top to bottom as "index record". The stage
 * and its sheet are loaded once, while the lists are destroyed after each test.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { loadSheet } from '#assets/sheets'
import { Component } from '../component'
import { loop } from '../loop'
import { Node } from '../node'
import { stage } from '../stage'
import { faultsDuring } from '../testing'
import { type ListRow, ListView, type ListViewProps } from './listView'

let made = 0

/**
 * Throws before it writes `text`, so a reused row would still hold its former record.
 */
class Row extends Component implements ListRow<string> {
  text = ''
  constructor() {
    super()
    made++
    new Node().attach(this)
  }
  updateItem(item: string, index: number) {
    if (item === 'broken') throw new Error(item)
    this.text = `${index} ${item}`
  }
}

/**
 * Resets `made`, so the count covers this list alone. The defaults show exactly five rows at
 * offset 0, as 200 / 40 = 5, and `props` can override them.
 */
function open(props: Partial<ListViewProps<string>> = {}) {
  made = 0
  const list = new ListView<string>({ width: 300, height: 200, rowHeight: 40, makeRow: () => new Row(), ...props })
  stage.root.add(list)
  return list
}

/** The rows that a player sees, from the top. */
const seen = (list: ListView<string>) =>
  list.scrollView.content.children
    .filter(node => node.active)
    .sort((a, b) => b.y - a.y)
    .map(node => node.get(Row)!.text)

const records = (count: number) => Array.from({ length: count }, (_, i) => `r${i}`)

beforeAll(async () => {
  const element = document.body.appendChild(document.createElement('main'))
  element.style.cssText = 'position:fixed;inset:0'
  await Promise.all([stage.open({ element }), loadSheet('ui')])
})
afterEach(() => stage.root.destroyChildren())

test('a list of a thousand records creates only as many rows as can be seen', () => {
  const list = open()
  list.initialize(records(1000))
  expect(seen(list)).toEqual(['0 r0', '1 r1', '2 r2', '3 r3', '4 r4'])
  // Steps of 27 do not divide the row height of 40, so the list also stops with rows cut at both
  // edges.
  for (let offset = 0; offset <= list.scrollView.furthest; offset += 27) list.scrollView.offset = offset
  list.scrollView.scrollToEnd()
  expect(seen(list)).toEqual(['995 r995', '996 r996', '997 r997', '998 r998', '999 r999'])
  list.scrollView.offset = 60
  expect(seen(list)).toEqual(['1 r1', '2 r2', '3 r3', '4 r4', '5 r5', '6 r6'])
  // At offset 60 the view spans 60 to 260 and touches records 1 to 6. Six rows are therefore the
  // maximum, and all later ones must be reused.
  expect(made).toBe(6)
})

test('rows can have different heights, with space between them', () => {
  const list = open({ rowHeight: item => (item === 'r1' ? 100 : 40), spacing: 10 })
  list.initialize(records(10))
  expect(seen(list)).toEqual(['0 r0', '1 r1', '2 r2'])
  // Ten records have only nine gaps, because no space follows the last one.
  expect(list.scrollView.furthest).toBe(9 * 40 + 100 + 9 * 10 - 200)
  // Record 1 begins at 50, and with its spacing it ends at 160. At 159 it still counts as visible,
  // at 160 no longer.
  list.scrollView.offset = 159
  expect(seen(list)[0]).toBe('1 r1')
  list.scrollView.offset = 160
  expect(seen(list)[0]).toBe('2 r2')
})

test('a chat stays at its newest line, unless the player has scrolled to older ones', () => {
  const list = open({ followEnd: true })
  list.initialize(records(20))
  expect(seen(list).at(-1)).toBe('19 r19')
  list.addLast('new', 20)
  expect(seen(list).at(-1)).toBe('19 new')
  expect(list.length).toBe(20)
  list.scrollView.offset = 200
  // Drops the index, because removing the oldest record lowers each index by one while the records
  // in view stay the same.
  const reading = seen(list).map(text => text.split(' ')[1])
  list.addLast('newer', 20)
  expect(seen(list).map(text => text.split(' ')[1])).toEqual(reading)
})

test('a new record at the beginning is shown at once, but does not move a list that was scrolled', () => {
  const list = open()
  list.initialize(records(20))
  list.addFirst('new', 20)
  expect(seen(list)[0]).toBe('0 new')
  list.scrollView.offset = 120
  const reading = seen(list).map(text => text.split(' ')[1])
  list.addFirst('newer', 20)
  // The offset grows from 120 to 160, by the height of the new record.
  expect(seen(list).map(text => text.split(' ')[1])).toEqual(reading)
})

test('a record that cannot be written leaves only its own place empty, and its error is reported', () => {
  const list = open()
  // Fills the rows first, so that the failing record gets a used row.
  list.initialize(records(3))
  expect(faultsDuring(() => list.initialize(['a', 'broken', 'c']))).toEqual([new Error('broken')])
  expect(seen(list)).toEqual(['0 a', '2 c'])
  list.initialize(records(3))
  expect(seen(list)).toEqual(['0 r0', '1 r1', '2 r2'])
})

test('a shorter list starts at its beginning, and an empty one shows nothing', () => {
  const list = open()
  list.initialize(records(100))
  list.scrollView.scrollToEnd()
  list.initialize(records(2))
  loop.step(0.1)
  expect(seen(list)).toEqual(['0 r0', '1 r1'])
  list.resetList()
  expect(seen(list)).toEqual([])
})
