import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shortAmount, shortName } from '../amounts'
import type { PlayerRecord } from '../net/records'
import { type Seat, wall } from '../water/field'
import { gunPivot } from '../water/guns'

const gunTypes = 4
const stand = { width: 176, height: 84 }

/** Places of the name and the coins. The player himself sits at the first. */
const plates: readonly (readonly [x: number, y: number])[] = [
  [-583, -350],
  [479, -350],
  [493, 350],
  [-493, 350],
]

/** Only players of these editions have a mark beside their name. */
const services = [1, 2, 3]

/** A seat at the edge of the water, with the player's name, coins, bet and gun. */
export class Player extends Component {
  /** Empty while the seat is free. */
  username = ''
  nickname = ''
  coin = 0
  /** The coins that a player wins fly to this place. */
  readonly purse
  private curGunIdx = -1
  private readonly lblNickname = label({ style: 'strong', size: 21, maxWidth: 160, y: 14 })
  private readonly lblServiceName = label({ style: 'caption', size: 20, x: 66, y: 14 })
  private readonly lblCoin = numberLabel({ size: 26, maxWidth: 168, y: -13 })
  private readonly lblBet = numberLabel({ size: 27, colour: '#fff8e8', maxWidth: 130 })
  private readonly gun = picture('fishing-gun-0')
  private readonly gunRotate

  /** 0 is the player himself. */
  constructor(readonly localPos: Seat) {
    super()
    const pivot = gunPivot(localPos)
    const side = Math.sign(pivot.y)
    const [x, y] = plates[localPos]!
    this.purse = { x, y }
    this.gunRotate = new Node({ ...pivot, scale: localPos === 0 ? 1.12 : 1, children: [this.gun] })
    const foot = picture(localPos === 0 ? 'fishing-stand-own' : 'fishing-stand', {
      x: pivot.x,
      y: side * (wall.y - stand.height / 2),
    }).node
    foot.scaleY = -side
    this.lblBet.node.x = pivot.x
    this.lblBet.node.y = side * (wall.y - 18)
    const plate = new Node({
      ...this.purse,
      width: 184,
      height: 62,
      children: [
        picture('fishing-plate', { width: 184, height: 62 }),
        this.lblNickname,
        this.lblServiceName,
        this.lblCoin,
      ],
    })
    const glow = localPos === 0 && picture('glow', { ...pivot, width: 420, height: 260, tint: '#ffb02e', opacity: 128 })
    new Node({ active: false, children: [glow, foot, this.gunRotate, this.lblBet, plate] }).attach(this)
  }

  set({ playerId, nickname, cash, serviceId }: PlayerRecord) {
    this.username = playerId
    this.nickname = nickname
    this.node.active = true
    this.lblNickname.text = shortName(nickname)
    this.lblServiceName.text = services.includes(serviceId) ? '[X]' : ''
    this.coin = cash
    this.updateCash(cash)
    this.turnTo((this.localPos < 2 ? 1 : -1) * (Math.PI / 2))
    this.setGun(0)
  }

  /** Shows an amount. `coin` of this seat does not change. */
  updateCash(coin: number) {
    this.lblCoin.text = Tool.formatNumber(coin)
  }

  set bet(bet: number) {
    this.lblBet.text = shortAmount(bet)
  }

  leave() {
    this.username = this.nickname = ''
    this.coin = 0
    this.node.active = false
  }

  setGun(index: number) {
    const type = index < gunTypes ? index : 0
    if (type === this.curGunIdx) return
    this.curGunIdx = type
    this.gun.frame = numberedFrame('fishing-gun', type)
  }

  /** In radians, from the x axis towards the y axis. */
  turnTo(angle: number) {
    this.gunRotate.angle = (-angle * 180) / Math.PI
  }

  /** The gun moves back for a moment. */
  shoot() {
    const { node } = this.gun
    stopTweens(node)
    node.x = -14
    tween(node).to({ x: 0 }, 0.16, cubicOut)
  }
}
