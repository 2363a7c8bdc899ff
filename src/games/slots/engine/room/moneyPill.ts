/*
 * Builds the pill that shows a balance. Two labels share one place, one fed with the real balance
 * and one with the trial balance, and only the real one starts active. The caller gets both label
 * nodes back, so it can switch between them.
 */
import { BalanceTryView, BalanceView } from '#core/balance/BalanceView'
import { everywhere, Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

const amount = (colour?: string) =>
  numberLabel({ size: 34, align: 'left', x: 30, width: 250, maxWidth: 240, ...(colour && { colour }) })

/** Shows the player's balance, or in trial play his play money. */
export function moneyPill(props: NodeProps = {}) {
  const [real, trial] = [amount(), amount(colour.violet300)]
  real.node.attach(new BalanceView(real))
  trial.node.attach(new BalanceTryView(trial))
  // With both labels active the two amounts would lie over each other.
  trial.node.active = false
  const coin = picture('coin', { width: 66, height: 66, x: -135 })
  const children = [picture('pill-60', { pin: everywhere }), coin, real, trial]
  return { node: new Node({ width: 330, height: 60, ...props, children }), real: real.node, trial: trial.node }
}
