import { noteUncovered } from './meant'
import type { Node } from './node'

/** Nodes that cover the window, such as the dimmed ground of a popup. */
export const covers = new Set<Node>()

/** Call it when the cover disappears. */
export function uncover(node: Node) {
  if (covers.delete(node)) noteUncovered()
}

const hidden = new Set<Node>()

/** A button under a cover cannot be touched. This hides it from the keyboard and from screen readers, too. */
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
