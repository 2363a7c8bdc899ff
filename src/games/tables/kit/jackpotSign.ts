import { Node, type NodeProps } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { FundCounter } from './FundCounter'
import type { LiveTable } from './LiveTable'

export function jackpotSign(table: LiveTable<{ Jackpot?: number }>, props: NodeProps) {
  const fund = numberLabel({ size: 30, x: 24, maxWidth: 190 })
  const face = picture('pill-56', { width: 270, height: 56 })
  const sign = new Node({ ...props, children: [face, text('HŨ', 'title', { x: -100, size: 26 }), fund] })
  sign.attach(new FundCounter(table, fund))
  return sign
}
