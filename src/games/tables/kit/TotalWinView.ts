/*
 * Waits hidden until the table reports `totalWin`, then pops up the amount with a sound, holds it
 * and fades it out. One sign serves all wins, so `show` resets what the last run left behind, and
 * a new phase hides the sign early.
 */
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { LiveTable } from './LiveTable'

const shownFor = 4

/** Shows in large letters what the player has won in the round. */
export class TotalWinView extends Component {
  private readonly sign: Node
  private readonly amount = label({ style: 'display', size: 62, colour: colour.jade300 })
  /** On some tables there are medals, dice or chips behind the amount. */
  private readonly ground = picture('shadow', { height: 40 }).node

  constructor(
    private readonly table: LiveTable,
    place: { x: number; y: number },
  ) {
    super()
    const glow = picture('glow', { width: 620, height: 190, tint: colour.jade500, opacity: 120 })
    this.sign = new Node({ active: false, children: [glow, this.ground, this.amount] })
    new Node({ ...place, z: 6, children: [this.sign] }).attach(this)
    // Presses go through the sign to whatever lies below it.
    this.node.view.eventMode = 'none'
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('totalWin', award => this.show(award)))
    this.addCleanup(
      this.table.on('phase', () => {
        this.sign.active = false
      }),
    )
  }

  private show(award: number) {
    const { sign, ground, amount } = this
    amount.text = `+${Tool.formatMoneyToKMB(award)}`
    // The text must be set first, as the width follows from it: an amount 200 wide gets a ground
    // of 236.
    ground.width = amount.node.width + 36
    sign.active = true
    // An earlier win may still be waiting or fading, and its last steps would hide the new amount.
    stopTweens(sign)
    // A finished fade leaves the opacity at 0, so it must be restored here.
    Object.assign(sign, { scale: 0.4, opacity: 255 })
    playCue('win')
    tween(sign)
      .to({ scale: 1 }, 0.35, backOut)
      .wait(shownFor)
      .to({ opacity: 0 }, 0.3)
      .call(() => {
        sign.active = false
      })
  }
}
