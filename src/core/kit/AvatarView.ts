/*
 * Builds a square node from a ring and a smaller picture, whose frame can be swapped later by
 * avatar id.
 */
import { avatarFrame } from '#core/config/avatars'
import { Component } from '#engine/component'
import { Node, type NodeProps } from '#engine/node'
import { picture } from '#engine/widgets/picture'

export interface AvatarProps extends Omit<NodeProps, 'layout' | 'children'> {
  id?: number
}

/** A player's picture in a gold ring. */
export class AvatarView extends Component {
  private readonly face

  constructor({ id = 1, width = 86, ...props }: AvatarProps = {}) {
    super()
    this.face = picture(avatarFrame(id), { width: width * 0.85, height: width * 0.85 })
    const ring = picture('ring-gold', { width, height: width })
    // The sizes follow the caller's props, so a height passed in is overridden and the node stays
    // square.
    new Node({ ...props, width, height: width, children: [ring, this.face] }).attach(this)
  }

  setAvatar(id: number) {
    this.face.frame = avatarFrame(id)
  }
}
