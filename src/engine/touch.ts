import type { FederatedPointerEvent } from 'pixi.js'
import type { Node } from './node'

export interface TouchHandlers {
  start?(x: number, y: number): void
  /** How far the finger went since the last call, and where it is, in the parent's units, y up. */
  move?(dx: number, dy: number, x: number, y: number): void
  /** Lifted, on the node or off it. */
  end?(x: number, y: number): void
  cancel?(): void
}

/** The node that moves with the finger now. Whoever claims the touch first, the innermost, keeps it. */
let claimedBy: Node | null = null

export const claimTouch = (node: Node) => {
  claimedBy ??= node
  return claimedBy === node
}

/** True when the finger became a drag of another node, so that it is no press. */
export const isDragged = (node: Node) => claimedBy !== null && claimedBy !== node

/** Follows one finger from its touch on the node until it is lifted anywhere. Returns the end of listening. */
export function onTouch(node: Node, handlers: TouchHandlers): () => void {
  const { view } = node
  let finger: number | null = null
  let last = { x: 0, y: 0 }
  const at = (event: FederatedPointerEvent) => {
    const { x, y } = (node.parent ?? node).fromWorld({ x: event.global.x, y: -event.global.y })
    return { x, y }
  }
  const down = (event: FederatedPointerEvent) => {
    if (finger !== null) return
    finger = event.pointerId
    claimedBy = null
    last = at(event)
    handlers.start?.(last.x, last.y)
  }
  const move = (event: FederatedPointerEvent) => {
    if (event.pointerId !== finger) return
    const now = at(event)
    const [dx, dy] = [now.x - last.x, now.y - last.y]
    last = now
    if (dx !== 0 || dy !== 0) handlers.move?.(dx, dy, now.x, now.y)
  }
  const up = (event: FederatedPointerEvent) => {
    if (event.pointerId !== finger) return
    finger = null
    const { x, y } = at(event)
    handlers.end?.(x, y)
  }
  const cancel = (event: FederatedPointerEvent) => {
    if (event.pointerId !== finger) return
    finger = null
    handlers.cancel?.()
  }
  view.eventMode = 'static'
  view.on('pointerdown', down)
  view.on('globalpointermove', move)
  view.on('pointerup', up)
  view.on('pointerupoutside', up)
  view.on('pointercancel', cancel)
  return () => {
    if (view.destroyed) return
    view.off('pointerdown', down)
    view.off('globalpointermove', move)
    view.off('pointerup', up)
    view.off('pointerupoutside', up)
    view.off('pointercancel', cancel)
  }
}
