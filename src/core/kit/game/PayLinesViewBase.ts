import { Component } from '#engine/component'
import type { Figure } from '#engine/figure'
import type { Node } from '#engine/node'

/** A winning line of a spin, as the servers send it. Lines and cells count from 1. */
export interface PrizeLine {
  LineID: number
  Items: readonly number[]
}

/** How long each line stays when they take turns. */
const interval = 2

/** Lights all winning lines of a spin, then one after another, with the symbols that win on it. */
export class PayLinesViewBase extends Component {
  private prizeLines: readonly PrizeLine[] = []
  private index = 0

  constructor(
    /** Line 1 first. */
    protected readonly nodeLines: readonly Node[],
    /** Cell 1 first; without them only the lines tell of a win. */
    protected readonly iconSkeletons: readonly Figure[] = [],
  ) {
    super()
  }

  /** With a delay below 0 the lines stay lit together until `stopEffect`. */
  playEffect(prizeLines: readonly PrizeLine[], delay: number) {
    this.stopEffect()
    if (prizeLines.length === 0) return
    this.prizeLines = prizeLines
    for (const { LineID } of prizeLines) this.showLineNode(LineID)
    if (delay >= 0) this.after(delay, () => this.takeTurns())
  }

  /** Goes on with the lines by turns, from the next one. */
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
    this.stopHighlight()
  }

  showAllLines() {
    for (const node of this.nodeLines) node.active = true
  }

  hideAllLines() {
    for (const node of this.nodeLines) node.active = false
  }

  /** Shows the next winning line alone. */
  showLine() {
    const line = this.prizeLines[this.index]
    if (!line) return
    this.index = (this.index + 1) % this.prizeLines.length
    this.hideAllLines()
    this.showLineNode(line.LineID)
    this.stopHighlight()
    this.highlight(line.Items)
  }

  /** Runs when the lines begin to take turns: games end their win overlay here. */
  protected stopGameEffect() {}

  /** Moves the symbols of a winning line. */
  protected highlight(cells: readonly number[]) {
    for (const cell of cells) this.iconSkeletons[cell - 1]?.play(0, 'animation', true)
  }

  protected stopHighlight() {
    for (const figure of this.iconSkeletons) {
      figure.clearTracks()
      figure.setToSetupPose()
    }
  }

  protected override onLoad() {
    this.hideAllLines()
  }

  private takeTurns() {
    this.stopGameEffect()
    this.startEffect()
  }

  private showLineNode(line: number) {
    const node = this.nodeLines[line - 1]
    if (node) node.active = true
  }
}
