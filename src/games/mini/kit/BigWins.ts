import { EffectType } from '#core/kit/wins/EffectType'
import { EffectViewBase, usualWins } from '#core/kit/wins/EffectViewBase'
import { Component } from '#engine/component'
import type { SpinGame } from './SpinGame'
import type { SpinResult, WinClass } from './SpinRules'

const types: Partial<Record<WinClass, EffectType>> = { jackpot: EffectType.JACKPOT, big: EffectType.BIG_WIN }

/** Shows large wins over the whole screen. A big win disappears by itself, a jackpot when the player touches it. */
export class BigWins<Choice, Result extends SpinResult> extends Component {
  /** Called when the player has touched the screen to close it. */
  onContinue: () => void = () => {}
  /** The part that is seen. The window adds it above everything else. */
  readonly effect: EffectViewBase
  private isJackpot = false

  constructor(private readonly game: SpinGame<Choice, Result>) {
    super()
    const { JACKPOT, BIG_WIN } = usualWins()
    this.effect = new EffectViewBase({ JACKPOT, BIG_WIN })
    this.effect.onContinue = () => {
      this.isJackpot = false
      this.onContinue()
    }
  }

  protected override onLoad() {
    const { game, effect } = this
    this.addCleanup(game.on('join', () => this.leave()))
    this.addCleanup(game.on('result', () => this.leave()))
    this.addCleanup(
      game.on('end', ({ kind, prize, seconds }) => {
        const type = types[kind]
        if (!type) return
        this.isJackpot = kind === 'jackpot'
        effect.playEffect(type, prize, game.state.isFast ? game.rules.times.fastCount : undefined)
        this.cancelTimers()
        if (!this.isJackpot) this.after(seconds, () => this.leave())
      }),
    )
  }

  private leave() {
    if (!this.isJackpot) this.effect.stopEffect()
  }
}
