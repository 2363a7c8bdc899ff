import { isolate } from './isolate'

/** The owner of a timer. While it is hidden its timers stand still, and when it is destroyed they end. */
export interface TimerOwner {
  readonly activeInTree: boolean
  readonly alive: boolean
}

export interface Timer {
  cancel(): void
  readonly pending: boolean
}

interface Entry extends Timer {
  owner: TimerOwner
  left: number
  interval: number | null
  run: () => void
}

let entries: Entry[] = []

function start(owner: TimerOwner, seconds: number, interval: number | null, run: () => void): Timer {
  const entry: Entry = {
    owner,
    left: seconds,
    interval,
    run,
    // A destroyed owner gets no new timers.
    pending: owner.alive,
    cancel: () => {
      Object.assign(entry, { pending: false })
      entries = entries.filter(e => e !== entry)
    },
  }
  if (entry.pending) entries = [...entries, entry]
  return entry
}

/** Calls `run` once after this many seconds. With 0 it is called in the next frame. */
export const after = (owner: TimerOwner, seconds: number, run: () => void) => start(owner, seconds, null, run)

/**
 * Calls `run` again and again, with this many seconds between two calls. The first one comes after that time, not at
 * once.
 */
export const every = (owner: TimerOwner, seconds: number, run: () => void) => start(owner, seconds, seconds, run)

export function cancelTimers(owner: TimerOwner) {
  for (const entry of entries) if (entry.owner === owner) entry.cancel()
}

/**
 * Sums of frame times are never exact, and a timer of 0.3 s must end after three frames of 0.1 s. So times are compared
 * in microseconds.
 */
const microseconds = (seconds: number) => Math.round(seconds * 1e6)

export function stepTimers(seconds: number) {
  const running = entries.filter(entry => entry.owner.activeInTree)
  for (const entry of running) entry.left -= seconds
  // The earliest first. Timers that end together keep the order in which they were started.
  const due = running
    .filter(entry => microseconds(entry.left) <= 0)
    .sort((a, b) => microseconds(a.left) - microseconds(b.left))
  for (const entry of due) {
    // A timer before this one may have cancelled it or hidden its owner.
    if (!entry.pending || !entry.owner.activeInTree) continue
    if (entry.interval === null) entry.cancel()
    else entry.left = Math.max(entry.left + entry.interval, 0)
    isolate(entry.run)
  }
}
