import { listSize, popupWindow } from '#core/kit/PopupWindow'
import type { Answer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { richText } from '#engine/widgets/richText'

/** Seconds. The window opens with a movement first, and the results are requested afterwards. */
const opening = 0.2

/** A window with charts of past results. Some players look for patterns in them. */
export class ChartsView<Result> extends Component {
  private readonly hint = richText({ text: 'Đang tải...', colour: colour.mist })
  private readonly content = stack(listSize, [this.hint])

  constructor(
    private readonly load: () => Promise<Answer<readonly Result[]>>,
    /** Called only if there are results. */
    private readonly draw: (results: readonly Result[]) => readonly Child[],
  ) {
    super()
    popupWindow({ title: 'SOI CẦU', size: 'list', content: this.content }).node.attach(this)
  }

  protected override onLoad() {
    this.after(opening, () => void this.fetch())
  }

  private async fetch() {
    const answer = await this.whileAlive(this.load())
    if (!answer.ok) {
      this.hint.text = 'Không tải được dữ liệu'
      return PopupController.showMessageError(answer.message, answer.code)
    }
    const results = Array.isArray(answer.data) ? answer.data : []
    this.hint.text = results.length > 0 ? '' : 'Chưa có dữ liệu'
    if (results.length > 0) for (const part of this.draw(results)) this.content.add(part)
  }
}
