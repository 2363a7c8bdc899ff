import type { Node } from './node'

/** Nodes that cover the window, such as the dimmed ground of a popup. */
export const covers = new Set<Node>()

const hidden = new Set<Node>()

/** What a finger cannot reach under a cover, keys and screen readers shall not reach either. */
export function hideCovered() {
  for (const node of hidden) node.view.accessibleChildren = true
  hidden.clear()
  for (const cover of covers)
    for (let node = cover; node.parent; node = node.parent)
      for (const sibling of node.parent.children) {
        if (sibling === node) break
        sibling.view.accessibleChildren = false
        hidden.add(sibling)
      }
}
