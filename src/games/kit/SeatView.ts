import { LabelIncrement } from '#core/balance/LabelIncrement'
import { getServiceNameNoFormat } from '#core/config/services'
import { formatName } from '#core/config/texts'
import { AvatarView } from '#core/kit/AvatarView'
import { SeatChat } from '#core/kit/chat/SeatChat'
import { TurnRing } from '#core/kit/TurnRing'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node, type NodeProps } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { Point } from './ChipLayer'

/** What the other players can see of a player. */
export interface SeatPlayer {
  readonly nickName: string
  readonly avatar: number
  readonly balance: number
  /** His edition of the portal. 0 or undefined means our own. */
  readonly serviceId?: number
}

/**
 * How a seat writes the names of players from other editions of the portal. marked: shortened, after the mark of the
 * edition. short: shortened, without the mark. whole: like all other names.
 */
export type SeatNames = 'marked' | 'short' | 'whole'

export interface SeatProps extends Omit<NodeProps, 'layout' | 'children' | 'width' | 'height'> {
  /** The player's own seat is larger and shows the whole balance. */
  isOwn?: boolean
  /** True in card rooms: there all faces are large, and all balances are shown in full. */
  inRoom?: boolean
  /** True shows a place to sit while the seat is free, false shows nothing. */
  showsFree?: boolean
  /**
   * Where wins and losses are shown. Without it they stand above the face. With a `side` they begin at this point and
   * reach to the left, -1, or to the right, 1.
   */
  wonAt?: Point & { side?: -1 | 1 }
  /** True where seats stand close together, with no free place around them: wins and losses are shown on the face. */
  isWonOnFace?: boolean
  /** Where the player's chat lines and emotions are shown. Without it they stand above the face. */
  chatAt?: Point
  /** How names are written. Without it they are `marked`. */
  names?: SeatNames
  /** Shortens the balances of other players. In card rooms it shortens wins and losses instead. */
  short?: (amount: number) => string
}

const sizes = {
  own: { face: 100, faceY: 18, plate: [196, 62], plateY: -52, name: 20, nameY: -39, moneyY: -66, money: 26, wonY: 94 },
  other: { face: 88, faceY: 22, plate: [148, 54], plateY: -36, name: 20, nameY: -24, moneyY: -48, money: 24, wonY: 86 },
  room: { face: 112, faceY: 0, plate: [188, 62], plateY: -75, name: 21, nameY: -62, moneyY: -89, money: 25, wonY: 96 },
} as const

/** How many letters a name may have. */
const longest = { usual: 10, short: 7 }
const away = 150
/** For losses, for 0 and for wins. */
const signs = ['-', '', '+']

/**
 * A seat at a table: the player's face, name and balance, the time of his turn, his result and what he says. Chips and
 * cards fly from its middle.
 */
export class SeatView extends Component {
  readonly turn: TurnRing
  readonly chat: SeatChat
  private readonly parts
  private readonly money: LabelIncrement
  private seated: SeatPlayer | null = null

  constructor(private readonly props: SeatProps = {}) {
    super()
    const size = sizes[props.inRoom ? 'room' : props.isOwn ? 'own' : 'other']
    const [width, height] = size.plate
    const {
      wonAt = { x: 0, y: props.isWonOnFace ? size.faceY - 8 : size.wonY },
      chatAt = { x: 0, y: size.faceY + size.face },
    } = props
    const balance = numberLabel({ size: size.money, y: size.moneyY, maxWidth: width - 20 })
    this.turn = new TurnRing({ width: size.face + 14, y: size.faceY })
    this.chat = new SeatChat({ ...chatAt, z: 5 })
    this.parts = {
      balance,
      glow: picture('glow', {
        width: 2.3 * size.face,
        height: 2.3 * size.face,
        y: 14,
        tint: colour.gold500,
        opacity: 130,
      }),
      free: picture('seat-empty', { width: size.face, height: size.face, y: size.faceY, opacity: 140 }),
      avatar: new AvatarView({ width: size.face, y: size.faceY }),
      plate: picture('seat-plate', { width, height, y: size.plateY }),
      name: text('', 'caption', { size: size.name, y: size.nameY, maxWidth: width - 16, colour: colour.ivory }),
      wonPlate: picture('well', { ...wonAt, height: 42, z: 4, active: false }),
      won: label({ style: 'heading', size: props.isOwn ? 38 : 34, ...wonAt, colour: colour.jade300, z: 4 }),
    }
    const { glow, free, avatar, plate, name, wonPlate, won } = this.parts
    new Node({
      ...props,
      width,
      height: 128,
      children: [glow, free, avatar, this.turn, plate, name, balance, wonPlate, won, this.chat],
    }).attach(this)
    this.money = new LabelIncrement(balance)
    this.node.attach(this.money)
    this.seat(null)
  }

