/*
 * Swaps the usual node for a sign with the prize, and swaps back after a few seconds. show fills
 * in the texts, hides the parts that do not apply and starts the timer; hide undoes the swap and
 * may also be called early, as the wheel view does before a new spin.
 */
import { Config } from '#core/config'
import { coinFountain } from '#core/kit/coinFountain'
import { WonLight } from '#core/kit/outcome'
import { playCue } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Animation } from '#engine/clips'
import { Component } from '#engine/component'
import { column, row, stack } from '#engine/layout'
import { everywhere, type Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import type { SpinResult } from './commands'
import { prizeText } from './spin'

const size = { width: 470, height: 230 }
const shownSeconds = 3

/** Shows what the player has won, in place of another node. */
export class WinSign extends Component {
  private readonly light = new WonLight({ width: 560, height: 340, opacity: 150 })
  private readonly coins = coinFountain({ count: 24, width: 300 })
  private readonly head = text('', 'strong', { size: 26 })
  private readonly amount = numberLabel({ size: 104, maxWidth: 370 })
  private readonly money = row({ height: 108, gap: 10 }, [
    this.amount,
    text(Config.currency() ?? '', 'unit', { size: 34 }),
  ])
  private readonly spins = text('', 'heading', { maxWidth: size.width })
  private readonly animation = new Animation()
  private end: Timer | null = null

  constructor(
    private readonly usual: Node,
    y: number,
  ) {
    super()
    const words = column({ pin: everywhere, justify: 'center', gap: 4 }, [this.head, this.money, this.spins])
    words.attach(this.animation)
    stack({ ...size, y, active: false }, [this.light, this.coins, words]).attach(this)
  }

  show(result: SpinResult) {
    const { FreeSpinName, FreeSpinValue, PrizeValue } = result
    // Both a value and a name are needed. With PrizeValue 0, FreeSpinValue 5 and a name, the money
    // row is hidden and the name stands alone; with money as well, it gets '+ ' in front.
    const hasSpins = FreeSpinValue > 0 && !!FreeSpinName
    const hasWon = PrizeValue > 0 || hasSpins
    this.head.text = hasWon ? 'Bạn đã nhận được' : 'Chúc bạn may mắn lần sau'
    this.amount.text = Tool.formatNumber(PrizeValue)
    this.money.active = PrizeValue > 0
    this.spins.text = hasSpins ? `${PrizeValue > 0 ? '+ ' : ''}${FreeSpinName}` : ''
    this.spins.node.active = hasSpins
    this.light.node.active = hasWon
    this.node.active = true
    this.usual.active = false
    this.animation.play('openPopup')
    if (hasWon) {
      this.coins.restart()
      playCue('win')
    }
    announce(prizeText(result))
    // A timer left from an earlier show would otherwise hide the new result too soon.
    this.end?.cancel()
    this.end = this.after(shownSeconds, () => this.hide())
  }

  hide() {
    // Keeps a pending timer from hiding the sign again after an early call.
    this.end?.cancel()
    this.node.active = false
    this.usual.active = true
  }
}
