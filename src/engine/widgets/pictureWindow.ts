import { Graphics, Matrix } from 'pixi.js'
import { type FrameName, frameOf } from '../frames'
import { Node, type NodeProps } from '../node'

export interface PictureWindowProps extends Omit<NodeProps, 'layout' | 'width' | 'height'> {
  width: number
  height: number
  radius: number
  /** Scale of the picture: 0.5 shows it at half its size. */
  zoom: number
  /** The point of the picture that is shown in the middle, measured from the picture's own centre, with y upwards. */
  at?: readonly [x: number, y: number]
}

/** Shows a part of a large picture in a box with round corners. The edge is not smooth, so put a frame over it. */
export function pictureWindow(frame: FrameName, props: PictureWindowProps) {
  const { zoom, radius, at: [x, y] = [0, 0] } = props
  const node = new Node(props)
  const { texture } = frameOf(frame)
  const { box } = node
  const matrix = new Matrix(zoom, 0, 0, zoom, -zoom * (texture.width / 2 + x), -zoom * (texture.height / 2 - y))
  node.draw(
    new Graphics()
      .roundRect(box.x, box.y, box.width, box.height, radius)
      .fill({ texture, matrix, textureSpace: 'global' }),
  )
  return node
}
