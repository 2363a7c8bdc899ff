/*
 * Joins a `SpinGame` to the views, sounds and spoken messages of its window. The constructor puts
 * the controls and the win strip into the foot, and `onLoad` subscribes to the game's events.
 * Orders go from the controls to the game, and this class only reacts to what the game tells. The
 * window also ends the game when it is cleaned up.
 */
import { FreeSpinViewBase } from '#core/kit/wins/FreeSpinViewBase'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import type { Child } from '#engine/node'
import { BigWins } from './BigWins'
import { MiniWindow, type MiniWindowProps } from './MiniWindow'
import { controlsHeight, SpinControls } from './SpinControls'
import type { SpinGame } from './SpinGame'
import type { SpinResult } from './SpinRules'
import { WinStrip } from './WinStrip'

export interface SpinWindowProps extends Omit<MiniWindowProps, 'gameId' | 'foot' | 'footHeight' | 'wins' | 'width'> {
  /** What the player can choose besides the room, for example the lines. It stands above the rooms. */
  choice: Child
}

export const spinWindowWidth = 672

const winSounds = { win: 'win', big: 'bigWin', jackpot: 'jackpot' } as const

/** The wins reach a little over the lower edge of the stage. */
const winsAt = controlsHeight / 2 - 18

/** The window of a mini game that spins: rooms, spin button, auto and fast play, free spins, large wins. */
export class SpinWindow<Choice, Result extends SpinResult> extends MiniWindow {
  protected readonly bigWins: BigWins<Choice, Result>
  protected readonly wins: WinStrip
  private readonly freeSpins = new FreeSpinViewBase({ pin: { top: 91 }, scale: 0.8, z: 1 })

  constructor(
    protected readonly game: SpinGame<Choice, Result>,
    { choice, ...props }: SpinWindowProps,
  ) {
    // Both are made as local constants because `super` needs them, and `this` cannot be used
    // before that call.
    const bigWins = new BigWins(game)
    const wins = new WinStrip({ y: winsAt })
    super({
      ...props,
      gameId: game.rules.gameId,
      width: spinWindowWidth,
      foot: [new SpinControls(game, choice), wins],
      footHeight: controlsHeight,
      wins: bigWins.effect,
    })
    this.bigWins = bigWins
    this.wins = wins
    this.floating.add(this.freeSpins)
  }

  protected override onLoad() {
    super.onLoad()
    const { game } = this
    this.node.attach(this.bigWins)
    this.addCleanup(game.on('jackpot', fund => this.showJackpot(fund)))
    this.addCleanup(game.on('change', () => this.showFreeSpins()))
    this.addCleanup(game.on('result', () => playCue('reelTurn')))
    // The game tells `end` only after `columnsStopped`, so neither the sound nor the message gives
    // the result away while the columns roll.
    this.addCleanup(
      game.on('end', ({ kind, prize, result }) => {
        if (kind !== 'none') playCue(winSounds[kind])
        const [won, balance] = [prize, result.Balance].map(Tool.formatNumber)
        announce(prize > 0 ? `Thắng ${won}, số dư ${balance}` : `Số dư ${balance}`)
      }),
    )
    // Ending the game cancels its timers, so no automatic spin starts after the window has gone.
    // It also shows the balance if the columns were still rolling.
    this.addCleanup(() => game.end())
  }

  private showFreeSpins() {
    const { freeSpins } = this.game.state
    if (freeSpins > 0) this.freeSpins.showFreeSpin(freeSpins)
    else this.freeSpins.hideFreeSpin()
  }
}
