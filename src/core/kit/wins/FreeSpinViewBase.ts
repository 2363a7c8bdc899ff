import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { everywhere, type NodeProps } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'

export interface FreeSpinProps extends Omit<NodeProps, 'layout' | 'children'> {
  /** The text before the number. */
  caption?: string
}

/** Shows how many free spins are left. It is hidden when there are none. */
export class FreeSpinViewBase extends Component {
  private readonly caption: string
  private readonly lbFreeSpin = richText({ size: 26 })

  constructor({ caption = 'QUAY MIỄN PHÍ: ', ...props }: FreeSpinProps = {}) {
    super()
    this.caption = caption
    const face = picture('tag-jade', { pin: everywhere })
    row({ padding: [4, 24], active: false, ...props }, [face, this.lbFreeSpin]).attach(this)
  }

  showFreeSpin(count: number) {
    this.lbFreeSpin.pieces = [{ text: `${this.caption}${count}`, bold: true }]
    this.node.active = true
  }

  hideFreeSpin() {
    this.node.active = false
  }
}
