import type { FreeSpinViewBase } from '#core/kit/wins/FreeSpinViewBase'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import type { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import type { Picture } from '#engine/widgets/picture'
import type { SlotGame } from '../SlotGame'
import { lookOf, type SlotSkin } from '../SlotSkin'

export interface FreeSpinParts {
  /** Shown in free spins only. */
  nodeForFreeSpins: readonly Node[]
  /** Hidden in free spins. */
  nodeForMains: readonly Node[]
  /** The reels with all that lies on them: in free spins they step back a little. */
  nodeSlotsScale: Node
  counter: FreeSpinViewBase
  frame: Picture
  skin: SlotSkin
}

const smaller = 0.9

/** Turns the game to free spins and back, and tells how many are left. */
export class FreeSpinView extends Component {
  private isFreeSpin = false
  private shownFrame: FrameName | null = null

  constructor(
    private readonly game: SlotGame,
    private readonly parts: FreeSpinParts,
  ) {
    super()
  }

  protected override onLoad() {
    this.addCleanup(this.game.on('change', () => this.updateFreeSpinText()))
    this.updateFreeSpinText()
  }

  private updateFreeSpinText() {
    const { state, theme } = this.game
    const { freeSpins } = state
    // Where the scene stays the same, the counter goes with the last spin.
    if (freeSpins === null || (freeSpins === 0 && !theme.freeSpins.changeScene)) this.parts.counter.hideFreeSpin()
    else this.parts.counter.showFreeSpin(freeSpins)
    if ((freeSpins !== null) !== this.isFreeSpin) this.activeFreeSpin(freeSpins !== null)
    this.showFrame()
  }

  /** Also another room may have one of its own. */
  private showFrame() {
    const { game, parts } = this
    const { pictures } = lookOf(parts.skin, game.state)
    const frame = this.isFreeSpin && game.theme.freeSpins.changeScene ? pictures.frameFree : pictures.frame
    if (frame !== this.shownFrame) parts.frame.frame = frame
    this.shownFrame = frame
  }

  private activeFreeSpin(on: boolean) {
    this.isFreeSpin = on
    if (on) AudioController.playSound(AudioTypes.MINI_GAME_ACTIVE)
    if (!this.game.theme.freeSpins.changeScene) return
    const { nodeForFreeSpins, nodeForMains, nodeSlotsScale } = this.parts
    for (const node of nodeForFreeSpins) node.active = on
    for (const node of nodeForMains) node.active = !on
    stopTweens(nodeSlotsScale)
    tween(nodeSlotsScale).to({ scale: on ? smaller : 1 }, on ? 1 : 0.9, cubicOut)
  }
}
