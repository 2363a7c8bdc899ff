import type { Component } from './component'
import { stage } from './stage'

/** Seconds. */
const wait = 0.25

/**
 * For work that a slow phone needs long for, and that the first picture can do without. Later it is done at once.
 */
export function afterFirstPicture(component: Component, run: () => void) {
  if (stage.drawn) run()
  else component.after(wait, run)
}
