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
import type { XXResult } from './rules'

export interface JackpotDice {
  Dice1: number
  Dice2: number
  Dice3: number
  Dice4: number
}

/** The number of faces per second while the reel turns. */
const pace = 12
/** Seconds between two columns that stop. */
const gap = 0.1
/** The jackpot is won when all dice show this face. */
const winning = 6

/**
 * Shows the jackpot and the four dice that decide about it. The dice turn while players bet, and stop when the bowl is
 * lifted.
 */
export class JackpotReel extends Component {
  private readonly dice = [0, 1, 2, 3].map(i => picture('die-1', { width: 42, height: 42, x: -218 + i * 60 }))
  /** Golden light behind the dice that have won. */
  private readonly lights = this.dice.map(({ node }) =>
    picture('glow', { x: node.x, width: 130, height: 130, tint: colour.gold500, active: false }),
  )
  private readonly fund = numberLabel({ size: 36, x: 152, maxWidth: 200 })
  private result: JackpotDice | null = null
  private turning = 0
  private shown = 0
  private passed = 0

  constructor(private readonly table: LiveTable<XXResult>) {
    super()
    const windows = this.dice.map(({ node }) => picture('xocdia-reel', { x: node.x }))
    new Node({
      x: -20,
      pin: { top: 10 },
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
    }).attach(this)
  }

  /** The faces on which the reel stops. They stay until the server sends others. */
  setResult(result: JackpotDice) {
    this.result = result
    if (this.table.state.phase !== 'bet') this.stop()
  }

  protected override onLoad() {
    this.node.attach(new FundCounter(this.table, this.fund))
    this.addCleanup(
      this.table.on('phase', phase => {
        if (phase === 'bet') this.turn()
        else if (phase === 'open' || phase === 'result') this.stop()
      }),
    )
  }

  protected override update(seconds: number) {
    if (this.turning === 0) return
    this.passed += seconds
    const face = Math.floor(this.passed * pace)
    if (face === this.shown) return
    this.shown = face
    const first = this.dice.length - this.turning
    for (const die of this.dice.slice(first)) die.frame = numberedFrame('die', 1 + Math.floor(Math.random() * 6))
  }

  private turn() {
    this.turning = this.dice.length
    for (const { node } of this.lights) node.active = false
  }

  private stop() {
    const { result, turning } = this
    if (!result || turning === 0) return
    const faces = [result.Dice1, result.Dice2, result.Dice3, result.Dice4]
    this.cancelTimers()
    for (const [i, die] of this.dice.entries())
      this.after(i * gap, () => {
        this.turning = this.dice.length - 1 - i
        die.frame = numberedFrame('die', faces[i]!)
        stopTweens(die.node)
        die.node.scale = 1.25
        tween(die.node).to({ scale: 1 }, 0.2, backOut)
        const isWon = this.turning === 0 && faces.every(face => face === winning)
        for (const { node } of this.lights) node.active = isWon
      })
  }
}
