import type { Component } from '#engine/component'
import { Node } from '#engine/node'

/**
 * The open windows, by name. There is only one of each kind. All have the same parent, so that their z can be compared.
 */
export class OpenWindows {
  private readonly nodes = new Map<string, Node>()
  private parent: Node | null = null

  /** Sets a new parent. The windows of the old parent were destroyed with it. */
  setParent(parent: Node) {
    this.parent = parent
  }

  get(id: string): Node | null {
    const node = this.nodes.get(id)
    return node?.alive ? node : null
  }

  /** Brings an open window to the front and calls its `reopened`. Returns false when it is not open. */
  raise(id: string): boolean {
    const node = this.get(id)
    node?.toFront()
    node?.call('reopened')
    return node !== null
  }

  mount(id: string, window: Node | Component): Node {
    const node = window instanceof Node ? window : window.node
    this.nodes.set(id, node)
    this.parent?.add(node)
    return node
  }

  close(id: string) {
    this.get(id)?.destroy()
    this.nodes.delete(id)
  }

  closeAll() {
    for (const id of [...this.nodes.keys()]) this.close(id)
  }
}
