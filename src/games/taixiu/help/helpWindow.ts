import { popupWindow } from '#core/kit/PopupWindow'
import { type FrameName, numberedFrame } from '#engine/frames'
import { column, row, stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { TaiXiuBetSide } from '../records'
import { colourOfSide } from '../sides'

const width = 1130
const ruleHeight = 84
const gap = 10
const top = 64

export interface Rule {
  icon: FrameName
  title: string
  text: string
}

const ruleRow = ({ icon, title, text: words }: Rule) =>
  row({ gap: 24, width, height: ruleHeight, padding: [0, 24] }, [
    picture('row-light', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
    picture(icon, { width: 54, height: 54 }),
    column({ gap: 2, align: 'start' }, [
      text(title, 'strong', { colour: colour.gold300 }),
      text(words, 'body', { align: 'left' }),
    ]),
  ])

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
  const content = column({ gap }, [head, ...rules.map(ruleRow)])
  const height = top + (head ? ruleHeight + gap : 0) + rules.length * (ruleHeight + gap)
  const hasButtons = buttons.children.length > 0
  return popupWindow({
    title,
    size: [1220, height + (hasButtons ? 100 : 24)],
    content: column({ gap: 14, y: hasButtons ? -20 : -22 }, [content, hasButtons && buttons]),
  })
}
