import { Component } from '#engine/component'
import type { Figure } from '#engine/figure'
import type { Node } from '#engine/node'

/** A winning line of a spin, as the servers send it. Lines and cells count from 1. */
export interface PrizeLine {
  LineID: number
  Items: readonly number[]
}

export interface PayLinesProps {
  /** Line 1 first. */
  nodeLines: readonly Node[]
  /** Of the cells, cell 1 first; without them only the lines tell of a win. */
  iconSkeletons?: readonly Figure[]
  /** Around the cells that win, cell 1 first, and a `WonLight` behind each. */
  rims?: readonly Node[]
  lights?: readonly Node[]
  /** Lets the symbol of a cell, counted from 0, step back into `lostTint`, or not. */
  dim?: (at: number, isLost: boolean) => void
}

/** How long each line stays when they take turns. */
const interval = 2

/** Lights all winning lines of a spin, then one after another, with the symbols that win on it. */
export class PayLinesViewBase extends Component {
  private prizeLines: readonly PrizeLine[] = []
  private index = 0

  constructor(protected readonly parts: PayLinesProps) {
    super()
  }

  /** With a delay below 0 the lines stay lit together until `stopEffect`. */
  playEffect(prizeLines: readonly PrizeLine[], delay: number) {
    this.stopEffect()
    if (prizeLines.length === 0) return
    this.prizeLines = prizeLines
    for (const { LineID } of prizeLines) this.showLineNode(LineID)
    this.light(prizeLines.flatMap(line => line.Items))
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
    this.light([])
    this.stopHighlight()
  }

  showAllLines() {
    for (const node of this.parts.nodeLines) node.active = true
  }

  hideAllLines() {
    for (const node of this.parts.nodeLines) node.active = false
  }

  /** Shows the next winning line alone. */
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

  /** Runs when the lines begin to take turns: games end their win overlay here. */
  protected stopGameEffect() {}

  /** Moves the symbols of a winning line. */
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

  /** Lights these cells and lets all others step back; with none, all are as usual. */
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
