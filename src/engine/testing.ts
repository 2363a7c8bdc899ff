import { vi } from 'vitest'
import { afterMs } from './wallclock'

/** Returns the errors that views throw while `act` runs. Without it they would fail the test. */
export function faultsDuring(act: () => void): unknown[] {
  const faults: unknown[] = []
  const { queueMicrotask } = globalThis
  globalThis.queueMicrotask = run => {
    try {
      run()
    } catch (fault) {
      faults.push(fault)
    }
  }
  try {
    act()
  } finally {
    globalThis.queueMicrotask = queueMicrotask
  }
  return faults
}

type Point = readonly [x: number, y: number]

/** What a finger does at this point of the page. Without a point, it is the middle of the screen. */
export const finger = (
  target: HTMLElement,
  type: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel',
  [clientX, clientY]: Point = [699, 393],
  pointerId = 7,
) =>
  target.dispatchEvent(
    new PointerEvent(type, { clientX, clientY, pointerId, pointerType: 'touch', isPrimary: true, bubbles: true }),
  )

/** A button that appears right after a press in the same place takes no touch yet. This waits until it does. */
export const untilTouchable = () => new Promise<void>(resolve => void afterMs(500, resolve))

/** Gives a text field the focus. It takes none until the stage has found that nothing covers it. */
export const openField = (field: HTMLElement) =>
  vi.waitUntil(() => {
    field.focus()
    return document.activeElement === field
  }, 30_000)

/** Moves a finger over the screen through these points of the page, and lifts it at the last one. */
export function swipe(canvas: HTMLCanvasElement, ...points: readonly Point[]) {
  finger(canvas, 'pointerdown', points[0])
  for (const point of points.slice(1)) finger(canvas, 'pointermove', point)
  finger(canvas, 'pointerup', points.at(-1))
}
