/*
 * The constructor builds the window, and `onLoad` connects its two buttons to `turn`, which moves
 * the shared index and scrolls the page view to it.
 */
import { Component } from '#engine/component'
import type { Child } from '#engine/node'
import { pagedHelpLayout } from './pagedHelpLayout'

const seconds = 1

/** Rules with several pages. After the last page comes the first. */
export class PagedHelp extends Component {
  private readonly ui
  private countIdx = 0

  constructor(private readonly pages: readonly Child[]) {
    super()
    this.ui = pagedHelpLayout(pages)
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    this.ui.next.onPress = this.onClickNext
    this.ui.back.onPress = this.onClickBack
  }

  private onClickNext = () => this.turn(1)
  private onClickBack = () => this.turn(-1)

  private turn(by: number) {
    const { length } = this.pages
    // Adding `length` keeps the sum from going negative: with 4 pages, back from 0 gives (0 - 1 +
    // 4) % 4 = 3.
    this.countIdx = (this.countIdx + by + length) % length
    this.ui.pageView.scrollToPage(this.countIdx, seconds)
  }
}
