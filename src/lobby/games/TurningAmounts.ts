/*
 * Stacks several amounts in one place and shows one at a time. count() makes an amount known and
 * updates its figures, while a repeating timer moves visibility through the known ones. Once an
 * amount is known, exactly one node in that list is active.
 */
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import type { NumberLabel } from '#engine/widgets/numberLabel'

const turn = 4

export interface NamedAmount {
  node: Node
  number: NumberLabel
}

/** Amounts that are shown one after another in the same place. Those that are not known yet are left out. */
export class TurningAmounts<Name extends string> extends Component {
  private readonly counters: Record<Name, LabelIncrement>
  private known: Node[] = []

  constructor(amounts: Record<Name, NamedAmount>, props: NodeProps = {}) {
    super()
    const entries = Object.entries<NamedAmount>(amounts)
    new Node({ ...props, children: entries.map(([, { node }]) => node) }).attach(this)
    for (const [, { node }] of entries) node.active = false
    this.counters = Object.fromEntries(
      entries.map(([name, { node, number }]) => [name, node.attach(new LabelIncrement(number))]),
    ) as Record<Name, LabelIncrement>
  }

  count(name: Name, value: number) {
    const counter = this.counters[name]
    counter.tweenValueto(value, 0.3)
    // Hidden amounts are still updated above, so they are current when their turn comes. An amount
    // joins the list only once.
    if (this.known.includes(counter.node)) return
    this.known.push(counter.node)
    counter.node.active = this.known.length === 1
  }

  protected override onLoad() {
    this.every(turn, () => this.showNext())
  }

  private showNext() {
    const now = this.known.findIndex(node => node.active)
    // With nothing known there is no active node, and a single amount simply stays.
    if (now < 0 || this.known.length < 2) return
    this.known[now]!.active = false
    // The remainder leads back to the start: with two amounts, index 1 gives (1 + 1) % 2 = 0.
    this.known[(now + 1) % this.known.length]!.active = true
  }
}
