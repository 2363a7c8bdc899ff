/*
 * Draws a word on a coloured plate that is fitted to it. The node starts inactive, and each call
 * to show either hides it or sets the picture, the words and their colour before the width.
 */
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { everywhere, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { type Label, text } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'

export type TagColour = 'red' | 'jade' | 'gold' | 'violet'
export type TagWords = readonly [TagColour, string]

/** A word on a coloured plate, as wide as the word. */
export class Tag extends Component {
  private readonly face: Picture
  private readonly words: Label
  /**
   * Matches the first picture, so an opening jade tag needs no change of frame.
   */
  private kind: TagColour = 'jade'

  constructor(props: NodeProps = {}) {
    super()
    this.face = picture('tag-jade', { pin: everywhere })
    this.words = text('', 'tag')
    stack({ ...props, height: 30, active: false }, [this.face, this.words]).attach(this)
  }

  /** Null hides the tag. */
  show(tag: TagWords | null) {
    this.node.active = tag !== null
    if (!tag) return
    const [kind, words] = tag
    if (kind !== this.kind) this.face.frame = `tag-${kind}`
    this.kind = kind
    this.words.text = words
    this.words.colour = kind === 'gold' ? colour.onGold : '#ffffff'
    // Read only after the new text is set: words 40 wide give a plate of 64.
    this.node.width = this.words.node.width + 24
  }
}
