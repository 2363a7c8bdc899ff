import { lacquer } from '../kit/colours'
import { down } from '../kit/gradient'
import { icon, raisedIcon } from '../kit/icon'
import { group, shape } from '../kit/shape'
import type { Drawing } from '../sheet'
import { goldRing } from './avatar'

/** The god of wealth: the face of an old man with a crown, on a disc like the players at a table, and a bag of money. */
export const godOfWealth: Drawing = {
  width: 180,
  height: 180,
  pad: 20,
  draw: into => {
    const disc = group(into, 14, 28, { scale: 1.36 })
    goldRing.draw(disc)
    shape(disc)
      .circle(56, 56, 48)
      .fill(down(...lacquer))
    icon(disc, 'old-man-medium-light', 56, 59, 86)
    raisedIcon(into, 'crown', 90, 38, 74)
    raisedIcon(into, 'money-bag', 146, 144, 68)
  },
}
