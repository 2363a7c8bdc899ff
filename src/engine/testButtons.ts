import type { Node } from './node'
import { stage } from './stage'

/** For tests: the node and all visible ones in it. */
export function* within(node: Node): Generator<Node> {
  if (!node.activeInTree) return
  yield node
  for (const child of node.children) yield* within(child)
}

/** For tests: the uppermost visible button with this caption. */
export function button(caption: string): Node {
  const found = [...within(stage.root)].findLast(({ view }) => view.accessibleTitle === caption)
  if (!found) throw new Error(`No button "${caption}"`)
  return found
}
export const press = (caption: string) => button(caption).call('press')
