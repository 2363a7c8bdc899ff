import type { Node } from './node'

/** Nodes that cover the window, such as the dimmed ground of a popup. */
export const covers = new Set<Node>()

/** A window that closes by itself may do so just before the player presses one of its buttons. */
const surprise = { quiet: 500, lasts: 300 }
let touchedAt = Infinity
let surprisedAt = -Infinity
let uncoveredAt = -Infinity

/** Call it when the cover disappears. */
export function uncover(node: Node) {
  if (!covers.delete(node)) return
  uncoveredAt = performance.now()
  if (uncoveredAt - touchedAt > surprise.quiet) surprisedAt = uncoveredAt
}

/** When the last cover disappeared. Since then the player can touch what lay behind it. */
export const lastUncovered = () => uncoveredAt

/** `time` is when the finger touched the screen. A busy page hears of it later. */
export function noteTouch(time: number) {
  touchedAt = time
}

export const lastTouch = () => touchedAt

/** False when a window has just closed by itself: then the newest touch was meant for that window, not for what lay behind. */
export const isTouchMeant = () => touchedAt - surprisedAt > surprise.lasts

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
