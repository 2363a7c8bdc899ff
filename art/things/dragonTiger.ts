import { raisedIcon } from '../kit/icon'
import type { Drawing } from '../sheet'

export const beast = (name: 'dragon-face' | 'tiger-face'): Drawing => ({
  width: 220,
  height: 220,
  pad: 14,
  draw: into => void raisedIcon(into, name, 110, 110, 214),
})
