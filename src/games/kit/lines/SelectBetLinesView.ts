import { Component } from '#engine/component'
import { betLinesLayout } from './betLinesLayout'
import type { LineShapes } from './linePicture'

/** The game whose pay lines are chosen. */
export interface LineChoice {
  readonly shapes: LineShapes
  /** In ascending order. */
  chosen(): readonly number[]
  choose(lines: readonly number[]): void
  /** Returns a function that stops listening. */
  onChange(run: () => void): () => void
}

/** Here the player chooses the pay lines for the next spins. Every press counts at once. */
export class SelectBetLinesView extends Component {
  private readonly ui
  private readonly all: readonly number[]

  constructor(private readonly game: LineChoice) {
    super()
    this.all = Array.from({ length: game.shapes.count }, (_, i) => i + 1)
    this.ui = betLinesLayout(game.shapes)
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
    this.addCleanup(this.game.onChange(() => this.show()))
    this.show()
  }

  private selectAllClicked = () => this.game.choose(this.all)
  private selectOddClicked = () => this.game.choose(this.all.filter(line => line % 2 === 1))
  private selectEvenClicked = () => this.game.choose(this.all.filter(line => line % 2 === 0))
  /** At least one line must be played. */
  private selectNoneClicked = () => this.game.choose([1])

  private selectLineClicked(line: number) {
    const lines = this.game.chosen()
    const others = lines.filter(each => each !== line)
    this.game.choose(others.length < lines.length ? others : [...lines, line].sort((a, b) => a - b))
  }

  private show() {
    const lines = this.game.chosen()
    this.ui.lines.forEach((button, i) => {
      button.chosen = lines.includes(i + 1)
    })
    this.ui.lbTotalLines.text = String(lines.length)
  }
}
