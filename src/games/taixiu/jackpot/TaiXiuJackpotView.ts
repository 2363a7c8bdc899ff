import { LobbyController } from '#core/controllers/LobbyController'
import { EffectType } from '#core/kit/wins/EffectType'
import { EffectViewBase } from '#core/kit/wins/EffectViewBase'
import { winPanel } from '#core/kit/wins/winPanel'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut, sineInOut } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import type { DiceController, DiceView } from '../TaiXiuController'
import { type JackpotClaim, RewardJackpotCommand } from './commands'
import { jackpotBoard } from './jackpotBoard'

/** Seconds in which the player can press the button. After that the reward is taken for him. */
const offered = 5
/** Seconds for which the reward is shown. A touch closes it earlier. */
const rewarded = 6
const opening = 0.35
const turnOfRays = 14

/** Celebrates the jackpot of the plain table. Each time it is shown, the player's reward is requested once. */
export class TaiXiuJackpotView extends Component implements DiceView {
  private readonly nodeJackpot = jackpotBoard(() => this.nhanJackpotClicked())
  private readonly reward = new EffectViewBase({
    JACKPOT: winPanel({ title: 'CHÚC MỪNG', light: '#ff9a3a', size: 104, seconds: 3 }),
  })
  /** The reward that was not requested yet. */
  private due: JackpotClaim | null = null

  constructor(private readonly controller: DiceController) {
    super()
    new Node({ pin: everywhere, children: [this.nodeJackpot.node, this.reward] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
    // If the window closes while the board is open, the reward is still requested.
    this.addCleanup(() => void this.claim())
  }

  showJackpot(won: JackpotClaim) {
    if (this.due) return
    this.due = won
    this.reward.stopEffect()
    this.cancelTimers()
    this.after(offered, () => this.close())
    const { btnNhanJackpot, lbJackpot, node } = this.nodeJackpot
    btnNhanJackpot.interactable = true
    lbJackpot.text = Tool.formatNumber(won.jackpot_amount)
    node.active = true
    this.shine()
    playCue('jackpot')
    announce(`Nổ hũ ${lbJackpot.text}`)
  }

  /** Shows how much the player has won. */
  showReward(amount: number) {
    this.reward.playEffect(EffectType.JACKPOT, amount)
    this.after(rewarded, () => this.reward.stopEffect())
    playCue('bigWin')
    announce(`Nhận ${Tool.formatNumber(amount)}`)
  }

  private nhanJackpotClicked() {
    this.nodeJackpot.btnNhanJackpot.interactable = false
    void this.claim()
  }

  private close() {
    this.nodeJackpot.node.active = false
    void this.claim()
  }

  private async claim() {
    const { due } = this
    this.due = null
    // After a logout there is no player who could get the reward.
    if (!due || !ServerConnector.getToken()) return
    const answer = await RewardJackpotCommand.execute(due)
    LobbyController.refreshAccountInfo()
    if (!answer.ok) PopupController.showMessageError(answer.message)
    // By now, another jackpot may be shown.
    if (!this.alive || this.due) return
    this.nodeJackpot.node.active = false
    this.cancelTimers()
    if (answer.ok) this.showReward(answer.data.Amount)
  }

  private shine() {
    const { glow, heart, rays, sparks } = this.nodeJackpot
    for (const moved of [glow, heart, rays]) stopTweens(moved)
    heart.scale = 0.5
    heart.opacity = 0
    tween(heart).to({ scale: 1, opacity: 255 }, opening, backOut)
    tween(rays).by({ angle: 360 }, turnOfRays).forever()
    glow.scale = 1
    tween(glow).to({ scale: 1.12 }, 0.7, sineInOut).to({ scale: 1 }, 0.7, sineInOut).forever()
    sparks.restart()
  }
}
