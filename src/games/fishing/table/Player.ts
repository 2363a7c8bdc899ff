import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import type { Cancel } from '#engine/wallclock'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shortAmount, shortName } from '../amounts'
import type { Guest } from '../game/Guest'
import { type Seat, wall } from '../water/field'
import { gunPivot } from '../water/guns'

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
  /** The coins that a player wins fly to this place. */
  readonly purse
  private guest: Guest | null = null
  /** Stops showing the coins of the guest. */
  private unfollow: Cancel = () => {}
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
    this.addCleanup(() => this.unfollow())
  }

  /** Null is an empty seat. `bet` is the price of a shot. */
  show(guest: Guest | null, bet: number) {
    const isNew = guest?.playerId !== this.guest?.playerId
    this.guest = guest
    this.node.active = guest !== null
    this.unfollow()
    if (!guest) return
    const showCoins = () => {
      this.lblCoin.text = Tool.formatNumber(guest.purse.coins)
    }
    this.unfollow = guest.purse.on('USER_UPDATE_COIN', showCoins)
    showCoins()
    this.lblNickname.text = shortName(guest.nickname)
    this.lblServiceName.text = services.includes(guest.serviceId) ? '[X]' : ''
    this.lblBet.text = shortAmount(bet)
    this.setGun(guest.type - 1)
    if (isNew) this.turnTo((this.localPos < 2 ? 1 : -1) * (Math.PI / 2))
  }

  private setGun(type: number) {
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
