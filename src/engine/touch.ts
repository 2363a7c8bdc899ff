import type { Container, FederatedPointerEvent } from 'pixi.js'
import type { Node } from './node'

export interface TouchHandlers {
  start?(x: number, y: number): void
  /**
   * Called with the way of the finger since the last call and with its place. Both are in units of the parent, with y
   * upwards.
   */
  move?(dx: number, dy: number, x: number, y: number): void
  /** Called when the finger is lifted, on the node or outside it. */
  end?(x: number, y: number): void
  cancel?(): void
}

/**
 * The node that is being dragged. Several nodes under the finger may want it: the first to call `claimTouch` gets it,
 * and that is the innermost.
 */
let claimedBy: Node | null = null

export const claimTouch = (node: Node) => {
  claimedBy ??= node
  return claimedBy === node
}

/** True when the finger drags another node. Then it is not a press on this one. */
export const isDragged = (node: Node) => claimedBy !== null && claimedBy !== node

interface Follower {
  view: Container
  move(event: FederatedPointerEvent): void
  cancel(): void
}

/** The nodes that follow each finger, the innermost first. */
const followers = new Map<number, readonly Follower[]>()

/** Calls the innermost node first, because the first one to claim the touch keeps it. */
function tell(event: FederatedPointerEvent) {
  for (const follower of followers.get(event.pointerId) ?? []) if (!follower.view.destroyed) follower.move(event)
}

/**
 * A phone takes a touch away for its own gestures and messages. PixiJS does not tell that, and the touched button would
 * wait for the finger for ever.
 */
export function cancelTouch({ pointerId }: PointerEvent) {
  for (const follower of followers.get(pointerId) ?? []) follower.cancel()
}

/** Only the outermost node listens to PixiJS, for all of them: the inner ones may be hidden while the finger moves. */
function setFollowers(finger: number, next: readonly Follower[]) {
  followers.get(finger)?.at(-1)?.view.off('globalpointermove', tell)
  next.at(-1)?.view.on('globalpointermove', tell)
  if (next.length) followers.set(finger, next)
  else followers.delete(finger)
}

/**
 * Follows one finger, from its touch on the node until it is lifted anywhere. Returns a function that stops listening.
 */
export function onTouch(node: Node, handlers: TouchHandlers): () => void {
  const { view } = node
  let finger: number | null = null
  let last = { x: 0, y: 0 }
  const at = (event: FederatedPointerEvent) => {
    const { x, y } = (node.parent ?? node).fromWorld({ x: event.global.x, y: -event.global.y })
    return { x, y }
  }
  const follower: Follower = {
    view,
    move: event => {
      const now = at(event)
      const [dx, dy] = [now.x - last.x, now.y - last.y]
      last = now
      if (dx !== 0 || dy !== 0) handlers.move?.(dx, dy, now.x, now.y)
    },
    cancel: () => {
      leave()
      handlers.cancel?.()
    },
  }
  const leave = () => {
    if (finger === null) return
    const others = (followers.get(finger) ?? []).filter(one => one !== follower)
    setFollowers(finger, others)
    finger = null
  }
  // PixiJS calls this for the innermost node first.
  const down = (event: FederatedPointerEvent) => {
    if (finger !== null && finger !== event.pointerId) return
    leave()
    finger = event.pointerId
    const alive = (followers.get(finger) ?? []).filter(one => !one.view.destroyed)
    setFollowers(finger, [...alive, follower])
    claimedBy = null
    last = at(event)
    handlers.start?.(last.x, last.y)
  }
  const up = (event: FederatedPointerEvent) => {
    if (event.pointerId !== finger) return
    leave()
    const { x, y } = at(event)
    handlers.end?.(x, y)
  }
  view.eventMode = 'static'
  view.on('pointerdown', down)
  view.on('pointerup', up)
  view.on('pointerupoutside', up)
  return () => {
    leave()
    if (view.destroyed) return
    view.off('pointerdown', down)
    view.off('pointerup', up)
    view.off('pointerupoutside', up)
  }
}
