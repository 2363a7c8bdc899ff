import { TaiXiuState } from '#core/config/taixiu'
import { AreaOutcome, WonLight } from '#core/kit/outcome'
import { PullAway } from '#core/kit/PullAway'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut, quadIn, sineInOut } from '#engine/ease'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { Picture, picture } from '#engine/widgets/picture'
import { type SessionInfo, sideOf, TaiXiuBetSide } from '../records'
import { pastOf } from '../session'
import { nameOfSide } from '../sides'
import type { DiceController, DiceView } from '../TaiXiuController'
import { Die } from './Die'
import { area, at, dial, sideX } from './places'

/** Seconds after the result has arrived. */
const coverAfter = 2
const revealAfter = 2.5
/** Seconds for which the bowl is shaken, and how often it moves to a side in that time. */
const shaking = 0.5
const swings = 6
/** How often the name of the winning side grows. */
const pulses = 5

const middle = at(dial.x, 372)
const bowlAt = { x: middle.x, y: middle.y + 12 }

const nameInCapitals = (side: TaiXiuBetSide) => nameOfSide(side).toUpperCase()

/** The half of one side, without the dial and the past results. */
const half = { width: 582, height: 361, x: 408, y: 346.5 }

function sideOutcome(side: TaiXiuBetSide) {
  const isRight = side === TaiXiuBetSide.XIU
  const place = { ...at(isRight ? area.width - half.x : half.x, half.y), width: half.width, height: half.height }
  const name = { text: nameInCapitals(side), style: 'display', size: 98 } as const
  const outcome = new AreaOutcome({
    rim: picture('taixiu-half-won', { ...place, flip: isRight }),
    cover: picture('taixiu-half', { ...place, flip: isRight }),
    light: new WonLight({ ...at(sideX[side], 245), width: 440, height: 236 }),
    name: label(name),
    lostName: label(name),
  })
  Object.assign(outcome.names, at(sideX[side], 245))
  return outcome
}

/** The dice and the side that has won. If the player wants to uncover the dice himself, a bowl covers them. */
export class TaiXiuResultView extends Component implements DiceView {
  private readonly dice = [
    new Die({ x: middle.x - 44, y: middle.y - 26 }),
    new Die({ x: middle.x + 44, y: middle.y - 26 }),
    new Die({ x: middle.x, y: middle.y + 40 }),
  ]
  private readonly sides = [sideOutcome(TaiXiuBetSide.TAI), sideOutcome(TaiXiuBetSide.XIU)]
  private readonly nodeResultDice = new Node({ active: false, children: this.dice })
  /** The bowl that stands on the empty plate before the dice are thrown. */
  private readonly lid = picture('taixiu-bowl', bowlAt).node
  /** The bowl over the dice. The player pulls it away. */
  private readonly nodeBowl = picture('taixiu-bowl', { ...bowlAt, name: 'bat', active: false }).node
  private readonly bowl = this.nodeBowl.attach(new PullAway(() => this.reveal()))
  private readonly lbTotalDice = numberLabel({ size: 40, colour: '#ffffff' })
  private readonly ball = new Picture({ width: 68, height: 68 })
  private readonly nodeBgTotalDice = new Node({
    ...at(dial.x + 128, 372),
    active: false,
    children: [this.ball, this.lbTotalDice],
  })

  /** The session that the player has watched since before its dice fell. */
  private awaited = 0
  /** The session to which the dice on the table belong. */
  private thrown = 0
  private sum = 0

