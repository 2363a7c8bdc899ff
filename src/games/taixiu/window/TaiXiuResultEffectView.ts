/*
 * Shows a paid amount with coins, a sound and an announcement, and hides it again. The three
 * handlers work together through stored state: updateStakes places the node, updateInfo notes
 * whether the dice are still to come, and playEffectWin reads that note to decide whether the
 * amount needs a timer. Without a timer it stays until the session number changes.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { TaiXiuState } from '#core/config/taixiu'
import { coinFountain } from '#core/kit/coinFountain'
import { numberTo } from '#core/kit/TweenCommon'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { SessionInfo } from '../records'
import type { Stakes } from '../session'
import type { DiceController, DiceView } from '../TaiXiuController'
import { at, sideX } from './places'

/**
 * Seconds for which an amount is shown that has nothing to do with the present dice: a refund, or the prize of the last
 * session.
 */
const late = 4
const counting = 0.8

/** Shows how much the player was just paid, above the side of his stake. */
export class TaiXiuResultEffectView extends Component implements DiceView {
  private readonly lbWin = numberLabel({ size: 52, maxWidth: 276, colour: colour.jade300 })
  private readonly coins = coinFountain({ count: 18, width: 200 })
  private readonly winner: Node
  private sessionId = 0
  /**
   * Read at the moment of payment only. A phase that changes later neither starts nor stops the
   * timer of an amount already shown.
   */
  private isEarly = false

  constructor(private readonly controller: DiceController) {
    super()
    const glow = picture('glow', { width: 400, height: 190, tint: '#ffb02e', opacity: 200 })
    const plate = picture('taixiu-plate-84', { width: 300, height: 84 })
    this.winner = new Node({ active: false, children: [glow, this.coins, plate, this.lbWin] })
    new Node({ ...at(0, 467), children: [this.winner] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
  }

  updateInfo({ CurrentState, SessionID }: SessionInfo) {
    if (SessionID !== this.sessionId) this.hide()
    this.sessionId = SessionID
    this.isEarly = CurrentState === TaiXiuState.BETTING || CurrentState === TaiXiuState.END_BETTING
  }

  updateStakes({ own }: Stakes) {
    // Without a stake the node keeps its place, so a prize that comes after the stakes were reset
    // still appears above the side of the last bet. If both sides have a stake, side 0 is taken.
    if (own[0] || own[1]) this.node.x = at(sideX[own[0] ? 0 : 1], 0).x
  }

  playEffectWin(award: number) {
    if (award <= 0) return
    // A timer of an earlier amount would hide this one too soon: after payments at seconds 0 and
    // 3, the second would vanish at second 4. An award of 0 returns before this and leaves the
    // shown amount and its timer alone.
    this.cancelTimers()
    if (this.isEarly) this.after(late, () => this.hide())
    this.winner.active = true
    this.lbWin.text = ''
    numberTo(this.lbWin, award, counting, amount => `+${Tool.formatNumber(amount)}`)
    this.winner.scale = 0.5
    tween(this.winner).to({ scale: 1 }, 0.35, backOut)
    this.coins.restart()
    playCue('win')
    announce(`Nhận ${Tool.formatNumber(award)}, số dư ${Tool.formatNumber(BalanceController.getBalance())}`)
  }

  private hide() {
    this.winner.active = false
  }
}
