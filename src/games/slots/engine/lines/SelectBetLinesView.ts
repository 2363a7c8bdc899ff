/*
 * Lets the player choose pay lines one by one or with four shortcuts. A press only hands a list of
 * line numbers to chooseLines. The buttons and the total are drawn from the game's state on each
 * change event, so the view keeps no selection of its own that could differ from it.
 */
import { Component } from '#engine/component'
import type { SlotGame } from '../SlotGame'
import { allLines } from '../theme'
import { betLinesLayout } from './betLinesLayout'

/** The lines that the next spin plays. Every choice counts at once. */
export class SelectBetLinesView extends Component {
  private readonly ui
  private readonly all: readonly number[]

  constructor(private readonly game: SlotGame) {
    super()
    this.all = allLines(game.theme)
    this.ui = betLinesLayout(this.all.length)
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.lines.forEach((button, i) => {
      button.onPress = () => this.selectLineClicked(i + 1)
    })
    ui.all.onPress = this.selectAllClicked
    ui.odd.onPress = this.selectOddClicked
    ui.even.onPress = this.selectEvenClicked
    ui.none.onPress = this.selectNoneClicked
    this.until(this.game.on('change', () => this.show()))
    // The event reports later changes only, so the present choice is drawn once here.
    this.show()
  }

  /**
   * Arrow functions keep `this` when they are handed over as onPress.
   */
  private selectAllClicked = () => this.game.chooseLines(this.all)
  private selectOddClicked = () => this.game.chooseLines(this.all.filter(line => line % 2 === 1))
  private selectEvenClicked = () => this.game.chooseLines(this.all.filter(line => line % 2 === 0))
  /** One line at least is played after it. */
  private selectNoneClicked = () => this.game.chooseLines([1])

  private selectLineClicked(line: number) {
    const { lines } = this.game.state
    this.game.chooseLines(lines.includes(line) ? lines.filter(each => each !== line) : [...lines, line])
  }

  private show() {
    const { lines } = this.game.state
    this.ui.lines.forEach((button, i) => {
      button.chosen = lines.includes(i + 1)
    })
    this.ui.lbTotalLines.text = String(lines.length)
  }
}
