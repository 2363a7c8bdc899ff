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
  /** Visible only during free spins. */
  nodeForFreeSpins: readonly Node[]
  /** Hidden during free spins. */
  nodeForMains: readonly Node[]
  /** The reels with everything on them. They are smaller during free spins. */
  nodeSlotsScale: Node
  counter: FreeSpinViewBase
  frame: Picture
  skin: SlotSkin
}

const smaller = 0.9

/** Changes the look of the game when free spins begin or end, and shows how many are left. */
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
    // If the scene stays the same, the counter disappears already with the last free spin.
    if (freeSpins === null || (freeSpins === 0 && !theme.freeSpins.changeScene)) this.parts.counter.hideFreeSpin()
    else this.parts.counter.showFreeSpin(freeSpins)
    if ((freeSpins !== null) !== this.isFreeSpin) this.activeFreeSpin(freeSpins !== null)
    this.showFrame()
  }

  /** The frame depends on free spins, and in some games also on the room. */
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
