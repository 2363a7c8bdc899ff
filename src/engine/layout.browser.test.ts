/*
 * Builds small trees of nodes, lets the loop place them with a step of 0 seconds, and compares the
 * places as text. Places are read back as distances from the parent's upper left corner, so the
 * expected numbers do not depend on anchors. The later tests change a tree that is already placed
 * and check what moves and what must stay.
 */
import { expect, it } from 'vitest'
import { type BoxProps, column, type GridProps, grid, row, stack } from './layout'
import { loop } from './loop'
import { Node, type NodeProps } from './node'
import { label } from './widgets/label'

const box = (width: number, height: number, props: NodeProps = {}) => new Node({ width, height, ...props })

/** Left, top, width and height, from the parent's left upper corner. */
function place(node: Node) {
  const { box, width, height } = node
  const outer = node.parent!.box
  // A node's y grows upwards but its box is measured downwards, hence the minus sign.
  return [node.x + box.x - outer.x, -node.y + box.y - outer.y, width, height].map(Math.round)
}

function arranged(node: Node) {
  loop.step(0)
  return node.children.map(child => place(child).join(' '))
}

const three = () => [box(10, 10), box(20, 40), box(30, 20)]

// The children need 60 by 40. In a width of 100, `between` divides the spare 40 into two parts of
// 20, so the second child starts at 10 + 20 = 30 and the third at 30 + 20 + 20 = 70.
it.each<[string, BoxProps, number[], string[]]>([
  ['as wide as its children', { gap: 5 }, [70, 40], ['0 15 10 10', '15 0 20 40', '40 10 30 20']],
  ['padded', { padding: [1, 2, 3, 4] }, [66, 44], ['4 16 10 10', '14 1 20 40', '34 11 30 20']],
  ['at the end', { width: 100, justify: 'end', align: 'end' }, [100, 40], ['40 30 10 10', '50 0 20 40', '70 20 30 20']],
  ['spread', { width: 100, justify: 'between', align: 'start' }, [100, 40], ['0 0 10 10', '30 0 20 40', '70 0 30 20']],
  ['stretched', { height: 50, padding: 5, align: 'stretch' }, [70, 50], ['5 5 10 40', '15 5 20 40', '35 5 30 40']],
])('puts children into a row: %s', (_, props, size, places) => {
  const node = row(props, three())
  expect(arranged(node)).toEqual(places)
  expect([node.width, node.height]).toEqual(size)
})

it('puts children below one another, and gives the free height to those with `grow`', () => {
  const node = column({ height: 200, gap: 10, align: 'start' }, [
    box(10, 20),
    box(10, 5, { grow: 1 }),
    box(10, 5, { grow: 2 }),
    null,
  ])
  // The null child gets no gap. 200 - 20 for two gaps - 20 for the fixed child leaves 160, shared
  // 1 to 2: 53.3 and 106.7.
  expect(arranged(node)).toEqual(['0 0 10 20', '0 30 10 53', '0 93 10 107'])
})

// Cells are 30 by 40. In a width of 75, floor((75 + 5) / 35) gives 2 columns, which fill 65.
// Centring them indents by 5, and the first child stands another 10 inside its cell.
it.each<[string, GridProps, number[], string[]]>([
  ['that fit its width', { width: 75, gap: 5 }, [75, 85], ['15 15 10 10', '45 0 20 40', '5 55 30 20']],
  ['of a number', { columns: 3, gap: 0, lineGap: 9 }, [90, 40], ['10 15 10 10', '35 0 20 40', '60 10 30 20']],
])('puts children into lines of cells: %s', (_, props, size, places) => {
  const node = grid({ justify: 'center', ...props }, three())
  expect(arranged(node)).toEqual(places)
  expect([node.width, node.height]).toEqual(size)
})

it('keeps pinned children at the edges of their parent, with any anchor', () => {
  const node = stack({ width: 200, height: 100, anchor: [0, 1] }, [
    box(20, 10, { pin: { left: 5, top: 5 } }),
    box(20, 10, { pin: { right: 5, bottom: 5 }, anchor: 0 }),
    box(20, 10, { pin: { left: 10, right: 10 } }),
    box(20, 10, { x: 100, y: -50 }),
  ])
  // The anchor [0, 1] puts the parent's origin in its upper left corner, so the unpinned child's
  // centre is at 100, 50 and its corner at 90, 45.
  expect(arranged(node)).toEqual(['5 5 20 10', '175 85 20 10', '10 45 180 10', '90 45 20 10'])
  node.resize(300, 100)
  expect(arranged(node)).toEqual(['5 5 20 10', '275 85 20 10', '10 45 280 10', '90 45 20 10'])
})

it('places children again in the same frame when one appears, disappears or changes', () => {
  const name = label({ text: 'An' })
  const hidden = box(50, 10, { active: false })
  const inner = row({}, [name, hidden])
  const node = column({ padding: 10 }, [inner, box(10, 10)])
  loop.step(0)
  const before = node.width
  expect(before).toBe(name.node.width + 20)

  name.text = 'Nguyễn Thị Ánh'
  hidden.active = true
  loop.step(0)
  // 70 is the padding of 20 plus the box of 50 that has appeared. The outer column must follow the
  // inner row within one step.
  expect(node.width).toBe(name.node.width + 70)
  expect(node.width).toBeGreaterThan(before + 50)
  name.node.destroy()
  inner.add(box(7, 7))
  loop.step(0)
  expect(node.width).toBe(77)
})

it('does not move children when only their scale changes', () => {
  const pressed = box(40, 40)
  const menu = row({ pin: { right: 10, top: 10 } }, [pressed, box(20, 20)])
  const node = stack({ width: 200, height: 100 }, [menu])
  loop.step(0)
  const before = [menu, ...menu.children].map(place)
  pressed.scale = 0.9
  menu.scaleY = 0.6
  // `menu` fits its children, so the layout has to bring back 60 by 40 and place it from the right
  // edge again, while both scales are still changed.
  menu.resize(1, 1)
  loop.step(0)
  expect([menu, ...menu.children].map(place)).toEqual(before)
  expect(node.children).toEqual([menu])
})
