import { playCue } from '#core/sound/cues'
import { Animation } from '#engine/clips'
import { Component } from '#engine/component'
import { type Child, Node, type NodeProps } from '#engine/node'
import type { Timer } from '#engine/timers'
import { closeButton, type IconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

export interface PopupWindowProps extends Pick<NodeProps, 'name' | 'z' | 'active'> {
  title: string
  /** "fit" takes the size of the content, also when that changes. */
  size?: keyof typeof sizes | readonly [width: number, height: number] | 'fit'
  /** Placed in the panel's middle. */
  content: Child
  /** Left out where the player must answer. */
  closable?: boolean
  /** Where panel and name board stand when something large lies beside them; else in the middle. */
  x?: number
  titleX?: number
}

/** The house's three windows. */
const sizes = { question: [560, 320], form: [980, 590], list: [1220, 672] } as const

/** The name board reaches above the panel, so the panel stands a little low. */
const sink = (height: number) => Math.min(22, Math.round((786 - height) / 10) + 4)

/** Around the content of a window that fits it; the name board takes its part of the top. */
const padding = { side: 40, top: 62, foot: 26 }

const closingTime = 0.12

/** Tells of every new size of its node. */
class SizeWatch extends Component {
  constructor(private readonly tell: () => void) {
    super()
  }
  override onResize() {
    this.tell()
  }
}

/** The lacquered board with a window's name. */
export class NameBoard extends Component {
  private readonly label = label({ style: 'title', size: 40, y: 1 })
  private readonly stars = [-1, 1].map(side => ({ side, node: picture('title-star', { width: 18, height: 18 }).node }))

  constructor(title: string, props: NodeProps = {}) {
    super()
    const face = picture('board', { pin: { left: 0, right: 0, top: 0, bottom: 0 } })
    new Node({ ...props, height: 76, children: [face, ...this.stars.map(star => star.node), this.label] }).attach(this)
    this.title = title
  }

  set title(title: string) {
    this.label.text = title
    const width = Math.max(300, this.label.node.width + 110)
    this.node.resize(width, this.node.height)
    for (const { side, node } of this.stars) node.x = side * (width / 2 - 32)
  }
}

/** A window over the dimmed screen: panel, name board, close button. It opens and closes with a movement. */
export class PopupWindow extends Component {
  /** What closing comes to, after the movement. */
  onClosed: () => void = () => this.node.destroy()
  readonly closeButton: IconButton | null
  private readonly frame: Node
  private readonly board: NameBoard
  private readonly animation = new Animation()
  private closing: Timer | null = null

  constructor(props: PopupWindowProps) {
    super()
    const { size = 'form', title, content, closable = true, x = 0, titleX = 0 } = props
    this.closeButton = closable ? closeButton({ pin: { right: -24, top: -24 }, press: () => this.close() }) : null
    this.board = new NameBoard(title)
    this.frame = new Node({
      x,
      children: [
        picture('glow', { height: 260, pin: { left: 40, right: 40, top: -120 }, tint: '#7a6bff', opacity: 128 }),
        picture('panel', { pin: { left: 0, right: 0, top: 0, bottom: 0 } }),
        content,
        new Node({ height: 76, pin: { left: 2 * titleX, right: 0, top: -34 }, children: [this.board] }),
        this.closeButton,
      ],
    })
    this.frame.attach(this.animation)
    if (size === 'fit') this.fit(content)
    else this.resize(...(typeof size === 'string' ? sizes[size] : size))
    const { name, z, active } = props
    new Node({
      name,
      z,
      active,
      pin: { left: 0, right: 0, top: 0, bottom: 0 },
      children: [shade(), this.frame],
    }).attach(this)
  }

  set title(title: string) {
    this.board.title = title
  }

  /** Shown and not about to close. */
  get isOpen() {
    return this.node.active && !this.closing
  }

  /** Shows a window that was hidden, also one that is just closing. */
  open() {
    if (this.closing) {
      this.stopClosing()
      this.animation.play('openPopup')
    }
    this.node.active = true
  }

  /** Asked for again while it closes, it stays. */
  reopened() {
    this.open()
  }

  /** Plays the closing movement once, then ends as its owner wants. */
  close() {
    if (!this.isOpen) return
    this.animation.play('closePopup')
    this.closing = this.after(closingTime, () => {
      this.animation.stop()
      this.closing = null
      this.onClosed()
    })
  }

  protected override onEnable() {
    this.animation.play('openPopup')
    playCue('popup')
  }

  protected override onDisable() {
    this.stopClosing()
  }

  private resize(width: number, height: number) {
    this.frame.resize(width, height)
    this.frame.y = -sink(height)
  }

  private fit(content: Child) {
    if (!content) return
    const node = content instanceof Node ? content : content.node
    const follow = () => this.resize(node.width + 2 * padding.side, node.height + padding.top + padding.foot)
    node.attach(new SizeWatch(follow))
    node.y = (padding.foot - padding.top) / 2
    follow()
  }

  private stopClosing() {
    this.closing?.cancel()
    this.closing = null
  }
}

export const popupWindow = (props: PopupWindowProps) => new PopupWindow(props)
