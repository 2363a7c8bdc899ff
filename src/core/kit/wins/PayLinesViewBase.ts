import { Component } from '#engine/component'
import type { Figure } from '#engine/figure'
import type { Node } from '#engine/node'

/** A winning line of a spin, as the servers send it. Lines and cells count from 1. */
export interface PrizeLine {
  LineID: number
  Items: readonly number[]
}

export interface PayLinesProps {
  /** The pictures of the pay lines, line 1 first. */
  nodeLines: readonly Node[]
  /** The animated symbols, cell 1 first. Without them only the lines show a win. */
  iconSkeletons?: readonly Figure[]
  /** What marks the winning cells, cell 1 first: frames, each with a `WonLight` behind it, or only such lights. */
  rims?: readonly Node[]
  lights?: readonly Node[]
  /** Makes the symbol of a cell pale with `lostTint`, or restores it. Here the first cell is 0. It needs `rims`. */
  dim?: (at: number, isLost: boolean) => void
}

/** Seconds for which each line is shown. */
const interval = 2

/** Shows all winning lines of a spin together, and then one after another with their winning symbols. */
export class PayLinesViewBase extends Component {
  private prizeLines: readonly PrizeLine[] = []
  private index = 0

  constructor(protected readonly parts: PayLinesProps) {
    super()
  }

  /**
   * After `delay` seconds the lines are shown one after another. If it is below 0, they stay together until
   * `stopEffect`.
   */
  playEffect(prizeLines: readonly PrizeLine[], delay: number) {
    this.stopEffect()
    if (prizeLines.length === 0) return
    this.prizeLines = prizeLines
    for (const { LineID } of prizeLines) this.showLineNode(LineID)
    this.light(prizeLines.flatMap(line => line.Items))
    if (delay >= 0) this.after(delay, () => this.takeTurns())
  }

  /** Shows the lines one after another, beginning with the next one. */
  startEffect() {
    this.cancelTimers()
    this.showLine()
    if (this.prizeLines.length) this.every(interval, () => this.showLine())
  }

  stopEffect() {
    this.cancelTimers()
    this.prizeLines = []
    this.index = 0
    this.hideAllLines()
    this.light([])
    this.stopHighlight()
  }

  showAllLines() {
    for (const node of this.parts.nodeLines) node.active = true
  }

  hideAllLines() {
    for (const node of this.parts.nodeLines) node.active = false
  }

  /** Shows only the next winning line. */
  showLine() {
    const line = this.prizeLines[this.index]
    if (!line) return
    this.index = (this.index + 1) % this.prizeLines.length
    this.hideAllLines()
    this.showLineNode(line.LineID)
    this.light(line.Items)
    this.stopHighlight()
    this.highlight(line.Items)
  }

  /** Called when the lines begin to be shown one after another. Games close their win panel here. */
  protected stopGameEffect() {}

  /** Starts the movement of the winning symbols. */
  protected highlight(cells: readonly number[]) {
    for (const cell of cells) this.parts.iconSkeletons?.[cell - 1]?.play(0, 'animation', true)
  }

  protected stopHighlight() {
    for (const figure of this.parts.iconSkeletons ?? []) {
      figure.clearTracks()
      figure.setToSetupPose()
    }
  }

  protected override onLoad() {
    this.hideAllLines()
    this.light([])
  }

  /** Marks these cells as won and makes all others pale. Without cells, all look as usual. */
  private light(cells: readonly number[]) {
    const { rims = [], lights = [], dim } = this.parts
    const won = new Set(cells.map(cell => cell - 1))
    rims.forEach((rim, at) => {
      rim.active = this.isFramed(at, won)
      if (lights[at]) lights[at].active = rim.active
      dim?.(at, won.size > 0 && !this.hasWon(at, won))
    })
  }

  protected hasWon(at: number, won: ReadonlySet<number>) {
    return won.has(at)
  }

  protected isFramed(at: number, won: ReadonlySet<number>) {
    return won.has(at)
  }

  private takeTurns() {
    this.stopGameEffect()
    this.startEffect()
  }

  private showLineNode(line: number) {
    const node = this.parts.nodeLines[line - 1]
    if (node) node.active = true
  }
}
