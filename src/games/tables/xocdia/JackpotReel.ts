/*
 * Draws the jackpot and turns the state of a ReelDice into pictures. setResult brings the faces,
 * while the table's phases start and stop the reel. At each frame update reads the faces and
 * compares them with those of the frame before, so a die that has just stopped can land with a
 * small bounce. When a die stops is decided by the reel's clock and not here.
 */
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { FundCounter } from '../kit/FundCounter'
import type { LiveTable } from '../kit/LiveTable'
import type { Phase } from '../kit/rules'
import { topSign } from '../kit/sides'
import { type JackpotDice, ReelDice, type ReelFace } from './ReelDice'
import type { XXResult } from './rules'

/** The number of faces per second while the reel turns. */
const pace = 12

/**
 * Shows the jackpot and the four dice that decide about it. The dice turn while players bet, and stop when the bowl is
 * lifted.
 */
export class JackpotReel extends Component {
  private readonly reel = new ReelDice()
  private readonly dice = [0, 1, 2, 3].map(i =>
    picture('die-1', { width: 42, height: 42, x: -218 + i * 60, active: false }),
  )
  /** Golden light behind the dice that have won. */
  private readonly lights = this.dice.map(({ node }) =>
    picture('glow', { x: node.x, width: 130, height: 130, tint: colour.gold500, active: false }),
  )
  private readonly fund = numberLabel({ size: 36, x: 152, maxWidth: 200 })
  /**
   * The faces of the last frame. A difference from the current ones shows which dice have just
   * stopped.
   */
  private shown: readonly ReelFace[] = this.reel.faces
  private passed = 0

  constructor(private readonly table: LiveTable<XXResult>) {
    super()
    const windows = this.dice.map(({ node }) => picture('xocdia-reel', { x: node.x }))
    const board = new Node({
      width: 540,
      height: 84,
      children: [
        picture('board', { pin: everywhere }),
        ...windows,
        ...this.lights,
        ...this.dice,
        text('HŨ', 'title', { x: 26, size: 30 }),
        this.fund,
      ],
    })
    topSign(board, { top: 10, aside: 20 }).attach(this)
  }

  /**
   * The reel ignores stop() while it has no result. If the faces arrive after the bowl was lifted,
   * the phase has to be applied once more, or the dice would stay hidden or go on turning.
   */
  setResult(result: JackpotDice) {
    this.reel.tell(result)
    this.follow(this.table.state.phase)
  }

  protected override onLoad() {
    this.node.attach(new FundCounter(this.table, this.fund))
    this.addCleanup(this.table.on('phase', phase => this.follow(phase)))
  }

  /**
   * The other phases change nothing, so the last dice stay in view until players can bet again.
   */
  private follow(phase: Phase | null) {
    if (phase === 'bet') this.reel.turn()
    else if (phase === 'open' || phase === 'result') this.reel.stop()
  }

  protected override update(seconds: number) {
    const { faces, isWon } = this.reel
    // Counts the steps of the turning. At 0.08 seconds 0.08 * 12 gives step 0, and a frame later
    // 0.096 * 12 gives step 1, so new random faces are due. A long frame that passes several steps
    // still changes the faces once.
    const before = Math.floor(this.passed * pace)
    this.passed += seconds
    const isNext = Math.floor(this.passed * pace) !== before
    for (const [at, face] of faces.entries()) {
      // A null face is skipped and its die stays hidden. A number lands only if it differs from
      // the last frame's; otherwise the bounce would start again at every frame.
      if (face === 'turning') isNext && this.show(at, 1 + Math.floor(Math.random() * 6))
      else if (face && face !== this.shown[at]) this.land(at, face)
    }
    // Has to follow the loop, which still compares with the old faces.
    this.shown = faces
    // isWon needs all four dice at rest on the winning face, so the lights wait for the last die
    // and go out when the reel turns again.
    for (const { node } of this.lights) node.active = isWon
  }

  private show(at: number, face: number) {
    const die = this.dice[at]!
    die.frame = numberedFrame('die', face)
    die.node.active = true
  }

  private land(at: number, face: number) {
    this.show(at, face)
    const { node } = this.dice[at]!
    // A bounce that is still running would go on changing the scale that is set here.
    stopTweens(node)
    node.scale = 1.25
    tween(node).to({ scale: 1 }, 0.2, backOut)
  }
}
