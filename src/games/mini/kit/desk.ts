import { stage } from '#engine/stage'
import { Desk, type DeskPlace, type DeskWindow } from '#games/kit/Desk'

export interface MiniOnDesk extends DeskWindow {
  /** Counts the windows in the order in which they were opened: each keeps its place when another comes forward. */
  readonly number: number
  /** As the player has chosen it. */
  readonly scale: number
}

const gap = 24
const edge = 16
/** Name board and close button reach over the panel. */
const aboveWindow = 44
/** Windows that lie over one another show their name boards. */
const fall = 36

interface Standing {
  readonly width: number
  readonly scale: number
}

/** From the left; side by side where there is room, else one over the other from edge to edge. */
export function spotsOf(windows: readonly Standing[], screenWidth: number): { x: number; y: number }[] {
  const widths = windows.map(({ width, scale }) => width * scale)
  const total = widths.reduce((sum, width) => sum + width + gap, -gap)
  const room = screenWidth - 2 * edge
  const lap = windows.length > 1 ? Math.max(total - room, 0) / (windows.length - 1) : 0
  let left = -Math.min(total, room) / 2
  return widths.map((width, i) => {
    const x = left + width / 2
    left += width + gap - lap
    return { x, y: lap > 0 ? (i % 2 ? -fall : fall) / 2 : 0 }
  })
}

/** The mini games that stand open. */
export const desk = new Desk<DeskPlace, MiniOnDesk>((window, windows) => {
  const standing = [...windows].sort((a, b) => a.number - b.number)
  const spots = spotsOf(
    standing.map(({ floating, scale }) => ({ width: floating.width, scale })),
    stage.width,
  )
  const tallest = (stage.height - 2 * edge) / (window.floating.height + aboveWindow)
  return { ...spots[standing.indexOf(window)]!, scale: Math.min(window.scale, tallest) }
})
