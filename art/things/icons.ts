import { raisedIcon } from '../kit/icon'
import type { Drawing } from '../sheet'

/** An icon with a shadow, for buttons and lists. */
export const raised = (name: string, size = 48): Drawing => ({
  width: size,
  height: size,
  pad: 6,
  draw: into => void raisedIcon(into, name, size / 2, size / 2, size),
})
