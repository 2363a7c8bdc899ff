import { raisedIcon } from '../kit/icon'
import type { Drawing } from '../sheet'

export const beast = (name: 'dragon-face' | 'tiger-face'): Drawing => ({
  width: 150,
  height: 150,
  pad: 10,
  draw: into => void raisedIcon(into, name, 75, 75, 146),
})
