/*
 * Holds back the points and the coefficient of a spin until its reels have stopped. A `result`
 * event only stores the data; the `stopped` event then writes the coefficient and moves the bar
 * and its marker. A result therefore has to come before the stop that shows it.
 */
import { Component } from '#engine/component'
import { backOut, sineInOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import { fullPoints } from '../results'
import type { SlotGame } from '../SlotGame'

const length = 190
const seconds = 0.5

/**
 * Shows the player's points as a bar with a marker, and how many times its stake a spin has won. Both are beside the
 * figure at the reels.
 */
export class PointsView extends Component {
  private readonly bar = progressBar({ width: length, withText: false, angle: -90 })
  private readonly marker: Node
  private readonly coefficient = label({ style: 'display', size: 54, x: 122, y: 56, maxWidth: 120 })

  constructor(
    private readonly game: SlotGame,
    marker: FrameName,
  ) {
    super()
    this.marker = picture(marker, { width: 58, height: 50 }).node
    // The place for a share of 0, as in `setAccumulation`.
    this.marker.y = -length / 2
    const points = new Node({ x: -124, y: 44, children: [this.bar, this.marker] })
    new Node({ children: [points, this.coefficient] }).attach(this)
  }

  protected override onLoad() {
    // Each result replaces this object. A stop before the first result, or a result without these
    // fields, shows zeros.
    let spin: { SpinCoefficient?: number; PointAccumulation?: number } = {}
    this.addCleanup(this.game.on('result', ({ SpinData }) => (spin = SpinData)))
    this.addCleanup(
      this.game.on('stopped', () => {
        this.setMultiplier(spin.SpinCoefficient ?? 0)
        this.setAccumulation(spin.PointAccumulation ?? 0)
      }),
    )
  }

  /** How full the bar is, from 0 to 1. */
  get share() {
    return this.bar.progress
  }

  private setMultiplier(value: number) {
    const { node } = this.coefficient
    this.coefficient.text = value > 0 ? `x${value}` : ''
    // The pulse below runs forever, so without this the tweens of earlier spins would go on
    // changing the same scale.
    stopTweens(node)
    node.scale = 0.4
    tween(node).to({ scale: 1 }, 0.3, backOut)
    // The wait lets the growth to full size finish first, so that the two tweens do not set the
    // scale at the same time.
    tween(node).wait(0.3).to({ scale: 1.1 }, 0.6, sineInOut).to({ scale: 1 }, 0.6, sineInOut).forever()
  }

  private setAccumulation(points: number) {
    this.bar.progress = points / fullPoints
    stopTweens(this.marker)
    // The share is read back from the bar, so the marker follows what the bar really shows. A
    // share of 0 gives y = -95, 0.5 gives 0 and 1 gives 95.
    tween(this.marker).to({ y: (this.share - 0.5) * length }, seconds, sineInOut)
  }
}
