import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { richText } from '#engine/widgets/richText'
import type { Mail } from './commands'
import { readContent } from './giftCode'

/** Height of a letter in a list. */
export const letterHeight = 84

const lineHeight = 34

/** The first line of a letter that is not empty. */
const beginningOf = ({ Content }: Mail) => readContent(Content).text.trim().split('\n')[0]!

/** The title of a letter, and below it how the letter begins. */
export class LetterLines extends Component {
  private readonly title = richText({ width: 0, height: lineHeight, size: 24, lines: 1 })
  private readonly beginning = richText({ width: 0, height: lineHeight, size: 20, lines: 1, colour: colour.mist })

  constructor(props: NodeProps = {}) {
    super()
    new Node({ ...props, height: letterHeight, children: [this.title, this.beginning] }).attach(this)
  }

  /** `isOpen` hides the beginning, because the whole letter is shown below. */
  show(mail: Mail, { isNew = false, isOpen = false } = {}) {
    const { title, beginning, node } = this
    for (const line of [title, beginning]) line.node.width = node.width
    const text = isOpen ? '' : beginningOf(mail)
    title.pieces = [{ text: mail.Title ?? '', bold: isNew, colour: colour.ivory }]
    beginning.text = text
    title.node.y = text ? 15 : 0
    beginning.node.y = -17
  }
}
