import { type Answer, entriesOf, type Refusal } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { column } from '#engine/layout'
import { Node, type NodeProps } from '#engine/node'
import type { Timer } from '#engine/timers'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { type ListView, listView } from '#engine/widgets/listView'
import { type Pager, pager } from '#engine/widgets/pager'
import { picture } from '#engine/widgets/picture'
import { fingerHeight } from '#engine/widgets/touchTarget'
import { faintIcon, type LargeIconName, largeIcon } from '../largeIcon'
import { type Column, hasMedal, medalColumn } from './columns'
import { RecordRow, type Span, spansOf } from './RecordRow'

/** One page of records, for servers that divide long lists into pages. */
export interface RecordPage<Item> {
  records: readonly Item[] | null
  pages: number
  /** The number of records on all pages. */
  total?: number
}

export interface RecordListProps<Item> extends Omit<NodeProps, 'layout' | 'children'> {
  columns: readonly Column<Item>[]
  /** Called every time the list appears, and by `reload`. */
  load?: (page: number) => Promise<Answer<readonly Item[] | RecordPage<Item> | null>>
  /** Shows buttons for pages below the list. The text names what is counted, such as "phiên". */
  paged?: string
  /** Called when a record is pressed, for example to show its details. */
  press?: (item: Item, index: number) => void
  isOwn?: (item: Item) => boolean
  rowHeight?: number
  /** Shown very large and pale behind the records, for lists that are usually short. */
  subject?: LargeIconName
  /** Shown when there are no records. */
  empty?: { icon?: LargeIconName; text: string }
}

const look = { header: 44, border: 3, gap: 14, edge: 28, foot: 78, row: 54, pressableRow: 64, medalRow: 64 }
/** Seconds. The window opens with a movement first. */
const pause = 0.2
/** Seconds. If the answer comes faster, no "loading" is shown. */
const patience = 0.4

const isPage = <Item>(data: readonly Item[] | RecordPage<Item>): data is RecordPage<Item> => !Array.isArray(data)

/** The portal's usual list: a header, striped rows, columns and pages. It loads its records each time it appears. */
export class RecordList<Item> extends Component {
  private readonly list: ListView<Item>
  private readonly hint = label({ style: 'body', colour: colour.mist })
  private readonly emptyNode: Node
  private readonly header: Node
  private readonly subject: Component | undefined
  /** The well with everything but the pages. */
  private readonly body = new Node({ pin: { left: 0, right: 0, top: 0, bottom: 0 } })
  private readonly pages: Pager | null
  private readonly count = text('', 'caption', { pin: { left: 10, bottom: 18 } })
  /** Counts the requests. Only the answer to the last one is shown. */
  private asked = 0
  private waiting: Timer | null = null

