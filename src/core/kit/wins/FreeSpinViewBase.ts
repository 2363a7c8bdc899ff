/*
 * Shows a tag with a caption and the number of free spins left. It starts hidden; the owner shows
 * it with a count and hides it again by a separate call.
 */
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { everywhere, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'

export interface FreeSpinProps extends Omit<NodeProps, 'layout' | 'children'> {
  /** The text before the number. */
  caption?: string
}

/** Shows how many free spins are left. It is hidden when there are none. */
export class FreeSpinViewBase extends Component {
  private readonly caption: string
  private readonly lbFreeSpin = text('', 'tag', { size: 26, colour: colour.ivory })

  constructor({ caption = 'QUAY MIỄN PHÍ:', ...props }: FreeSpinProps = {}) {
    super()
    this.caption = caption
    const face = picture('tag-jade', { pin: everywhere })
    // `props` comes last, so a caller can replace the padding or the hidden start. The caption was
    // taken out before and does not reach the row.
    row({ padding: [4, 24], active: false, ...props }, [face, this.lbFreeSpin]).attach(this)
  }

  /**
   * The count is not examined: 0 would be shown as well, so the caller must use `hideFreeSpin`
   * then.
   */
  showFreeSpin(count: number) {
    this.lbFreeSpin.text = `${this.caption} ${count}`
    this.node.active = true
  }

  hideFreeSpin() {
    this.node.active = false
  }
}
