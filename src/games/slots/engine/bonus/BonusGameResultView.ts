/*
 * The last panel of a bonus game, which shows the prize over the board and then closes the window.
 * The text is built once in the constructor from `frame.data`, while the movement, the coins and
 * the closing timer start when the panel is enabled. A touch and the timer both end in
 * `frame.close()`.
 */
import { GameMessage } from '#core/config/messages'
import { Tool } from '#core/tool'
import { backOut } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { particles } from '#engine/widgets/particles'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { BonusGameView } from './BonusGameView'

/** Shows the final prize. A touch closes the bonus game, otherwise it closes after some seconds. */
export class BonusGameResultView extends Pressable {
  private readonly heart: Node
  private readonly coins = particles({
    frames: ['coin'],
    count: 30,
    flow: 1.4,
    life: [1.2, 1.8],
    size: [30, 60],
    speed: [60, 200],
    direction: [150, 210],
    gravity: 420,
    pin: { left: 40, right: 40, top: 0 },
  })

  constructor(private readonly frame: BonusGameView) {
    super()
    const won = Tool.formatNumber(frame.data.PrizeValue)
    this.heart = new Node({
      children: [
        picture('glow', { width: 900, height: 560, tint: '#ffb03a', opacity: 170 }),
        label({ text: GameMessage.SLOTS_POPUP_WIN, style: 'heading', size: 38, y: 84 }),
        numberLabel({ text: won, size: 104, y: -14, maxWidth: 1000 }),
      ],
    })
    const hint = text('Chạm để tiếp tục', 'caption', { colour: colour.mist, pin: { bottom: 24 } })
    const grounds = [1, 2].map(() => picture('well', { pin: everywhere }))
    new Node({ pin: everywhere, children: [...grounds, this.coins, this.heart, hint] }).attach(this)
    this.onPress = () => frame.close()
    this.listen('Nhận thưởng')
  }

  protected override onEnable() {
    const { frame, heart } = this
    // Until now the total can show a sum of picks. The prize from the server replaces it.
    frame.updateTotalWin(frame.data.PrizeValue)
    // If the countdown went on, it could ask the server to finish the game while the result is
    // shown.
    frame.stopTimer()
    // Set back first, so that the prize has a size to grow from.
    heart.scale = 0.5
    tween(heart).to({ scale: 1 }, 0.3, backOut)
    // A prize of 0 gets no coins.
    if (frame.data.PrizeValue > 0) this.coins.restart()
    this.after(frame.timings.TIME_WAIT_AUTO_CLOSE_BONUS_GAME, () => frame.close())
  }
}
