import { LabelIncrement } from '#core/balance/LabelIncrement'
import type { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { FloatingWindow } from '#core/kit/FloatingWindow'
import { NameBoard } from '#core/kit/PopupWindow'
import { playCue } from '#core/sound/cues'
import type { GamePopup, PopupHost, PopupMakers } from '#core/windows/PopupHost'
import { Animation } from '#engine/clips'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { type Child, Node } from '#engine/node'
import { closeButton, iconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { desk, type MiniOnDesk } from './desk'

export interface MiniWindowProps<Popup extends string> {
  gameId: GameId
  title: string
  width: number
  /** The coloured stage on which the game is seen. */
  stage: FrameName
  stageHeight: number
  /** Lies on the stage, placed from its middle. */
  onStage: readonly Child[]
  /** Below the stage; placed from the middle of the foot. */
  foot: readonly Child[]
  footHeight: number
  /** Over the whole screen, such as the overlay of a large win. */
  overlay?: Child
  popups: PopupHost<Popup>
  makers: PopupMakers<GamePopup | Popup>
  /** Writes the jackpot; left out, as all amounts are written. */
  fundText?: (fund: number) => string
  /** The sizes between which the player chooses, and whether the window opens in the large one. */
  sizes?: { readonly small: number; readonly large: number; readonly isLarge: boolean }
}

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }
const head = 110
const side = 22
const closing = 0.12
const toolSize = 60
/** Of the lobby below: 62 % ink. */
const dimmed = 158

let opened = 0

/** The window of a mini game: it floats over the lobby and other games, and the player moves it about. */
export class MiniWindow<Popup extends string = never> extends Component implements MiniOnDesk {
  readonly floating: Node
  readonly number = ++opened
  isMoved = false
  private isLarge: boolean
  private isClosing = false
  private readonly shade = shade({ opacity: dimmed })
  private readonly animation = new Animation()
  private readonly popupLayer = new Node({ pin: everywhere })
  private readonly jackpot: LabelIncrement
  private readonly stage: Node
  private readonly scaleButton

  constructor(private readonly props: MiniWindowProps<Popup>) {
    super()
    const { title, width, stage, stageHeight, onStage, foot, footHeight, popups, overlay, sizes, fundText } = props
    this.isLarge = sizes?.isLarge ?? false
    const fund = numberLabel({ size: 34, x: 30, maxWidth: 168 })
    this.jackpot = new LabelIncrement(fund)
    if (fundText) this.jackpot.formatNumber = fundText
    const plate = new Node({
      width: Math.min(width - 340, 300),
      height: 52,
      pin: { top: 46 },
      children: [
        picture('minigame-jackpot', { pin: everywhere }),
        label({ text: 'HŨ', style: 'amount', size: 32, x: -96 }),
        fund,
      ],
    })
    const tool = (icon: FrameName, caption: string, x: number, press: () => void) =>
      iconButton({
        face: 'icon-button',
        icon,
        caption,
        width: toolSize,
        pin: { left: x - toolSize / 2, top: 40 },
        press,
      })
    this.scaleButton = tool(this.scaleSign, 'Cỡ cửa sổ', width - 62, () => this.onScale())
    this.scaleButton.node.active = !!sizes
    this.stage = new Node({
      height: stageHeight,
      pin: { left: side, right: side, top: head },
      children: [picture(stage, { pin: everywhere }), ...onStage],
    })
    const panel = new Node({
      pin: everywhere,
      children: [
        picture('panel', { pin: everywhere }),
        this.stage,
        new Node({ height: footHeight, pin: { left: 0, right: 0, bottom: 0 }, children: foot }),
        plate,
        tool('icon-trophy', 'Vinh danh', 62, popups.createTopView),
        tool('icon-scroll', 'Lịch sử', 132, popups.createHistoryView),
        tool('icon-open-book', 'Hướng dẫn', width - 132, popups.createHelpView),
        this.scaleButton,
        new NameBoard(title.toUpperCase(), { pin: { top: -34 } }),
        closeButton({ pin: { right: -22, top: -22 }, press: () => this.closeClicked() }),
      ],
    })
    panel.attach(this.animation)
    this.floating = new Node({ width, height: head + stageHeight + footHeight, children: [panel] })
    new Node({
      name: title,
      pin: everywhere,
      children: [this.shade, this.floating, overlay, this.popupLayer],
    }).attach(this)
  }

  get scale() {
    const { sizes } = this.props
    // The drawing is as large as the window is when it opens.
    return sizes ? sizes[this.isLarge ? 'large' : 'small'] / sizes[sizes.isLarge ? 'large' : 'small'] : 1
  }

  /** A higher stage makes the window higher. */
  set stageHeight(height: number) {
    this.stage.height = height
    this.floating.height = head + height + this.props.footHeight
  }

  showJackpot(fund: number) {
    this.jackpot.tweenValueto(fund)
  }

  settle(_place: unknown, _isFront: boolean, isHindmost: boolean) {
    this.shade.node.active = isHindmost
  }

  protected override onLoad() {
    this.node.attach(this.jackpot)
    const drag = this.floating.attach(new FloatingWindow({ raise: this.node }))
    const { onStart } = drag
    drag.onStart = () => {
      onStart()
      desk.bringToFront(this)
    }
    drag.onMove = () => {
      this.isMoved = true
    }
    this.props.popups.setPopupView(this.popupLayer, this.props.makers)
    this.addCleanup(desk.add(this))
  }

  protected override onEnable() {
    this.animation.play('openPopup')
    playCue('popup')
  }

  private get scaleSign(): FrameName {
    return this.isLarge ? 'sign-minus' : 'sign-plus'
  }

  private onScale() {
    this.isLarge = !this.isLarge
    this.scaleButton.frame = this.scaleSign
    desk.arrange()
  }

  private closeClicked() {
    if (this.isClosing) return
    this.isClosing = true
    this.animation.play('closePopup')
    this.after(closing, () => LobbyController.destroyDynamicView(this.props.gameId))
  }
}
