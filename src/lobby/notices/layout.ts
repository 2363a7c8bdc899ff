import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { Node } from '#engine/node'
import { Clip } from '#engine/widgets/clip'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { NoticeLine } from './noticeLine'

/** The portal's notice and as many wins as are told before the list is asked for again. */
const count = 9

export class NotifyItem extends Component {
  private readonly text = label({ size: 20 })
  private readonly amount = numberLabel({ size: 23, colour: colour.gold300 })
  private readonly game = label({ size: 20 })

  constructor() {
    super()
    const line = row({ gap: 8, anchor: [0, 0.5], active: false }, [this.text, this.amount, this.game])
    line.attach(this)
  }

  /** The whole line, for those who hear it. */
  get words() {
    return [this.text, this.amount, this.game]
      .map(part => part.text)
      .join(' ')
      .trim()
  }

  setItem({ text, amount, game }: NoticeLine) {
    this.text.text = text
    this.amount.text = amount
    this.game.text = game
    this.amount.node.active = amount !== ''
    this.game.node.active = game !== ''
  }
}

export function notifyLayout() {
  const items = Array.from({ length: count }, () => new NotifyItem())
  const window = new Node({ anchor: [0, 0.5], height: 54, pin: { left: 58, right: 18 }, children: items })
  window.attach(new Clip())
  const node = stack({ name: 'notices', height: 54, grow: 1 }, [
    picture('pill-54', { pin: { left: 0, right: 0 } }),
    picture('icon-loudspeaker', { width: 38, height: 38, pin: { left: 13 } }),
    window,
  ])
  return { node, window, items }
}
