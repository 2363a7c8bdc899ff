import { isolate } from '../isolate'
import type { Node, Pin } from '../node'
import { takeWaiting } from './queue'

export type Align = 'start' | 'center' | 'end' | 'stretch'
export type Justify = 'start' | 'center' | 'end' | 'between'

export interface Layout {
  kind: 'row' | 'column' | 'grid'
  gap: number
  /** Space between the lines of a grid. */
  lineGap: number
  /** Top, right, bottom, left. */
  padding: readonly [number, number, number, number]
  align: Align
  justify: Justify
  /** Only for a grid; 0 means as many as fit into its width. */
  columns: number
  /** True when the node becomes as wide as its children need. */
  fitWidth: boolean
  fitHeight: boolean
}

/** One direction of a layout. With it, rows and columns use the same code. */
interface Axis {
  size: 'width' | 'height'
  cross: 'width' | 'height'
  fit: 'fitWidth' | 'fitHeight'
  fitCross: 'fitWidth' | 'fitHeight'
  /** Padding at the beginning and the end, in this direction and in the other. */
  along: readonly [number, number]
  across: readonly [number, number]
}

const horizontal = { size: 'width', cross: 'height', fit: 'fitWidth', fitCross: 'fitHeight' } as const
const vertical = { size: 'height', cross: 'width', fit: 'fitHeight', fitCross: 'fitWidth' } as const

/**
 * Puts a node's upper left corner at this distance from its parent's upper left corner. The scale is ignored: it only
 * changes in movements, such as a pressed button, and these must not shift anything.
 */
function placeAt(node: Node, left: number, top: number) {
  const { box } = node.parent!
  node.x = box.x + left + node.anchorX * node.width
  node.y = -(box.y + top + (1 - node.anchorY) * node.height)
}

/** Sets a node's width or height. From then on its content does not change it. */
function force(node: Node, size: 'width' | 'height', value: number) {
  if (node.layout) node.layout[size === 'width' ? 'fitWidth' : 'fitHeight'] = false
  if (size === 'width') node.resize(value, node.height)
  else node.resize(node.width, value)
}

const offset = (spare: number, align: Align | Justify) => (align === 'center' ? spare / 2 : align === 'end' ? spare : 0)

function arrangeLine(node: Node, layout: Layout, children: readonly Node[], axis: Axis) {
  const gaps = layout.gap * Math.max(children.length - 1, 0)
  const used = () => children.reduce((sum, child) => sum + child[axis.size], gaps)
  const crossest = Math.max(0, ...children.map(child => child[axis.cross]))
  const [before, after] = axis.along
  const [above, below] = axis.across

  const length = layout[axis.fit] ? used() + before + after : node[axis.size]
  const breadth = layout[axis.fitCross] ? crossest + above + below : node[axis.cross]
  if (axis.size === 'width') node.resize(length, breadth)
  else node.resize(breadth, length)

  const growing = children.filter(child => child.grow > 0)
  if (growing.length > 0 && !layout[axis.fit]) {
    const fixed = children.reduce((sum, child) => sum + (child.grow > 0 ? 0 : child[axis.size]), gaps)
    const shares = growing.reduce((sum, child) => sum + child.grow, 0)
    const spare = Math.max(length - before - after - fixed, 0)
    for (const child of growing) force(child, axis.size, (spare * child.grow) / shares)
  }

  const spare = length - before - after - used()
  const between = layout.justify === 'between' && children.length > 1 ? spare / (children.length - 1) : 0
  let at = before + offset(spare, layout.justify)
  for (const child of children) {
    if (layout.align === 'stretch') force(child, axis.cross, breadth - above - below)
    const side = above + offset(breadth - above - below - child[axis.cross], layout.align)
    if (axis.size === 'width') placeAt(child, at, side)
    else placeAt(child, side, at)
    at += child[axis.size] + layout.gap + between
  }
}

/** All cells are as large as the largest child. Lines are filled one after another. */
function arrangeGrid(node: Node, layout: Layout, children: readonly Node[]) {
  const [top, right, bottom, left] = layout.padding
  const cellWidth = Math.max(1, ...children.map(child => child.width))
  const cellHeight = Math.max(1, ...children.map(child => child.height))
  const fitting = Math.floor((node.width - left - right + layout.gap) / (cellWidth + layout.gap))
  const columns = layout.columns || Math.max(fitting, 1)
  const lines = Math.ceil(children.length / columns)
  const width = columns * (cellWidth + layout.gap) - layout.gap
  const height = Math.max(lines * (cellHeight + layout.lineGap) - layout.lineGap, 0)
  node.resize(
    layout.fitWidth ? width + left + right : node.width,
    layout.fitHeight ? height + top + bottom : node.height,
  )
  const indent = left + offset(node.width - left - right - width, layout.justify)
  children.forEach((child, i) => {
    const x = indent + (i % columns) * (cellWidth + layout.gap) + (cellWidth - child.width) / 2
    const y = top + Math.floor(i / columns) * (cellHeight + layout.lineGap) + (cellHeight - child.height) / 2
    placeAt(child, x, y)
  })
}

function hold(child: Node, pin: Pin) {
  const { width, height } = child.parent!
  const { left, right, top, bottom } = pin
  if (left !== undefined && right !== undefined) force(child, 'width', width - left - right)
  if (top !== undefined && bottom !== undefined) force(child, 'height', height - top - bottom)
  const freeX = width - child.width
  const freeY = height - child.height
  placeAt(
    child,
    left ?? (right === undefined ? freeX / 2 : freeX - right),
    top ?? (bottom === undefined ? freeY / 2 : freeY - bottom),
  )
}

function arrange(node: Node) {
  const { layout } = node
  if (layout) {
    const [top, right, bottom, left] = layout.padding
    const flow = node.children.filter(child => child.active && !child.pin)
    if (layout.kind === 'grid') arrangeGrid(node, layout, flow)
    else if (layout.kind === 'row')
      arrangeLine(node, layout, flow, { ...horizontal, along: [left, right], across: [top, bottom] })
    else arrangeLine(node, layout, flow, { ...vertical, along: [top, bottom], across: [left, right] })
  }
  for (const child of node.children) if (child.pin) hold(child, child.pin)
}

/** The size of a node can depend on the size of another. If they never settle, the loop ends after this many rounds. */
const mostRounds = 50

/** Places the children of all nodes that changed. Called before each picture. */
export function flushLayouts() {
  for (let round = 0; round < mostRounds; round++) {
    const nodes = takeWaiting()
    if (nodes.length === 0) return
    for (const node of nodes) if (node.alive) isolate(() => arrange(node))
  }
}
