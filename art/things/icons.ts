import { raisedIcon } from '../kit/icon'
import type { Drawing } from '../sheet'

/** An icon with a shadow, for buttons and lists. The shadow of a large one needs a larger pad. */
export const raised = (name: string, size = 48, pad = 6): Drawing => ({
  width: size,
  height: size,
  pad,
  draw: into => void raisedIcon(into, name, size / 2, size / 2, size),
})
