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

/** Moves a finger over the screen through these points of the page, and lifts it at the last one. */
export function swipe(canvas: HTMLCanvasElement, ...points: readonly (readonly [x: number, y: number])[]) {
  const send = (type: string, [clientX, clientY]: readonly [number, number]) =>
    canvas.dispatchEvent(
      new PointerEvent(type, { clientX, clientY, pointerId: 7, pointerType: 'touch', isPrimary: true, bubbles: true }),
    )
  send('pointerdown', points[0]!)
  for (const point of points.slice(1)) send('pointermove', point)
  send('pointerup', points.at(-1)!)
}
