import { Graphics } from 'pixi.js'
import { type Child, Node, type NodeProps } from '#engine/node'

interface CutOutProps extends Omit<NodeProps, 'layout' | 'children'> {
  width: number
  height: number
  /** Radius of the corners. */
  radius: number
}

/** Hides what reaches over its edges, such as the reels of a slot machine in their frame. */
export function cutOut({ radius, ...props }: CutOutProps, children: readonly Child[]) {
  const node = new Node({ ...props, children })
  const { width, height } = props
  const mask = new Graphics().roundRect(-width / 2, -height / 2, width, height, radius).fill('#fff')
  node.view.addChild(mask)
  node.view.mask = mask
  return node
}
