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
  size?: keyof typeof sizes | readonly [width: number, height: number]
  /** Placed in the panel's middle. */
  content: Child
  /** Left out where the player must answer. */
  closable?: boolean
}

/** The house's three windows. */
const sizes = { question: [560, 320], form: [980, 590], list: [1220, 672] } as const

/** The name board reaches above the panel, so the panel stands a little low. */
const sink = (height: number) => Math.min(22, Math.round((786 - height) / 10) + 4)

const closingTime = 0.12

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
    const { size = 'form', title, content, closable = true } = props
    const [width, height] = typeof size === 'string' ? sizes[size] : size
    this.closeButton = closable
      ? closeButton({ x: width / 2 - 12, y: height / 2 - 12, press: () => this.close() })
      : null
    this.board = new NameBoard(title, { y: height / 2 - 4 })
    this.frame = new Node({
      width,
      height,
      y: -sink(height),
      children: [
        picture('glow', { width: width * 0.9, height: 260, y: height / 2 - 10, tint: '#7a6bff', opacity: 128 }),
        picture('panel', { width, height }),
        content,
        this.board,
        this.closeButton,
      ],
    })
    this.frame.attach(this.animation)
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

  private stopClosing() {
    this.closing?.cancel()
    this.closing = null
  }
}

export const popupWindow = (props: PopupWindowProps) => new PopupWindow(props)
