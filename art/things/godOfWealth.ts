import { raisedIcon } from '../kit/icon'
import type { Drawing } from '../sheet'

/** The god of wealth: an old man with a crown and a bag of money. */
export const godOfWealth: Drawing = {
  width: 180,
  height: 180,
  pad: 20,
  draw: into => {
    raisedIcon(into, 'old-man-medium-light', 90, 98, 150)
    raisedIcon(into, 'crown', 90, 28, 74)
    raisedIcon(into, 'money-bag', 140, 142, 72)
  },
}
