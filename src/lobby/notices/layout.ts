/*
 * Builds the ticker's parts and returns them for their user to drive. The window node holds two
 * items, has soft edges attached and sits on a pill beside a loudspeaker icon. Each item starts
 * inactive and gets its words through setItem.
 */
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { SoftEdges } from '#engine/widgets/softEdges'
import type { NoticeLine } from './noticeLine'

export class NotifyItem extends Component {
  private readonly line = richText({ anchor: [0, 0.5], active: false })

  constructor() {
    super()
    this.line.node.attach(this)
  }

  /** The text of the whole line, for screen readers. */
  get words() {
    return this.line.text.trim()
  }

  /**
   * A notice has an empty amount and game, so its line ends in spaces, which the words getter
   * trims off.
   */
  setItem({ text, amount, game }: NoticeLine) {
    this.line.pieces = [{ text }, { text: ` ${amount} `, bold: true, colour: colour.gold300 }, { text: game }]
  }
}

export function notifyLayout() {
  // Two, because a line appears while the one before it disappears.
  const items = [new NotifyItem(), new NotifyItem()]
  const window = new Node({ anchor: [0, 0.5], height: 54, pin: { left: 58, right: 18 }, children: items })
  const edges = window.attach(new SoftEdges())
  const node = stack({ name: 'notices', height: 54, grow: 1 }, [
    picture('pill-54', { pin: { left: 0, right: 0 } }),
    picture('icon-loudspeaker', { width: 38, height: 38, pin: { left: 13 } }),
    window,
  ])
  return { node, window, edges, items }
}
