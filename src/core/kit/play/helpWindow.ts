import { column, row } from '#engine/layout'
import type { Child } from '#engine/node'
import { popupWindow } from '../PopupWindow'
import { type Rule, ruleHeight, ruleRow } from '../ruleRows'

/** The size of one row. */
export const ruleSize = { width: 1130, height: ruleHeight }
const gap = 10
const top = 64

/** A window with rules. Buttons at its lower edge can open more of them. */
export function helpWindow(
  title: string,
  rules: readonly Rule[],
  { head, foot = [] }: { head?: Child; foot?: readonly Child[] } = {},
) {
  const buttons = row(
    { gap: 20 },
    foot.filter(button => !!button),
  )
  const content = column({ gap }, [head, ...rules.map(rule => ruleRow(rule, ruleSize.width))])
  const height = top + (head ? ruleHeight + gap : 0) + rules.length * (ruleHeight + gap)
  const hasButtons = buttons.children.length > 0
  return popupWindow({
    title,
    size: [1220, height + (hasButtons ? 100 : 24)],
    content: column({ gap: 14, y: hasButtons ? -20 : -22 }, [content, hasButtons && buttons]),
  })
}
