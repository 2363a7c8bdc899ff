/*
 * Pops large words up on a rayed board, holds them, then fades them out and switches the board
 * off. Both public methods work on the same board and its tweens, so each showing first clears the
 * one before it.
 */
import { Component } from '#engine/component'
import { backOut, quadIn } from '#engine/ease'
import { stack } from '#engine/layout'
import { loop } from '#engine/loop'
import type { Node, NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { type Label, label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

/** Large words over the table, such as the name of a strong play. New words replace the last ones. */
export class Notice extends Component {
  private readonly words: Label
  private readonly board: Node

  constructor(props: NodeProps = {}) {
    super()
    this.words = label({ style: 'display', size: 76, maxWidth: 900 })
    this.board = stack({ active: false }, [
      picture('rays', { width: 560, height: 560, tint: '#ffd36a', opacity: 110, additive: true }),
      this.words,
    ])
    stack(props, [this.board]).attach(this)
  }

  showAllNofity(words: string, seconds: number) {
    this.hideNotify()
    if (words === '' || loop.paused) return
    this.words.text = words
    const { board } = this
    Object.assign(board, { active: true, scale: 0.3, opacity: 255 })
    // With 2 seconds the words grow for 0.3, stand for 1.5 and fade for 0.2. Below 0.5 the wait is
    // zero.
    tween(board)
      .to({ scale: 1 }, 0.3, backOut)
      .wait(Math.max(seconds - 0.5, 0))
      .to({ opacity: 0 }, 0.2, quadIn)
      .call(() => this.hideNotify())
  }

  hideNotify() {
    // Without this, the closing call of an earlier sequence could hide newer words.
    stopTweens(this.board)
    this.board.active = false
  }
}
