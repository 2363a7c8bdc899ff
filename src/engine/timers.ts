import { isolate } from './isolate'

/** Whoever owns a timer: the timer stands still while its owner is hidden and ends with it. */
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
    // One that is gone gets no timers any more.
    pending: owner.alive,
    cancel: () => {
      Object.assign(entry, { pending: false })
      entries = entries.filter(e => e !== entry)
    },
  }
  if (entry.pending) entries = [...entries, entry]
  return entry
}

/** Runs once after so many seconds; 0 is the next frame. */
export const after = (owner: TimerOwner, seconds: number, run: () => void) => start(owner, seconds, null, run)

/** Runs every so many seconds, first when they have passed. */
export const every = (owner: TimerOwner, seconds: number, run: () => void) => start(owner, seconds, seconds, run)

export function cancelTimers(owner: TimerOwner) {
  for (const entry of entries) if (entry.owner === owner) entry.cancel()
}

/** Sums of frame times are never exact: a timer of 0.3 s is due after three frames of 0.1 s. */
const microseconds = (seconds: number) => Math.round(seconds * 1e6)

export function stepTimers(seconds: number) {
  const running = entries.filter(entry => entry.owner.activeInTree)
  for (const entry of running) entry.left -= seconds
  // Earliest first; the sort is stable, so timers due together keep the order in which they were started.
  const due = running
    .filter(entry => microseconds(entry.left) <= 0)
    .sort((a, b) => microseconds(a.left) - microseconds(b.left))
  for (const entry of due) {
    // An earlier one may have cancelled it or hidden its owner.
    if (!entry.pending || !entry.owner.activeInTree) continue
    if (entry.interval === null) entry.cancel()
    else entry.left = Math.max(entry.left + entry.interval, 0)
    isolate(entry.run)
  }
}
