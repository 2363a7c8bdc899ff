import { Component } from '../component'
import { isolate } from '../isolate'
import { Node, type NodeProps } from '../node'
import { type ScrollView, scrollView } from './scrollView'

/** One row of a list. It is used again and again: `updateItem` fills it with another record. */
export interface ListRow<Item> {
  readonly node: Node
  updateItem(item: Item, index: number): void
}

export interface ListViewProps<Item> extends Omit<NodeProps, 'layout' | 'children'> {
  makeRow: () => ListRow<Item>
  rowHeight: number | ((item: Item, index: number) => number)
  spacing?: number
  /** As in a chat: the list stays at the newest record at its end, unless the player has scrolled away. */
  followEnd?: boolean
}

/**
 * A list of records. It creates only as many rows as can be seen. When a row scrolls out, it is filled with the record
 * that scrolls in. So a list of thousands is as fast as a short one.
 */
export class ListView<Item> extends Component {
  readonly scrollView: ScrollView
  private readonly content = new Node({ anchor: [0, 1] })
  private items: readonly Item[] = []
  /** Distance of each record from the top. The last number is the end of the last record. */
  private tops: number[] = [0]
  private readonly rows = new Map<number, ListRow<Item>>()
  private readonly spare: ListRow<Item>[] = []

  constructor(private readonly props: ListViewProps<Item>) {
    super()
    const { makeRow: _row, rowHeight: _height, spacing: _spacing, followEnd: _follow, ...place } = props
    this.scrollView = scrollView({ ...place, content: this.content, bar: true })
    this.scrollView.node.attach(this)
    this.scrollView.onScroll = () => this.show()
  }

  get length() {
    return this.items.length
  }

  /** Replaces all records. The list then shows its beginning, or its end if `followEnd` is set. */
  initialize(items: readonly Item[]) {
    this.replace(items)
    if (this.props.followEnd) this.scrollView.scrollToEnd()
    else this.scrollView.scrollToStart()
  }

  resetList() {
    this.initialize([])
  }

  /** Adds a record at the end. If there are more than `most`, the first ones are removed. */
  addLast(item: Item, most = Number.POSITIVE_INFINITY) {
    const { scrollView: view } = this
    const atEnd = view.offset >= view.furthest - 1
    const gone = Math.max(this.items.length + 1 - most, 0)
    const offset = view.offset - this.tops[gone]!
    this.replace([...this.items, item].slice(gone))
    if (atEnd && this.props.followEnd) view.scrollToEnd()
    else view.offset = Math.max(offset, 0)
  }

  /**
   * Adds a record at the beginning, for lists with the newest first. If there are more than `most`, the last ones are
   * removed.
   */
  addFirst(item: Item, most = Number.POSITIVE_INFINITY) {
    const { offset } = this.scrollView
    this.replace([item, ...this.items].slice(0, most))
    // If the player has scrolled down, he still sees the same records.
    this.scrollView.offset = offset > 0 ? offset + this.tops[1]! : 0
  }

  override onResize() {
    this.replace(this.items)
    this.show()
  }

  private replace(items: readonly Item[]) {
    const { rowHeight, spacing = 0 } = this.props
    this.items = items
    let top = 0
    this.tops = [0]
    items.forEach((item, index) => {
      top += (typeof rowHeight === 'number' ? rowHeight : rowHeight(item, index)) + spacing
      this.tops.push(top)
    })
    for (const row of this.rows.values()) this.spare.push(row)
    this.rows.clear()
    this.content.resize(this.node.width, Math.max(top - spacing, 0))
  }

  /** Index of the first record that ends below this height. */
  private indexAt(height: number) {
    let [low, high] = [0, this.items.length]
    while (low < high) {
      const middle = (low + high) >> 1
      if (this.tops[middle + 1]! <= height) low = middle + 1
      else high = middle
    }
    return low
  }

  private show() {
    const { offset } = this.scrollView
    const first = this.indexAt(offset)
    let last = first
    while (last < this.items.length && this.tops[last]! < offset + this.node.height) last++
    for (const [index, row] of this.rows) {
      if (index >= first && index < last) continue
      this.rows.delete(index)
      this.spare.push(row)
    }
    for (let index = first; index < last; index++) if (!this.rows.has(index)) this.fill(index)
    for (const row of this.spare) row.node.active = false
  }

  private fill(index: number) {
    const row = this.spare.pop() ?? this.make()
    const { spacing = 0 } = this.props
    const top = this.tops[index]!
    const height = this.tops[index + 1]! - top - spacing
    const { node } = row
    node.resize(this.node.width, height)
    node.x = node.anchorX * this.node.width
    node.y = -top - (1 - node.anchorY) * height
    node.active = true
    // A record that cannot be written leaves its place empty, because its row may still show another record.
    if (!isolate(() => row.updateItem(this.items[index]!, index))) node.active = false
    this.rows.set(index, row)
  }

  private make(): ListRow<Item> {
    const row = this.props.makeRow()
    this.content.add(row.node)
    return row
  }
}

export const listView = <Item>(props: ListViewProps<Item>) => new ListView(props)
