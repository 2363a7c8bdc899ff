import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { everywhere, type NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

export interface FreeSpinProps extends Omit<NodeProps, 'layout' | 'children'> {
  /** The text before the number. */
  caption?: string
}

/** Shows how many free spins are left. It is hidden when there are none. */
export class FreeSpinViewBase extends Component {
  private readonly lbFreeSpin = numberLabel({ size: 26, colour: colour.ivory })

  constructor({ caption = 'QUAY MIỄN PHÍ:', ...props }: FreeSpinProps = {}) {
    super()
    const face = picture('tag-jade', { pin: everywhere })
    const words = text(caption, 'tag', { size: 26, colour: colour.ivory })
    row({ padding: [4, 24], gap: 8, active: false, ...props }, [face, words, this.lbFreeSpin]).attach(this)
  }

  showFreeSpin(count: number) {
    this.lbFreeSpin.text = String(count)
    this.node.active = true
  }

  hideFreeSpin() {
    this.node.active = false
  }
}
