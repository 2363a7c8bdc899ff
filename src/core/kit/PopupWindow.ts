import { KeepClear } from '#core/popups/KeepClear'
import { playCue } from '#core/sound/cues'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { type Child, everywhere, Node, type NodeProps } from '#engine/node'
import type { Timer } from '#engine/timers'
import { closeButton, type IconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'

export interface PopupWindowProps extends Pick<NodeProps, 'name' | 'z' | 'active'> {
  title: string
  /** With "fit" the window is always as large as its content needs. */
  size?: keyof typeof sizes | readonly [width: number, height: number] | 'fit'
  /** Stands in the middle of the window. */
  content: Child
  /** False when the player must answer. Then there is no close button. */
  closable?: boolean
  /** Where the window stands, if something large lies beside it. Without it, the window stands in the middle. */
  x?: number
  titleX?: number
}

/** The inner size of a "list" window. */
export const listSize = { width: 1220, height: 672 }

/** The usual window sizes of the portal. */
const sizes = { question: [560, 320], form: [980, 590], list: [listSize.width, listSize.height] } as const

/** The board with the name reaches over the upper edge. So the window stands a little lower than the middle. */
const sink = (height: number) => Math.min(22, Math.round((786 - height) / 10) + 4)

/** Space around the content of a window with the size "fit". */
const padding = { side: 40, top: 62, foot: 26 }

/** Calls its owner when the node gets another size. */
class SizeWatch extends Component {
  constructor(private readonly tell: () => void) {
    super()
  }
  override onResize() {
    this.tell()
  }
}

/** The board with the window's name. */
export class NameBoard extends Component {
  private readonly label = label({ style: 'title', size: 40, y: 1 })
  private readonly stars = [-1, 1].map(side => ({ side, node: picture('title-star', { width: 18, height: 18 }).node }))

  constructor(title: string, props: NodeProps = {}) {
    super()
    const face = picture('board', { pin: everywhere })
    new Node({ ...props, height: 76, children: [face, ...this.stars.map(star => star.node), this.label] }).attach(this)
    this.node.attach(new KeepClear())
    this.title = title
  }

  set title(title: string) {
    this.label.text = title
    const width = Math.max(300, this.label.node.width + 110)
    this.node.resize(width, this.node.height)
    for (const { side, node } of this.stars) node.x = side * (width / 2 - 32)
  }
}

/** A window over the darkened screen, with a name and a close button. It opens and closes with a movement. */
export class PopupWindow extends Component {
  /** Called after the closing movement. Usually the window is destroyed then. */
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
        picture('panel', { pin: everywhere }),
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
      pin: everywhere,
      children: [shade(), this.frame],
    }).attach(this)
  }

  set title(title: string) {
    this.board.title = title
  }

  /** False also while the window is closing. */
  get isOpen() {
    return this.node.active && !this.closing
  }

  /** Shows a hidden window again. It may still be closing. */
  open() {
    if (this.closing) {
      this.stopClosing()
      this.animation.play('openPopup')
    }
    this.node.active = true
  }

  /** Called when somebody opens the window again. If it is closing, it stays open. */
  reopened() {
    this.open()
  }

  /** Plays the closing movement, then calls `onClosed`. */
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
