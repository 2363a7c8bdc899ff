import type { Node } from '#engine/node'

/** Shows one of several groups that share a place. The others go first, so that they can hand on what they keep. */
export function showOnly<Name extends string>(groups: Readonly<Record<Name, Node>>, shown: Name) {
  for (const [name, node] of Object.entries<Node>(groups)) if (name !== shown) node.active = false
  groups[shown].active = true
}
