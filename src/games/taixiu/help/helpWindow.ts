/*
 * Builds a popup for game rules and a row that shows which dice sums win on each side. The window
 * stacks an optional head, one row for each rule and a foot of buttons, and works out its own
 * height from them before it is made. The head is counted as one rule row, which is the height of
 * the example row.
 */
import { popupWindow } from '#core/kit/PopupWindow'
import { type Rule, ruleHeight, ruleRow } from '#core/kit/ruleRows'
import { numberedFrame } from '#engine/frames'
import { column, row, stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { TaiXiuBetSide } from '../records'
import { colourOfSide } from '../sides'

const width = 1130
const gap = 10
const top = 64

/** Which sums win, by an example for each side. */
export function sumsExample() {
  const side = (of: TaiXiuBetSide, name: string, sums: string, dice: readonly number[]) =>
    stack({ width: (width - 16) / 2, height: ruleHeight }, [
      picture('row-light', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
      row({ gap: 26 }, [
        text(name, 'heading', { size: 44, colour: colourOfSide(of) }),
        text(sums, 'strong', { size: 26 }),
        row(
          { gap: 8 },
          dice.map(face => picture(numberedFrame('taixiu-die', face), { width: 52, height: 52 })),
        ),
      ]),
    ])
  return row({ gap: 16 }, [
    side(TaiXiuBetSide.TAI, 'TÀI', '11 đến 18', [5, 4, 6]),
    side(TaiXiuBetSide.XIU, 'XỈU', '3 đến 10', [1, 2, 3]),
  ])
}

/** A window of rules, with the ways to more at its foot. */
export function helpWindow(
  title: string,
  rules: readonly Rule[],
  { head, foot = [] }: { head?: Child; foot?: readonly Child[] },
) {
  const buttons = row(
    { gap: 20 },
    foot.filter(button => !!button),
  )
  const content = column({ gap }, [head, ...rules.map(rule => ruleRow(rule, width))])
  // Each row is counted with one gap, so a head and three rules need 64 + 4 × (ruleHeight + 10).
  // The head has to be ruleHeight high, or this sum no longer fits the content.
  const height = top + (head ? ruleHeight + gap : 0) + rules.length * (ruleHeight + gap)
  const hasButtons = buttons.children.length > 0
  return popupWindow({
    title,
    size: [1220, height + (hasButtons ? 100 : 24)],
    content: column({ gap: 14, y: hasButtons ? -20 : -22 }, [content, hasButtons && buttons]),
  })
}
