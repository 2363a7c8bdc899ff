import { Rectangle } from 'pixi.js'
import { Component } from '../component'
import { cubicOut } from '../ease'
import { row } from '../layout'
import { type Child, Node, type NodeProps } from '../node'
import type { Timer } from '../timers'
import { claimTouch, onTouch } from '../touch'
import { stopTweens, tween } from '../tween'
import { picture } from './picture'
import { SoftEdges } from './softEdges'

export interface PageViewProps extends Omit<NodeProps, 'layout' | 'children'> {
  pages: readonly Child[]
  /** Seconds after which it turns to the next page by itself. */
  every?: number
  /** Called when another page is shown, whether the player turned it or not. */
  change?: (index: number) => void
}

const turnSeconds = 1
const snapSeconds = 0.3
const slack = 10
/** How far the finger must move to turn the page, as a share of its width. */
const enough = 0.15
const elastic = 0.35

/** Pages side by side, of which one is shown. A page is active only while it can be seen. */
export class PageView extends Component {
  private readonly content = new Node()
  private readonly pages: readonly Node[]
  private readonly dots: Node
  private readonly edges: SoftEdges
  private current = 0
  /** The shown page. While it turns, the value is between two pages. */
  private position = 0
  private wait: Timer | null = null

  constructor(private readonly props: PageViewProps) {
    super()
    const { pages, ...place } = props
    new Node({ ...place, children: [this.content] }).attach(this)
    this.edges = this.node.attach(new SoftEdges())
    for (const page of pages) this.content.add(page)
    this.pages = [...this.content.children]
    this.dots = row({ gap: 10, pin: { bottom: 10 }, active: this.pages.length > 1 }, [])
    for (const _page of this.pages) this.dots.add(picture('dot', { width: 12, height: 12 }))
    this.node.add(this.dots)
    this.onResize()
  }

  get index() {
    return this.current
  }

  /** Turns this many pages forwards, or backwards if it is below 0. After the last page comes the first. */
  turn(by: number) {
    const { length } = this.pages
    if (length > 1) this.scrollToPage((this.current + by + length) % length)
  }

  scrollToPage(index: number, seconds = turnSeconds) {
    const from = this.position
    if (index !== this.current) this.props.change?.(index)
    this.current = index
    this.dots.children.forEach((dot, i) => {
      dot.opacity = i === index ? 255 : 90
    })
    stopTweens(this.content)
    if (this.activeInTree) tween(this.content).run(seconds, share => this.show(from + (index - from) * share), cubicOut)
    else this.show(index)
    this.await()
  }

  override onResize() {
    const { x, y, width, height } = this.node.box
    this.node.view.hitArea = new Rectangle(x, y, width, height)
    this.show(this.position)
  }

  protected override onLoad() {
    this.scrollToPage(this.current, 0)
    this.listen()
  }

  private show(position: number) {
    this.position = position
    // While no page turns, nothing reaches over the edges, so they need not fade.
    const way = Math.abs(position - Math.round(position)) * this.node.width
    this.edges.beyond = { left: way, right: way }
    this.pages.forEach((page, i) => {
      page.x = (i - position) * this.node.width
      page.active = Math.abs(i - position) < 1
    })
  }

  private await() {
    this.wait?.cancel()
    const { every } = this.props
    if (every) this.wait = this.after(every, () => this.turn(1))
  }

  private listen() {
    let way = 0
    let held = false
    const end = () => {
      if (!held) return
      held = false
      const moved = Math.abs(way) > this.node.width * enough ? -Math.sign(way) : 0
      const next = Math.max(0, Math.min(this.current + moved, this.pages.length - 1))
      this.scrollToPage(next, snapSeconds)
    }
    this.addCleanup(
      onTouch(this.node, {
        start: () => {
          way = 0
        },
        move: dx => {
          way += dx
          if (!held && (Math.abs(way) < slack || !claimTouch(this.node))) return
          held = true
          stopTweens(this.content)
          this.wait?.cancel()
          const outside = this.position < 0 || this.position > this.pages.length - 1
          this.show(this.position - (dx / this.node.width) * (outside ? elastic : 1))
        },
        end,
        cancel: end,
      }),
    )
  }
}

export const pageView = (props: PageViewProps) => new PageView(props)
