import type { Node } from '../node'

/** Nodes whose children must be placed again before the next picture. */
const waiting = new Set<Node>()

export function requestLayout(node: Node) {
  if (node.alive && (node.layout || node.children.some(child => child.pin))) waiting.add(node)
}

export const dropLayout = (node: Node) => waiting.delete(node)

const depthOf = (node: Node): number => (node.parent ? depthOf(node.parent) + 1 : 0)

/** What changed since the last call, innermost first, since a row's size follows from what it holds. */
export function takeWaiting(): Node[] {
  const nodes = [...waiting].sort((a, b) => depthOf(b) - depthOf(a))
  waiting.clear()
  return nodes
}
