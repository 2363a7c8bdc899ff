/*
 * Shows the fight as one throw at a time. The view starts hidden, and `showBoss` sets the boss's
 * picture and the bunny's waiting pose without turning the view on. `attackBoss` then starts two
 * independent timers: the weapon's flight, which ends in `meet` with sparks and a number, and the
 * blow, which ends in the next pose and the call to `ended`. A single weapon picture serves all
 * throws.
 */
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { cubicOut, linear } from '#engine/ease'
import { hasFrame, numberedFrame } from '#engine/frames'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { numberLabel } from '#engine/widgets/numberLabel'
import { particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { Bunny, BunnyAnimationName } from '../road/Bunny'
import { TreasureBoss } from './TreasureBoss'

const ground = -292
const bossX = -49
const thrower = { x: -440, y: -200 }
/** Distance from the boss's middle to the side that the weapon hits. */
const near = 110
/**
 * Must stay shorter than `blow`: the weapon lands 0.08 s before the boss can fall and `ended` is
 * called.
 */
const flight = 0.42
const blow = 0.5

/** A number that rises from the boss and disappears. */
function damageNumber(damage: number) {
  const node = new Node({
    x: bossX,
    y: 120,
    children: [numberLabel({ size: 84, colour: '#ff6a52', text: `-${Tool.formatNumber(damage)}` })],
  })
  return node
}

/** The fight for a golden treasure. The bunny throws weapons at the boss. */
export class TreasureFightBossView extends Component {
  private readonly bunny = new Bunny({ x: -463, y: ground })
  private readonly boss = new TreasureBoss({ x: bossX, y: ground })
  private readonly weapon = picture('treasure-weapon-1', { width: 88, height: 88, active: false })
  private readonly sparks = particles({
    frames: ['title-star'],
    count: 18,
    life: [0.25, 0.6],
    size: [14, 34],
    speed: [120, 420],
    x: bossX - near,
  })
  private readonly numbers = new Node()

  constructor() {
    super()
    new Node({
      active: false,
      pin: everywhere,
      children: [
        shade({ colour: '#3a0a44', opacity: 115, open: true }),
        picture('rays', { width: 900, height: 900, x: bossX, y: -60, tint: '#ff7a5a', opacity: 76 }),
        picture('glow', { width: 720, height: 720, x: bossX, y: -80, tint: '#ff6a4a', opacity: 130 }),
        picture('treasure-shadow', { x: -463, y: ground, width: 160, height: 30 }),
        this.boss,
        this.bunny,
        this.weapon,
        this.sparks,
        this.numbers,
      ],
    }).attach(this)
  }

  showBoss(index: number) {
    this.boss.index = index
    this.bunny.play(BunnyAnimationName.IDLE_BOSS)
  }

  /** Throws a weapon. With `isLast` the boss falls. */
  attackBoss(symbol: number, damage: number, isLast: boolean, ended: () => void) {
    // The kick clip lasts 1 s, so at double speed it takes 0.5 s, exactly as long as `blow`.
    this.bunny.play(BunnyAnimationName.KICK, 2)
    const frame = numberedFrame('treasure-weapon', symbol)
    // A symbol without a picture of its own falls back to the first weapon.
    this.weapon.frame = hasFrame(frame) ? frame : 'treasure-weapon-1'
    const { node } = this.weapon
    const high = 40 + Math.random() * 100
    const to = { x: bossX - near, y: ground + 170 + Math.random() * 40 }
    Object.assign(node, { ...thrower, active: true })
    stopTweens(node)
    playCue('card')
    tween(node)
      .run(
        flight,
        share => {
          node.x = thrower.x + share * (to.x - thrower.x)
          // A straight line plus a parabola that is 0 at both ends and `high` in the middle. With
          // `to.y` -122 and `high` 40, halfway gives -200 + 39 + 40 = -121.
          node.y = thrower.y + share * (to.y - thrower.y) + 4 * high * share * (1 - share)
          node.angle = 360 * flight * share
        },
        linear,
      )
      .call(() => {
        node.active = false
        this.meet(to.y, damage, isLast)
      })
    this.after(blow, () => {
      if (isLast) {
        this.bunny.play(BunnyAnimationName.WIN)
        this.boss.dead()
        playCue('win')
      } else this.bunny.play(BunnyAnimationName.IDLE_BOSS)
      ended()
    })
  }

  private meet(y: number, damage: number, isLast: boolean) {
    playCue('chip')
    this.sparks.node.y = y
    this.sparks.restart()
    // The last blow skips the flinch, because `dead` follows 0.08 s later.
    if (!isLast) this.boss.hit()
    // The number lives for 1 s, longer than a blow, so two can be visible together and each needs
    // its own node.
    const number = damageNumber(damage)
    this.numbers.add(number)
    tween(number)
      .to({ y: number.y + 80, opacity: 0 }, 1, share => cubicOut(share) * 0.4 + share ** 3 * 0.6)
      .call(() => number.destroy())
  }
}
