import { LabelIncrement } from '#core/balance/LabelIncrement'
import { type GameId, gameTitle } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { NameBoard } from '#core/kit/PopupWindow'
import type { EffectViewBase } from '#core/kit/wins/EffectViewBase'
import { playCue } from '#core/sound/cues'
import type { GamePopup, PopupHost, PopupMakers } from '#core/windows/PopupHost'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { Drag } from '#engine/drag'
import type { FrameName } from '#engine/frames'
import { row } from '#engine/layout'
import { type Child, everywhere, Node } from '#engine/node'
import { closeButton, iconButton } from '#engine/widgets/iconButton'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { desk, type MiniOnDesk } from './desk'

/** The window has a button for each of the first three. */
export type MiniPopups = Required<PopupMakers<'help' | 'history' | 'top'>> & PopupMakers<GamePopup>

export interface MiniWindowProps {
  gameId: GameId
  width: number
  /** The coloured picture behind cards or reels. */
  stage: FrameName
  stageHeight: number
  /** Parts on the stage. Their positions count from its centre. */
  onStage: readonly Child[]
  /** Parts below the stage. Their positions count from the centre of the foot. */
  foot: readonly Child[]
  footHeight: number
  /** The message about a large win. It covers the whole screen. */
  wins?: EffectViewBase
  popups: PopupHost
  makers: MiniPopups
  /** A sign at the plate with the jackpot. */
  atJackpot?: Child
  /** Formats the jackpot. Without it, the jackpot looks like all amounts. */
  jackpotText?: (fund: number) => string
  /** The height of what hangs below the window's panel. */
  below?: number
  /** The player can change between these two scales. `isLarge` is true if the window opens in the large one. */
  sizes?: { readonly small: number; readonly large: number; readonly isLarge: boolean }
}

const head = 110
const side = 22
const toolSize = 60
/** The opacity of the shade over the lobby: 62 % of 255. */
const dimmed = 158

let opened = 0

/** Returns functions that create the same popups, but call `step` first. */
const withStep = <Makers extends object>(makers: Makers, step: () => void) =>
  Object.fromEntries(
    Object.entries(makers).map(([name, make]) => [
      name,
      () => {
        step()
        return make()
      },
    ]),
  ) as Makers

/** While the node of this component is visible, the window lies above the windows of other games. */
class AboveOthers extends Component {
  constructor(private readonly window: Node) {
    super()
  }
  protected override onEnable() {
    this.window.z++
  }
  protected override onDisable() {
    if (this.window.alive) this.window.z--
  }
}

/** The window of a mini game. It lies over the lobby, several can be open, and the player can drag them. */
export class MiniWindow extends Component implements MiniOnDesk {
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

  constructor(private readonly props: MiniWindowProps) {
    super()
    const {
      gameId,
      width,
      stage,
      stageHeight,
      onStage,
      foot,
      footHeight,
      popups,
      wins,
      sizes,
      atJackpot,
      jackpotText,
    } = props
    const title = gameTitle(gameId)
    this.isLarge = sizes?.isLarge ?? false
    const fund = numberLabel({ size: 34, maxWidth: 190 })
    this.jackpot = new LabelIncrement(fund)
    if (jackpotText) this.jackpot.formatNumber = jackpotText
    const plate = new Node({
      width: Math.min(width - 340, 300),
      height: 52,
      pin: { top: 46 },
      children: [
        picture('minigame-jackpot', { pin: everywhere }),
        row({ gap: 12 }, [label({ text: 'HŨ', style: 'amount', size: 32 }), fund]),
        atJackpot ?? null,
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
      children: [this.shade, this.floating, wins, this.popupLayer],
    }).attach(this)
  }

  get below() {
    return this.props.below ?? 0
  }

  get scale() {
    const { sizes } = this.props
    // The pictures are drawn for the size in which the window opens.
    return sizes ? sizes[this.isLarge ? 'large' : 'small'] / sizes[sizes.isLarge ? 'large' : 'small'] : 1
  }

  /** The window grows and shrinks with its stage. */
  set stageHeight(height: number) {
    this.stage.height = height
    this.floating.height = head + height + this.props.footHeight
    desk.arrange()
  }

  showJackpot(fund: number) {
    this.jackpot.tweenValueto(fund)
  }

  settle(_place: unknown, _isFront: boolean, isHindmost: boolean) {
    this.shade.node.active = isHindmost
  }

  protected override onLoad() {
    this.node.attach(this.jackpot)
    const drag = this.floating.attach(new Drag())
    drag.onStart = () => this.comeForward()
    drag.onMove = () => {
      this.isMoved = true
    }
    // A game in auto play can win while its window is behind another one.
    this.props.wins?.node.attach(new AboveOthers(this.node))
    // Popups lie inside the window. A button can be pressed with the keyboard while the window is behind another one.
    this.props.popups.setPopupView(
      this.popupLayer,
      withStep(this.props.makers, () => this.comeForward()),
    )
    this.addCleanup(desk.add(this))
  }

  protected override onEnable() {
    this.animation.play('openPopup')
    playCue('popup')
  }

  private comeForward() {
    this.node.toFront()
    desk.bringToFront(this)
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
    this.after(closingTime, () => LobbyController.destroyDynamicView(this.props.gameId))
  }
}
