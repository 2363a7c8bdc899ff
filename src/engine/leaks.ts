import type { Node } from './node'
import { stage } from './stage'

export const nodesIn = (node: Node): number => node.children.reduce((sum, child) => sum + nodesIn(child), 1)

/** Counts what must not grow when windows open and close: nodes, HTML elements, listeners of the page, sockets. */
export function watchLeaks() {
  const held = { listeners: 0, sockets: 0 }
  for (const target of [window, document]) {
    const { addEventListener, removeEventListener } = target
    target.addEventListener = (...args: Parameters<typeof addEventListener>) => {
      held.listeners++
      addEventListener.apply(target, args)
    }
    target.removeEventListener = (...args: Parameters<typeof removeEventListener>) => {
      held.listeners--
      removeEventListener.apply(target, args)
    }
  }
  const Original = window.WebSocket
  window.WebSocket = class extends Original {
    constructor(...args: ConstructorParameters<typeof Original>) {
      super(...args)
      held.sockets++
      this.addEventListener('close', () => held.sockets--)
    }
  }
  return () => ({ nodes: nodesIn(stage.root), elements: document.querySelectorAll('*').length, ...held })
}

/**
 * Opens and closes something several times and returns what grew. The first rounds do not count: they may load pictures
 * or fill pools.
 */
export async function leaksOf(count: ReturnType<typeof watchLeaks>, openAndClose: () => unknown, times = 20) {
  for (let i = 0; i < 3; i++) await openAndClose()
  const before = count()
  for (let i = 0; i < times; i++) await openAndClose()
  return { before, after: count() }
}
