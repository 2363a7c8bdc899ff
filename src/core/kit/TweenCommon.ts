import { type TextTarget, writeNumber } from '#core/balance/LabelIncrement'
import { Tool } from '#core/tool'
import type { Node } from '#engine/node'
import { type Tween, tween } from '#engine/tween'

/** A label together with its node. */
interface CountingLabel extends TextTarget {
  readonly node: Node
}

const counts = new WeakMap<CountingLabel, Tween>()

/**
 * Counts a label from its present number to another. If it is still counting, the new count starts from the shown
 * number. A label that cannot be seen gets the new number at once.
 */
export function numberTo(
  label: CountingLabel,
  value: number,
  seconds: number,
  format: (value: number) => string = Tool.formatNumber,
) {
  counts.get(label)?.stop()
  if (!label.node.activeInTree) {
    writeNumber(label, format(value), false)
    return
  }
  const from = Tool.removeDot(label.text) || 0
  const count = tween(label.node).run(seconds, share => {
    writeNumber(label, format(Math.trunc(from + (value - from) * share)), share < 1)
  })
  counts.set(label, count)
}
