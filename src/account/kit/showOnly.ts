import type { Node } from '#engine/node'

/**
 * Shows one of several groups. The others are hidden first: when they hide, they store values that the new one may
 * read.
 */
export function showOnly<Name extends string>(groups: Readonly<Record<Name, Node>>, shown: Name) {
  for (const [name, node] of Object.entries<Node>(groups)) if (name !== shown) node.active = false
  groups[shown].active = true
}
