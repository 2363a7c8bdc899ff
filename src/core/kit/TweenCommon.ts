import { type TextTarget, writeNumber } from '#core/balance/LabelIncrement'
import { Tool } from '#core/tool'
import type { Node } from '#engine/node'
import { type Tween, tween } from '#engine/tween'

/** A label on its node. */
interface CountingLabel extends TextTarget {
  readonly node: Node
}

const counts = new WeakMap<CountingLabel, Tween>()

/**
 * Counts a label from the number that it shows to another. A label has one count at a time: a new one takes over where
 * the old one stands. What nobody sees takes its end at once.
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
