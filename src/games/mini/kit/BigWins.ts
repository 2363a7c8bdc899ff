import { EffectType } from '#core/kit/wins/EffectType'
import { EffectViewBase, usualWins } from '#core/kit/wins/EffectViewBase'
import { Component } from '#engine/component'
import type { SpinGame } from './SpinGame'
import type { SpinResult, WinClass } from './SpinRules'

const types: Partial<Record<WinClass, EffectType>> = { jackpot: EffectType.JACKPOT, big: EffectType.BIG_WIN }

/** Large wins take the whole screen. A big one goes by itself; a jackpot stays until the player has seen it. */
export class BigWins<Choice, Result extends SpinResult> extends Component {
  /** The player has seen enough of a large win. */
  onContinue: () => void = () => {}
  /** Lies over the whole screen. */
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
