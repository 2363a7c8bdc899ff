import { type Rule, ruleRow } from '#core/kit/ruleRows'
import { column, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { picture } from '#engine/widgets/picture'

const gap = 10

/** The rules of an event, below the tabs of its window. */
export const rulePage = (rules: readonly Rule[], { width, top }: { width: number; top: number }) =>
  stack({ pin: { ...everywhere, top } }, [
    picture('well', { pin: everywhere }),
    column(
      { gap, pin: { top: gap } },
      rules.map(rule => ruleRow(rule, width - 2 * gap)),
    ),
  ])
