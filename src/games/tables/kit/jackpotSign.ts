/*
 * Builds a board pinned to the upper edge and attaches the components that work on it, so callers
 * only have to place the returned node.
 */
import { KeepClear } from '#core/popups/KeepClear'
import { everywhere, Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { FundCounter } from './FundCounter'
import type { LiveTable } from './LiveTable'

/** The board at the upper edge with the table's jackpot. */
export function jackpotSign(table: LiveTable<{ Jackpot?: number }>) {
  // Kept in a variable because it is both drawn on the board and handed to `FundCounter`.
  const fund = numberLabel({ size: 36, x: 34, maxWidth: 216 })
  const sign = new Node({
    pin: { top: 6 },
    width: 340,
    height: 70,
    children: [picture('board', { pin: everywhere }), text('HŨ', 'title', { x: -112, size: 30 }), fund],
  })
  sign.attach(new FundCounter(table, fund))
  sign.attach(new KeepClear())
  return sign
}