  get player() {
    return this.seated
  }

  /** Null makes the seat free. */
  seat(player: SeatPlayer | null) {
    const { free, avatar, plate, name, balance } = this.parts
    const isOther = player?.nickName !== this.seated?.nickName
    this.seated = player
    free.node.active = !player && this.props.showsFree === true
    for (const part of [avatar, plate, name, balance]) part.node.active = player !== null
    if (!player || isOther) {
      this.showResult(null)
      this.turn.end()
      this.chat.clear()
    }
    if (!player) return
    const { nickName, serviceId = 0 } = player
    avatar.setAvatar(player.avatar > 0 ? player.avatar : 1)
    const shown = this.props.isOwn ? nickName : nickName.toLowerCase()
    const { names = 'marked' } = this.props
    const isShort = serviceId > 0 && names !== 'whole'
    const mark = isShort && names === 'marked' ? (getServiceNameNoFormat(serviceId) ?? '') : ''
    name.text = mark + formatName(shown, isShort ? longest.short : longest.usual)
    if (isOther || !this.countsBalance) this.money.setValue(player.balance)
    this.updateChip(player.balance)
  }

  /** Balances that are shown in full count to the new value. Others change at once. */
  updateChip(balance: number) {
    if (this.countsBalance) this.money.tweenValueto(balance)
    else this.money.setValueText((this.props.short ?? Tool.formatMoneyToKMB)(balance))
  }

  private get countsBalance() {
    return this.props.isOwn || this.props.inRoom
  }

  /** Shows what the player has won or lost in this round. Null removes it. */
  showResult(amount: number | null) {
    const { glow, plate, wonPlate, won, name, balance } = this.parts
    const isWin = amount !== null && amount > 0
    glow.node.active = isWin
    plate.frame = isWin ? 'seat-plate-won' : 'seat-plate'
    name.colour = isWin ? colour.onGold : colour.ivory
    balance.colour = isWin ? colour.onGold : null
    won.node.active = amount !== null
    const { inRoom, isWonOnFace, short = Tool.formatNumber, wonAt } = this.props
    // In card rooms the amount may lie on the edge of the table.
    wonPlate.node.active = amount !== null && (isWonOnFace || inRoom) === true
    if (amount === null) return
    const written = inRoom ? short : Tool.formatMoneyToKMB
    won.text = `${signs[Math.sign(amount) + 1]}${written(Math.abs(amount))}`
    won.colour = isWin ? colour.jade300 : colour.mist
    wonPlate.node.width = won.node.width + 28
    const { side = 0, x = 0 } = wonAt ?? {}
    won.node.x = wonPlate.node.x = x + (side * wonPlate.node.width) / 2
    won.node.scale = 0.4
    tween(won.node).to({ scale: 1 }, 0.3, backOut)
  }

  /** Makes a player paler who only watches or has lost his connection. What he says stays easy to read. */
  setAway(isAway: boolean) {
    const { avatar, balance, name, plate } = this.parts
    for (const part of [avatar, plate, name, balance]) part.node.opacity = isAway ? away : 255
  }
}
