/*
 * Turns a fixed table of rules into a page of rows, each with a picture, a title and a note, and
 * puts one button below them. The button gets no handler here; the screen that embeds the page
 * sets it on the returned `back`.
 */
import { accountPageSize } from '#core/windows/AccountTabs'
import type { FrameName } from '#engine/frames'
import { column, row } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

interface Rule {
  art: FrameName
  /** Width and height that fit into its line. */
  size: readonly [number, number]
  title: string
  note: string
}

/**
 * Both sizes fit into the cell of 116 by 106 that `line` gives a picture, so the texts of all rows
 * start at the same place. Without `as const` they would be plain number arrays and would not
 * match the pair in Rule.
 */
const badge = [84, 84] as const
const scene = [112, 74] as const

const rules: readonly Rule[] = [
  {
    art: 'vip-7',
    size: badge,
    title: 'Thưởng cấp VIP',
    note: 'Tích lũy đủ điểm VIP (VP) là lên cấp. Thưởng của mỗi cấp được nhận một lần.',
  },
  {
    art: 'vip-cards',
    size: scene,
    title: 'Khuyến mại thẻ cào',
    note: 'Hoàn thành một kỳ tích điểm để nhận khuyến mại 25% cho những thẻ cào tiếp theo.',
  },
  {
    art: 'vip-prize',
    size: scene,
    title: 'Thưởng quý',
    note: 'Tích lũy càng nhiều VP thì thưởng quý càng nhiều. Hãy nhận thưởng trước khi quá hạn.',
  },
  {
    art: 'vip-loan',
    size: scene,
    title: 'Vay tiền game',
    note: 'Vay tối đa 50% thưởng quý hiện tại, xác nhận bằng mã OTP. Hoàn trả khoản cũ rồi mới vay tiếp.',
  },
]

/**
 * A row leaves 886 - 2 × 20 - 116 - 24 = 706 for its texts, so a note wraps just before the edge.
 */
const noteWidth = 700

const line = ({ art, size: [width, height], title, note }: Rule) =>
  row({ width: 886, height: 106, padding: [0, 20], gap: 24 }, [
    picture('row-light', { pin: everywhere }),
    column({ width: 116, height: 106, justify: 'center' }, [picture(art, { width, height })]),
    column({ align: 'start' }, [
      text(title, 'listHead', { size: 26 }),
      text(note, 'caption', { wrap: noteWidth, align: 'left', lineHeight: 27 }),
    ]),
  ])

/** Explains the benefits of the programme and how to get them. */
export function policyPage() {
  const back = button({ kind: 'azure', text: 'Đã hiểu', width: 240 })
  const node = column({ ...accountPageSize, padding: [16, 24], gap: 10, justify: 'between' }, [
    picture('well', { pin: everywhere }),
    ...rules.map(line),
    back,
  ])
  return { node, back }
}
