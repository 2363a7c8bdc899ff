/*
 * Plays two short animations over the table: both beasts meeting when betting opens, and the
 * winning beast celebrating when its gate lights up. Phase events go through enter, which hides
 * both groups before it may start meet. Change events go through an edge check on isLit, which
 * starts triumph once per lighting. The nodes are built once and reused, so each animation stops
 * old tweens and restores its starting values before it runs.
 */
import { WonLight } from '#core/kit/outcome'
import { Component } from '#engine/component'
import { backOut, cubicOut, quadIn, sineInOut } from '#engine/ease'
import { loop } from '#engine/loop'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'
import type { GateLook } from '../kit/GateView'
import type { LiveTable } from '../kit/LiveTable'
import type { Phase } from '../kit/rules'
import { type Beast, beastFrames, facing, winnerSeconds } from './beasts'
import { DragonTigerBetSide, type DragonTigerResult, enoughToDeal } from './rules'

const { RONG, HO } = DragonTigerBetSide
/** Where the two meet, above the places for their cards. */
const ring = { y: 190, apart: 152, away: 420 }
const arena = { y: 6 }
const meeting = 0.35
const leaving = 0.3

/**
 * The mirroring scaleX sits on the inner picture and the outer node is returned, so tweens can
 * move and turn the outer node without touching the direction in which the beast looks.
 */
const headOf = (beast: Beast, size: number) => {
  const head = picture(beastFrames[beast], { width: size, height: size }).node
  head.scaleX = facing[beast]
  return new Node({ children: [head] })
}

/**
 * Dragon and tiger face each other when betting begins. When the winning gate is lit, the winner comes to the middle of
 * the table for a moment.
 */
export class DuelView extends Component {
  /**
   * The sign in side mirrors every offset and angle in meet: -1 puts the dragon on the left, 1 the
   * tiger on the right.
   */
  private readonly rivals = [
    { side: -1, head: headOf(RONG, 168) },
    { side: 1, head: headOf(HO, 168) },
  ]
  private readonly versus = label({ style: 'display', text: 'VS', size: 104 })
  private readonly flash = picture('glow', { width: 620, height: 260, tint: colour.gold500 })
  private readonly meeting = new Node({
    y: ring.y,
    active: false,
    children: [this.flash, ...this.rivals.map(({ head }) => head), this.versus],
  })
  private readonly winners: Readonly<Record<Beast, Node>> = { [RONG]: headOf(RONG, 250), [HO]: headOf(HO, 250) }
  private readonly light = new WonLight({ width: 560, height: 420 })
  private readonly sparks = particles({
    frames: ['title-star'],
    count: 24,
    life: [0.6, 1.2],
    size: [14, 30],
    speed: [160, 420],
    direction: [0, 360],
    gravity: 260,
    width: 120,
    height: 120,
  })
  private readonly winner = new Node({
    ...arena,
    active: false,
    children: [this.light, this.sparks, ...Object.values(this.winners)],
  })
  /**
   * Whether a gate was lit at the last change event, so that later changes during the same
   * lighting do not restart the celebration.
   */
  private isLit = false

  constructor(
    private readonly table: LiveTable<DragonTigerResult>,
    private readonly gates: readonly GateLook[],
  ) {
    super()
    new Node({ z: 3, children: [this.meeting, this.winner] }).attach(this)
    this.light.node.active = true
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('phase', phase => this.enter(phase)))
    this.addCleanup(
      this.table.on('change', () => {
        const { lit } = this.table.state
        if (!this.isLit && lit) this.triumph(lit)
        // Updated after the check above. With lit at [1] for two changes in a row, only the first
        // calls triumph; a null in between arms it again.
        this.isLit = lit !== null
      }),
    )
  }

  private enter(phase: Phase) {
    this.winner.active = false
    this.meeting.active = false
    // The comparison is strict: with 24 seconds left the beasts stay away, with 25 they meet.
    if (phase === 'bet' && !loop.paused && this.table.countdown.seconds > enoughToDeal) this.meet()
  }

  private meet() {
    const { meeting: both, versus, flash } = this
    stopTweens(both)
    Object.assign(both, { active: true, opacity: 255 })
    for (const { side, head } of this.rivals) {
      stopTweens(head)
      // For the dragon, x runs from -420 to -152, then to -138 in a small lunge with a 5 degree
      // tilt, and back to -152.
      Object.assign(head, { x: side * ring.away, angle: side * 14 })
      tween(head)
        .to({ x: side * ring.apart, angle: 0 }, meeting, backOut)
        .to({ x: side * (ring.apart - 14), angle: side * -5 }, 0.5, sineInOut)
        .to({ x: side * ring.apart, angle: 0 }, 0.5, sineInOut)
    }
    for (const node of [versus.node, flash.node]) {
      stopTweens(node)
      node.scale = 0
      tween(node)
        .wait(meeting * 0.7)
        .to({ scale: 1 }, 0.25, backOut)
    }
    // The heads need 0.35 + 0.5 + 0.5 = 1.35 seconds, so the fade begins 0.2 seconds after they
    // come to rest and the group is hidden after 1.85 seconds.
    tween(both)
      .wait(1.55)
      .to({ opacity: 0 }, leaving, quadIn)
      .call(() => {
        both.active = false
      })
  }

  private triumph(lit: readonly number[]) {
    // A tie lights neither beast's gate, so find gives undefined and nothing is played.
    const beast = ([RONG, HO] as const).find(side => lit.includes(side))
    if (!beast || loop.paused) return
    const { winner, winners, light, sparks } = this
    const home = this.gates.find(({ gate }) => gate === beast)
    for (const side of [RONG, HO] as const) winners[side].active = side === beast
    stopTweens(winner)
    // The previous run ended at a gate with scale 0.6, so place and size must be set back before
    // the node is shown.
    Object.assign(winner, { ...arena, x: 0, scale: 0.3, opacity: 255, active: true })
    // The light has its own tween, which stopping the winner's does not cover, and its last run
    // left it at opacity 0.
    stopTweens(light.node)
    light.node.opacity = 255
    sparks.restart()
    // The four steps of scaling take 1.05 seconds. The wait fills up winnerSeconds less the
    // flight: 1.7 - 1.05 - 0.3 = 0.35. Changing a step's length means changing the 1.05 too. The
    // flight ends at the beast's figure on its gate, for the dragon at x = -290 - 88 = -378.
    tween(winner)
      .to({ scale: 1.08 }, 0.35, backOut)
      .to({ scale: 1, angle: -4 }, 0.2, sineInOut)
      .to({ scale: 1.06, angle: 4 }, 0.25, sineInOut)
      .to({ scale: 1, angle: 0 }, 0.25, sineInOut)
      .wait(winnerSeconds - 1.05 - leaving)
      .to({ x: (home?.x ?? 0) + (home?.figure?.x ?? 0), y: home?.y ?? 0, scale: 0.6 }, leaving, cubicOut)
      .call(() => {
        winner.active = false
      })
    tween(light.node)
      .wait(winnerSeconds - leaving)
      .to({ opacity: 0 }, leaving * 0.7, quadIn)
  }
}
