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
/** At the right edge floats the button that opens the next game. */
const menuButton = 104
/** Name board and close button reach over the panel. */
const aboveWindow = 44
/** Windows that lie over one another show their name boards. */
const fall = 36
/** Windows become this much smaller at most before they lie over one another. */
const leastShare = 0.92

interface Standing {
  readonly width: number
  readonly scale: number
}

/** From left to right: side by side where there is room, else each over a part of the one before. */
export function spotsOf(windows: readonly Standing[], screenWidth: number): DeskPlace[] {
  const room = screenWidth - edge - menuButton
  const wanted = windows.reduce((sum, { width, scale }) => sum + width * scale + gap, -gap)
  const share = wanted > room && room / wanted >= leastShare ? room / wanted : 1
  const length = Math.min(wanted, room)
  const step = gap * share - Math.max(wanted * share - length, 0) / Math.max(windows.length - 1, 1)
  let left = Math.min(-length / 2, screenWidth / 2 - menuButton - length)
  return windows.map(({ width, scale }, i) => {
    const x = left + (width * scale * share) / 2
    left += width * scale * share + step
    return { x, y: step < 0 ? (i % 2 ? -fall : fall) / 2 : 0, scale: scale * share }
  })
}

/** The mini games that stand open. */
export const desk = new Desk<DeskPlace, MiniOnDesk>((window, windows) => {
  const standing = [...windows].sort((a, b) => a.number - b.number)
  const spots = spotsOf(
    standing.map(({ floating, scale }) => ({ width: floating.width, scale })),
    stage.width,
  )
  const spot = spots[standing.indexOf(window)]!
  const tallest = (stage.height - 2 * edge) / (window.floating.height + aboveWindow)
  return { ...spot, scale: Math.min(spot.scale, tallest) }
})