  constructor(private readonly props: RecordListProps<Item>) {
    super()
    const {
      columns,
      press,
      isOwn,
      paged,
      empty,
      subject,
      rowHeight = press ? look.pressableRow : look.row,
      ...place
    } = props
    const node = new Node({ width: 1156, height: 504, ...place })
    const spans = spansOf(columns, node.width, look.edge, look.gap)
    const usual = press ? Math.max(rowHeight, fingerHeight()) : rowHeight
    const isRanking = medalColumn(columns) >= 0
    this.list = listView({
      rowHeight: (_item, index) => (isRanking && hasMedal(index) ? Math.max(usual, look.medalRow) : usual),
      makeRow: () => new RecordRow({ columns, spans, press, isOwn }),
      pin: { left: 0, right: 0, top: look.border + look.header + 2, bottom: look.border + 3 },
    })
    this.header = this.makeHeader(columns, spans, node.width)
    this.emptyNode = column({ gap: 10, active: false }, [
      largeIcon(empty?.icon ?? 'icon-scroll', { width: 96, height: 96, opacity: 76 }),
      this.hint,
    ])
    this.pages = paged === undefined ? null : pager({ change: page => this.reload(page), pin: { bottom: 0 } })
    this.body.add(picture('well', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }))
    if (subject) this.body.add((this.subject = faintIcon(subject)).node)
    this.body.add(this.header)
    this.body.add(this.list)
    this.body.add(this.emptyNode)
    node.add(this.body)
    node.add(this.pages)
    if (this.pages) node.add(this.count)
    node.attach(this)
    this.leaveRoom(paged !== undefined)
  }

  /** Shows these records instead of loading them. */
  set records(records: readonly Item[]) {
    this.asked++
    this.show(records)
  }

  /** Removes all records. */
  clear() {
    this.asked++
    this.list.resetList()
    this.say('', false)
  }

  /** Shows why no records came, so that the player does not think that there are none. */
  fail({ message, code }: Refusal) {
    PopupController.showMessageError(message, code)
    this.say(this.list.length ? '' : 'Không tải được dữ liệu')
  }

  /** Loads the records again, for example after the filter has changed. */
  reload(page = 1) {
    void this.fetch(page)
  }

  protected override onEnable() {
    if (this.props.load) this.after(pause, () => this.reload())
  }

  protected override onDisable() {
    this.cancelTimers()
    if (!this.props.load) return
    this.asked++
    this.list.resetList()
    this.pages?.show(1, 0)
    this.count.text = ''
  }

  private makeHeader(columns: readonly Column<Item>[], spans: readonly Span[], width: number) {
    const { border, header } = look
    const titles = columns.map(({ title, align = 'left' }, i) => {
      const span = spans[i]!
      return label({
        text: title,
        style: 'listHead',
        align,
        width: span.width,
        maxWidth: span.width,
        x: span.left + span.width / 2 - width / 2,
      })
    })
    const face = picture('list-header', { pin: { left: border, right: border, top: 0, bottom: 0 } })
    return new Node({ height: header, pin: { left: 0, right: 0, top: border }, children: [face, ...titles] })
  }

  private async fetch(page: number) {
    const { load } = this.props
    if (!load) return
    const asked = ++this.asked
    this.waiting?.cancel()
    this.waiting = this.after(patience, () => this.say('Đang tải...', false))
    const answer = await this.whileAlive(load(page))
    if (asked !== this.asked) return
    this.waiting.cancel()
    if (!answer.ok) return this.fail(answer)
    const data = answer.data ?? []
    if (!isPage(data)) return this.show(data)
    this.show(data.records ?? [])
    this.pages?.show(page, data.pages)
    this.count.text = data.total ? `Tổng ${data.total} ${this.props.paged ?? ''}` : ''
    this.leaveRoom(data.pages > 1 || this.count.text !== '')
  }

  /** Without pages the list is as high as its place. */
  private leaveRoom(forPages: boolean) {
    const bottom = forPages ? look.foot : 0
    this.body.pin = { left: 0, right: 0, top: 0, bottom }
    this.body.height = this.node.height - bottom
  }

  private show(sent: readonly Item[]) {
    const records = entriesOf(sent)
    this.list.initialize(records)
    this.say(records.length ? '' : (this.props.empty?.text ?? 'Chưa có dữ liệu'))
  }

  /** `isKnown` is true when an answer has come. Then an empty list needs no names of columns. */
  private say(hint: string, isKnown = true) {
    this.hint.text = hint
    this.emptyNode.active = hint !== ''
    if (isKnown) this.header.active = this.list.length > 0
    if (this.subject) this.subject.node.active = hint === ''
    this.emptyNode.y = this.header.active ? -look.header / 2 : 0
  }
}

/** One single record, such as the player's own. Its columns stand exactly below those of a list with the same width. */
export function singleRecord<Item>(columns: readonly Column<Item>[], props: NodeProps & { width: number }) {
  const row = new RecordRow({ columns, spans: spansOf(columns, props.width, look.edge, look.gap), isOwn: () => true })
  Object.assign(row.node, { pin: props.pin ?? null })
  row.node.resize(props.width, look.row)
  return row
}

export const recordList = <Item>(props: RecordListProps<Item>) => new RecordList(props)
