import type { Node } from '../node'

/** Nodes whose children must be placed before the next picture. */
const waiting = new Set<Node>()

export function requestLayout(node: Node) {
  if (node.alive && (node.layout || node.children.some(child => child.pin))) waiting.add(node)
}

export const dropLayout = (node: Node) => waiting.delete(node)

const depthOf = (node: Node): number => (node.parent ? depthOf(node.parent) + 1 : 0)

/** The nodes that changed since the last call. Inner nodes come first, because outer sizes depend on them. */
export function takeWaiting(): Node[] {
  const nodes = [...waiting].sort((a, b) => depthOf(b) - depthOf(a))
  waiting.clear()
  return nodes
}
