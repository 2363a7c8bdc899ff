import { Component } from '#engine/component'
import type { NodeProps } from '#engine/node'
import type { TextPiece } from '#engine/textLines'
import { type ListView, listView } from '#engine/widgets/listView'
import { heightOfText, RichText } from '#engine/widgets/richText'
import { withoutGaps } from './withoutGaps'

export interface ChatLinesProps extends Omit<NodeProps, 'layout' | 'children'> {
  width: number
  /** If there are more lines, the oldest ones are removed. */
  most: number
}

class ChatLine extends RichText {
  updateItem(line: readonly TextPiece[]) {
    this.pieces = line
  }
}

const asShown = (line: readonly TextPiece[]) => line.map(piece => ({ ...piece, text: withoutGaps(piece.text) }))

/** The lines of a chat, with the newest at the end. Texts of players are never read as markup. */
export class ChatLines extends Component {
  private readonly list: ListView<readonly TextPiece[]>

  constructor(private readonly props: ChatLinesProps) {
    super()
    const { most: _most, ...place } = props
    const { width } = props
    this.list = listView<readonly TextPiece[]>({
      ...place,
      spacing: 6,
      followEnd: true,
      rowHeight: line => heightOfText(line, width),
      makeRow: () => new ChatLine({ width }),
    })
    this.list.node.attach(this)
  }

  add(line: readonly TextPiece[]) {
    this.list.addLast(asShown(line), this.props.most)
  }

  set lines(lines: readonly (readonly TextPiece[])[]) {
    this.list.initialize(lines.slice(-this.props.most).map(asShown))
  }

  scrollToEnd() {
    this.list.scrollView.scrollToEnd()
  }
}
