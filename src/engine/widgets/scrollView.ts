import { type Container, Rectangle } from 'pixi.js'
import { Component } from '../component'
import { cubicOut } from '../ease'
import { type Child, Node, type NodeProps } from '../node'
import { stage } from '../stage'
import { claimTouch, onTouch } from '../touch'
import { type Tween, tween } from '../tween'
import { picture } from './picture'
import { SoftEdges } from './softEdges'

export interface ScrollViewProps extends Omit<NodeProps, 'layout' | 'children'> {
  direction?: 'vertical' | 'horizontal'
  /** False lets the content be seen beyond the edges, as in the lobby. */
  clip?: boolean
  /** True shows a bar at the side that tells which part is seen. */
  bar?: boolean
  content: Child
}

/** If the finger moves less, it is a press. */
const slack = 10
/** Share of the speed that is left after a second. */
const friction = 0.02
const elastic = 0.35
const slideSeconds = 0.25
const bar = { thickness: 5, shortest: 36, inset: 4, tint: '#8f97ff', opacity: 110 }

function holds(whole: Container, part: Container) {
  for (let one: Container | null = part; one; one = one.parent) if (one === whole) return true
  return false
}

/** Calls its owner when the content gets another size. */
class Watch extends Component {
  constructor(override readonly onResize: () => void) {
    super()
  }
}

/** Shows a part of larger content. The player moves it with a finger or the wheel, and after a push it rolls on. */
export class ScrollView extends Component {
  readonly content: Node
  private readonly horizontal: boolean
  private at = 0
  private speed = 0
  private way = 0
  private held = false
  private slide: Tween | null = null
  private edges: SoftEdges | null = null
  private bar: Node | null = null
  /** Called when the content has moved. */
  onScroll: () => void = () => {}

  constructor(props: ScrollViewProps) {
    super()
    const { content, direction = 'vertical' } = props
    this.content = content instanceof Node ? content : (content as Component).node
    this.horizontal = direction === 'horizontal'
    const node = new Node({ ...props, children: [] })
    node.attach(this)
    node.add(this.content)
    if (props.bar) {
      this.bar = picture('white', { tint: bar.tint, opacity: bar.opacity }).node
      node.add(this.bar)
    }
    if (props.clip ?? true) this.edges = node.attach(new SoftEdges())
    this.onResize()
    this.content.attach(new Watch(() => this.place()))
    this.listen()
  }

  /** How far it is scrolled from the beginning of the content. */
  get offset() {
    return this.at
  }
  set offset(offset: number) {
    this.at = offset
    this.place()
  }

  get furthest() {
    const { content, node } = this
    return Math.max(this.horizontal ? content.width - node.width : content.height - node.height, 0)
  }

  stop() {
    this.speed = 0
    this.slide?.stop()
  }

  /** Moves smoothly to this distance from the beginning. A touch ends the movement. */
  slideTo(offset: number) {
    this.stop()
    const from = this.at
    const way = Math.max(Math.min(offset, this.furthest), 0) - from
    this.slide = tween(this.node).run(slideSeconds, share => (this.offset = from + way * share), cubicOut)
  }

  scrollToStart() {
    this.stop()
    this.offset = 0
  }

  scrollToEnd() {
    this.stop()
    this.offset = this.furthest
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.node.view.hitArea = new Rectangle(x, y, width, height)
    this.offset = Math.min(this.at, this.furthest)
  }

  protected override onEnable() {
    this.scrollBy(0)
    stage.reached.add(this.reveal)
  }

  protected override onDisable() {
    stage.reached.delete(this.reveal)
  }

  protected override update(seconds: number) {
    if (this.held) return
    const { offset } = this
    const inside = Math.max(Math.min(offset, this.furthest), 0)
    if (inside !== offset) {
      this.speed = 0
      const next = offset + (inside - offset) * Math.min(seconds * 14, 1)
      this.offset = Math.abs(inside - next) < 0.5 ? inside : next
    } else if (Math.abs(this.speed) > 8) {
      this.speed *= friction ** seconds
      this.offset = offset + this.speed * seconds
    }
  }

  private scrollBy(way: number) {
    this.offset = Math.max(Math.min(this.at + way, this.furthest), 0)
  }

  /** Scrolls to this part of the content, if it cannot be seen. */
  private readonly reveal = (part: Container) => {
    if (!part.hitArea || !holds(this.content.view, part)) return
    const target = part.hitArea as Rectangle
    const middle = part.toGlobal({ x: target.x + target.width / 2, y: target.y + target.height / 2 })
    const hit = stage.hit(middle.x, middle.y)
    if (hit && holds(part, hit)) return
    const { view, box } = this.node
    const { x, y } = view.toLocal(middle)
    this.stop()
    this.scrollBy(this.horizontal ? x - box.x - box.width / 2 : y - box.y - box.height / 2)
  }

  /** In the other direction the content stands at the left or upper edge. */
  private place() {
    const { content, node, horizontal, at } = this
    content.x = node.box.x + content.anchorX * content.width - (horizontal ? at : 0)
    content.y = -node.box.y - (1 - content.anchorY) * content.height + (horizontal ? 0 : at)
    const rest = this.furthest - at
    if (this.edges) this.edges.beyond = horizontal ? { left: at, right: rest } : { top: at, bottom: rest }
    this.placeBar()
    this.onScroll()
  }

  private placeBar() {
    if (!this.bar) return
    const { furthest, horizontal, node } = this
    const whole = horizontal ? node.width : node.height
    const length = Math.max((whole * whole) / (whole + furthest), bar.shortest)
    const share = Math.max(0, Math.min(this.offset / (furthest || 1), 1))
    const along = (whole - length) * (share - 0.5)
    const aside = (horizontal ? node.height : node.width) / 2 - bar.inset
    const { x, y, width, height } = node.box
    this.bar.active = furthest > 0
    if (horizontal) this.bar.resize(length, bar.thickness)
    else this.bar.resize(bar.thickness, length)
    this.bar.x = x + width / 2 + (horizontal ? along : aside)
    this.bar.y = -(y + height / 2 + (horizontal ? aside : along))
  }

  private listen() {
    let last = 0
    const end = () => {
      // The finger has rested before it left the list.
      if (performance.now() - last > 80) this.speed = 0
      this.held = false
    }
    this.addCleanup(
      onTouch(this.node, {
        start: () => {
          this.stop()
          this.way = 0
          last = performance.now()
        },
        move: (dx, dy) => {
          const moved = this.horizontal ? -dx : dy
          this.way += moved
          if (!this.held && (Math.abs(this.way) < slack || !claimTouch(this.node))) return
          this.held = true
          const { offset } = this
          const outside = offset < 0 || offset > this.furthest
          this.offset = offset + moved * (outside ? elastic : 1)
          const now = performance.now()
          const seconds = Math.max((now - last) / 1000, 0.004)
          last = now
          this.speed = 0.6 * (moved / seconds) + 0.4 * this.speed
        },
        end,
        cancel: end,
      }),
    )
    this.node.view.on('wheel', event => {
      // A mouse has only one wheel. It scrolls lists of both directions.
      const { x, y } = stage.wheelWay(event)
      const by = (this.horizontal || stage.turned) && Math.abs(x) > Math.abs(y) ? x : y
      this.stop()
      this.scrollBy(by)
    })
  }
}

export const scrollView = (props: ScrollViewProps) => new ScrollView(props)
