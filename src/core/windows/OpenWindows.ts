import type { Component } from '#engine/component'
import { Node } from '#engine/node'

/** Windows that stand open, by name: one of each kind at a time, all on one parent so that their layers count. */
export class OpenWindows {
  private readonly nodes = new Map<string, Node>()
  private parent: Node | null = null

  /** Windows on an older parent are gone with it. */
  setParent(parent: Node) {
    this.parent = parent
  }

  get(id: string): Node | null {
    const node = this.nodes.get(id)
    return node?.alive ? node : null
  }

  /** Brings an open window forward and tells it, since it may have to start anew. False when there is none. */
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
