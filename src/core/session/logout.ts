import { isolate } from '#engine/isolate'

interface Step {
  order: number
  run: () => void
}

const steps: Step[] = []

/** The steps of signing out. The lowest number runs first. */
export const LogoutOrder = {
  BALANCE: 20,
  TOKEN: 40,
  GAMES: 60,
  PORTAL_HUB: 70,
  DICE_HUBS: 80,
  STATE: 100,
  POPUPS: 110,
  BARS: 120,
  WINDOWS: 130,
  ANALYTICS: 140,
} as const

/** Adds a step that runs when the player signs out. */
export function onLogout(order: number, run: () => void) {
  steps.push({ order, run })
  steps.sort((a, b) => a.order - b.order)
}

/** Runs all steps, after the portal has confirmed the logout. The remembered user name is kept. */
export function cleanUpSession() {
  // A game that throws an error must not stop the logout.
  for (const step of steps) isolate(step.run)
}