  constructor(protected readonly controller: DiceController) {
    super()
    const plate = picture('taixiu-plate', at(dial.x, 418))
    new Node({
      children: [...this.sides, plate, this.nodeResultDice, this.lid, this.nodeBgTotalDice, this.nodeBowl],
    }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
  }

  protected override onDestroy() {
    this.controller.uncover()
  }

  /** If the player has waited for the dice, he sees them roll. If he opens the window later, they already lie there. */
  updateInfo(session: SessionInfo) {
    const { SessionID, CurrentState } = session
    const { DiceSum } = pastOf(session)
    if (!DiceSum || CurrentState === TaiXiuState.BETTING || CurrentState === TaiXiuState.END_BETTING) {
      if (this.thrown) this.clear()
      this.awaited = SessionID
      if (CurrentState === TaiXiuState.END_BETTING) this.shake()
      return
    }
    if (this.thrown !== SessionID) {
      if (this.thrown) this.clear()
      this.thrown = SessionID
      this.sum = DiceSum
      const isNews = this.awaited === SessionID && CurrentState === TaiXiuState.RESULT
      if (isNews && !loop.paused) this.roll(session)
      else this.lay(session)
    }
    // If the player does not pull the bowl away, it disappears at the end of the session.
    if (CurrentState === TaiXiuState.PREPARE_NEW_SESSION) this.reveal()
  }

  /** Called once a second after the end of betting, until the dice are thrown. */
  private shake() {
    stopTweens(this.lid)
    tween(this.lid).run(shaking, share => {
      const swing = Math.sin(share * Math.PI * swings) * (1 - share)
      this.lid.angle = 7 * swing
      this.lid.x = bowlAt.x + 9 * swing
    })
    this.controller.playCue('dice')
  }

  private roll(session: SessionInfo) {
    this.controller.cover()
    this.lift()
    this.nodeResultDice.active = true
    const faces = facesOf(session)
    for (const [i, die] of this.dice.entries()) die.roll(faces[i]!, coverAfter + 0.12 + i * 0.1)
    this.controller.playCue('dice')
    this.after(coverAfter, () => {
      if (this.controller.getIsNan()) this.cover()
    })
    this.after(revealAfter, () => {
      if (!this.nodeBowl.active) this.reveal()
    })
  }

  private lay(session: SessionInfo) {
    this.lid.active = false
    this.nodeResultDice.active = true
    const faces = facesOf(session)
    for (const [i, die] of this.dice.entries()) die.lie(faces[i]!)
    this.reveal()
  }

  private cover() {
    this.bowl.cover()
    this.nodeBowl.y = bowlAt.y + 90
    this.nodeBowl.opacity = 0
    tween(this.nodeBowl).to({ y: bowlAt.y, opacity: 255 }, 0.12, quadIn)
  }

  /** The player can pull the bowl away, or it disappears by itself. In both cases this runs only once for a session. */
  protected reveal() {
    if (this.nodeBgTotalDice.active) return
    this.cancelTimers()
    this.nodeBowl.active = false
    const winner = sideOf(this.sum)
    for (const die of this.dice) die.stop()
    this.lbTotalDice.text = String(this.sum)
    this.ball.frame = winner === TaiXiuBetSide.TAI ? 'taixiu-spot-tai' : 'taixiu-spot-xiu'
    this.nodeBgTotalDice.active = true
    this.nodeBgTotalDice.scale = 0.4
    tween(this.nodeBgTotalDice).to({ scale: 1 }, 0.25, backOut)
    this.sides.forEach((place, side) => {
      place.outcome = side === winner ? 'won' : 'lost'
    })
    const pulse = tween(this.sides[winner]!.names)
    for (let i = 0; i < pulses; i++) pulse.to({ scale: 1.12 }, 0.35, sineInOut).to({ scale: 1 }, 0.35, sineInOut)
    announce(`Tổng ${this.sum}: ${nameInCapitals(winner)} thắng`)
    this.controller.reveal()
  }

  protected clear() {
    this.cancelTimers()
    this.controller.uncover()
    this.thrown = 0
    this.nodeResultDice.active = false
    this.nodeBowl.active = false
    this.nodeBgTotalDice.active = false
    for (const place of this.sides) {
      place.outcome = null
      stopTweens(place.names)
      place.names.scale = 1
    }
    stopTweens(this.lid)
    this.lid.active = true
    Object.assign(this.lid, bowlAt, { opacity: 255, angle: 0 })
  }

  private lift() {
    stopTweens(this.lid)
    tween(this.lid)
      .to({ y: bowlAt.y + 110, opacity: 0 }, 0.3)
      .call(() => {
        this.lid.active = false
      })
  }
}

const facesOf = (session: SessionInfo) => {
  const { FirstDice, SecondDice, ThirdDice } = pastOf(session)
  return [FirstDice, SecondDice, ThirdDice]
}
