/*
 * Draws the buttons of a player's turn and switches them by two inputs: the controls that the
 * table allows, and whether a call is still unanswered. Both are stored and applied together in
 * show, so one can change without losing the other. The owner sets what a press does.
 */
import { Component } from '#engine/component'
import { column, stack } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { button } from '#engine/widgets/button'
import type { Controls } from '../hand/selection'

const width = 200

/** What the player may do with his cards. */
export class TLMN_ButtonsView extends Component {
  readonly buttonBatDau = button({ text: 'BẮT ĐẦU', height: 84, width: 300, y: -10 })
  readonly buttonDanh = button({ text: 'ĐÁNH', width })
  readonly buttonBoLuot = button({ text: 'Bỏ lượt', kind: 'azure', height: 62, width })
  readonly buttonChon = button({ text: 'Bỏ chọn', kind: 'night', height: 62, width })
  readonly buttonXepBai = button({ text: 'Xếp bài', kind: 'night', height: 62, width })
  private readonly hand
  private controls: Controls = { start: false, play: false, pass: false, deselect: false, sort: false }
  private waits = false

  constructor(props: NodeProps = {}) {
    super()
    const { buttonBoLuot, buttonChon, buttonDanh, buttonXepBai } = this
    this.hand = column({ gap: 10, pin: { right: 28, bottom: 10 } }, [
      buttonChon,
      buttonXepBai,
      buttonBoLuot,
      buttonDanh,
    ])
    stack(props, [this.buttonBatDau, this.hand]).attach(this)
    // Applies the controls that are all false, so nothing is offered before the first real ones
    // arrive.
    this.show(this.controls)
  }

  show(controls: Controls) {
    this.controls = controls
    const { deselect, pass, play, sort, start } = controls
    const { waits } = this
    this.buttonBatDau.node.active = start && !waits
    // Sorting governs the whole column: without it the play, pass and deselect buttons are hidden
    // too, whatever their own flags say. The start button stands outside.
    this.hand.active = sort
    this.buttonDanh.interactable = play && !waits
    this.buttonBoLuot.interactable = pass && !waits
    this.buttonChon.node.active = deselect
  }

  /** While a call waits for its answer, the player cannot send another one. */
  set isWaiting(waits: boolean) {
    this.waits = waits
    this.show(this.controls)
  }
}
