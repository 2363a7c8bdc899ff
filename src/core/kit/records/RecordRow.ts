/*
 * Places the columns of a list and draws one record in them. `spansOf` works out the places once,
 * and each `RecordRow` gets them along with the columns. On `updateItem` the row sizes its cells
 * from the spans and hands them the item, and then sets its stripe from the item and index it has
 * stored.
 */
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import type { ListRow } from '#engine/widgets/listView'
import { Picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { RichText } from '#engine/widgets/richText'
import { type Column, hasMedal, medalColumn } from './columns'

const iconSize = 36
const medalSize = 48
const iconGap = 8

/** The place of a column, measured from the left edge of its row. */
export interface Span {
  left: number
  width: number
}

/** Gives every column its width. Columns without a width share the rest. */
export function spansOf(columns: readonly { width?: number }[], width: number, edge: number, gap: number): Span[] {
  const gaps = gap * Math.max(columns.length - 1, 0)
  const fixed = columns.reduce((sum, column) => sum + (column.width ?? 0), 0)
  const open = columns.filter(column => column.width === undefined).length
  // With a width of 1156, edges of 28, gaps of 14 and three columns of which the first is fixed at
  // 200, the other two get (1156 - 56 - 28 - 200) / 2 = 436 each. The lefts are then 28, 242 and
  // 692. If the fixed columns take too much, the share is 0 and not negative.
  const share = open ? Math.max(width - 2 * edge - gaps - fixed, 0) / open : 0
  let left = edge
  return columns.map(column => {
    const span = { left, width: column.width ?? share }
    left += span.width + gap
    return span
  })
}

/** A cell with an icon, a text, or both. */
class TextCell<Item> implements ListRow<Item> {
  readonly node = new Node()
  private readonly icon: Picture | null
  private readonly label: RichText

  /** In a ranking, the names beside the medals are gold. */
  constructor(
    private readonly column: Column<Item>,
    private readonly role?: 'medal' | 'name',
  ) {
    this.icon = column.icon ? new Picture({ width: iconSize, height: iconSize }) : null
    this.label = new RichText({ width: 0, align: column.align, lines: 2 })
    this.node.add(this.icon)
    this.node.add(this.label)
  }

  updateItem(item: Item, index: number) {
    const { column, icon, label, node, role } = this
    const shown = column.text?.(item, index) ?? ''
    const written = typeof shown === 'string' ? { text: shown } : shown
    // A colour that the column itself sets wins over the gold, because `written` is spread last.
    const piece = role === 'name' && hasMedal(index) ? { colour: colour.gold300, ...written } : written
    const frame = column.icon?.(item, index) ?? null
    const size = role === 'medal' ? medalSize : iconSize
    const before = frame && piece.text ? size + iconGap : 0
    label.node.width = node.width - before
    // Positions count from the middle of the cell. In a cell of 200 with an icon of 36, `before`
    // is 44: the label is 156 wide and moves right by 22, so it covers -56 to 100, and the icon
    // covers -100 to -64.
    label.node.x = before / 2
    label.pieces = [piece]
    if (!icon) return
    icon.frame = frame
    icon.node.resize(size, size)
    // Beside a text the icon stands at the left edge. Alone, it follows the alignment of the
    // column.
    const free = node.width - size
    icon.node.x =
      piece.text || column.align === 'left' || !column.align ? -free / 2 : column.align === 'right' ? free / 2 : 0
  }
}

export interface RecordRowProps<Item> {
  columns: readonly Column<Item>[]
  spans: readonly Span[]
  isOwn?: (item: Item) => boolean
  press?: (item: Item, index: number) => void
}

/** One record. Every second row has a stripe, and the player's own record is gold. */
export class RecordRow<Item> extends Pressable implements ListRow<Item> {
  private readonly stripe = new Picture({ frame: 'row-light', pin: { left: 6, right: 6, top: 2, bottom: 2 } })
  private readonly cells: readonly ListRow<Item>[]
  private item: Item | null = null
  private index = 0

  constructor(private readonly props: RecordRowProps<Item>) {
    super()
    const { columns, press } = props
    const medals = medalColumn(columns)
    // Only a list with a medal column has roles: that column itself and the one directly after it,
    // which is taken to hold the names.
    const roleOf = (at: number) =>
      medals < 0 ? undefined : at === medals ? 'medal' : at === medals + 1 ? 'name' : undefined
    this.cells = columns.map((column, at) => column.cell?.() ?? new TextCell(column, roleOf(at)))
    new Node({ children: [this.stripe, ...this.cells.map(cell => cell.node)] }).attach(this)
    if (!press) return
    // Until the first `updateItem` there is no item, and a press does nothing.
    this.onPress = () => this.item !== null && press(this.item, this.index)
    this.listen('')
  }

  updateItem(item: Item, index: number) {
    this.item = item
    this.index = index
    const { width, height } = this.node
    this.props.spans.forEach((span, i) => {
      const { node } = this.cells[i]!
      // The size must be set before the cell's `updateItem`, since `TextCell` works out its
      // positions from the width of its node.
      node.resize(span.width, height)
      node.x = span.left + span.width / 2 - width / 2
      this.cells[i]!.updateItem(item, index)
    })
    // Reads the stored item and index, so it must come after both are set.
    this.showPressed(false)
    if (this.props.press) this.caption = this.captionOf(item, index)
  }

  protected override showPressed(pressed: boolean) {
    const own = this.item !== null && this.props.isOwn?.(this.item)
    this.stripe.frame = pressed || own ? 'row-own' : 'row-light'
    // Index 0, 2, 4 and so on have the stripe. An own or pressed record shows it at odd places,
    // too.
    this.stripe.node.active = pressed || own || this.index % 2 === 0
  }

  private captionOf(item: Item, index: number) {
    const texts = this.props.columns.map(column => column.text?.(item, index) ?? '')
    return texts.map(text => (typeof text === 'string' ? text : text.text)).join(' ')
  }
}
