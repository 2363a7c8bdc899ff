import { stage } from '#engine/stage'
import { Desk, type DeskPlace, type DeskWindow } from '#games/kit/Desk'

export interface MiniOnDesk extends DeskWindow {
  /** Windows stand from left to right by this number, in the order in which they were opened. */
  readonly number: number
  /** The scale that the player has chosen. */
  readonly scale: number
  /** The height of what hangs below the window's panel. */
  readonly below: number
}

const gap = 24
const edge = 16
/** Windows keep this distance from the right edge: the button that opens more games is there. */
const menuButton = 104
/** The name board and the close button reach this far above the window. */
const above = 44
/** Windows keep this distance from the top edge: the player's balance is there. */
const topBar = 86
/** When windows cover each other, every second one stands lower by this, so that all names can be read. */
const fall = 36
/** If windows nearly fit side by side, they are made smaller, but not smaller than this share. */
const leastShare = 0.92

interface Standing {
  readonly width: number
  readonly scale: number
}

/** Places windows from left to right. If they do not fit side by side, each covers a part of the one before. */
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

interface Tall {
  readonly height: number
  readonly below: number
}

/** Makes the window small enough for the space below the player's balance, and moves it down as far as needed. */
export function belowTopBar({ x, y, scale }: DeskPlace, { height, below }: Tall, screenHeight: number): DeskPlace {
  const fallen = y === 0 ? 0 : fall
  const fitting = Math.min(scale, (screenHeight - topBar - edge - fallen) / (above + height + below))
  const highest = screenHeight / 2 - topBar - (above + height / 2) * fitting
  return { x, y: Math.min(y, highest + y - fallen / 2), scale: fitting }
}

/** All open windows of mini games. */
export const desk = new Desk<DeskPlace, MiniOnDesk>((window, windows) => {
  const standing = [...windows].sort((a, b) => a.number - b.number)
  const spots = spotsOf(
    standing.map(({ floating, scale }) => ({ width: floating.width, scale })),
    stage.width,
  )
  const { floating, below } = window
  return belowTopBar(spots[standing.indexOf(window)]!, { height: floating.height, below }, stage.height)
})
