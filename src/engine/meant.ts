/**
 * Decides whether a touch was meant for the button that it reaches. A window may close or a button may appear just
 * before the finger comes down, and a wrong press could be a bet. All times are in milliseconds.
 */

/** A window that closes by itself may do so just before the player presses one of its buttons. */
const surprise = { quiet: 500, lasts: 300 }

/** Players often press several times where one press is enough. `reach` is in CSS pixels. */
const repeated = { appeared: 400, after: 1500, reach: 60 }

interface Point {
  x: number
  y: number
}

/** Before the first touch it is no number, so that no time seems to be near it. */
let touchedAt = Number.NaN
let uncoveredAt = -Infinity
let surprisedAt = -Infinity
/** `repeatedAt` is the time of the newest touch that only repeated this press. */
let lastPress = { time: -Infinity, x: 0, y: 0, repeatedAt: -Infinity }

/** `time` is when the finger came down on the page, also on a text field. A busy page hears of it later. */
export function noteTouch(time: number) {
  touchedAt = time
}

/** When the newest touch began. */
export const lastTouch = () => touchedAt

/** Call it when a cover has disappeared. From now on the player can touch what lay behind it. */
export function noteUncovered() {
  uncoveredAt = performance.now()
  if (uncoveredAt - touchedAt > surprise.quiet) surprisedAt = uncoveredAt
}

/** Call it when a button was pressed at this place. */
export function notePress({ x, y }: Point) {
  lastPress = { time: performance.now(), x, y, repeatedAt: -Infinity }
}

/** True if the newest touch was meant for a button that has been there since `appearedAt`. Call it once for each touch. */
export function isMeant(place: Point, appearedAt: number): boolean {
  if (touchedAt - surprisedAt <= surprise.lasts) return false
  if (!isRepetition(place, Math.max(appearedAt, uncoveredAt))) return true
  lastPress.repeatedAt = touchedAt
  return false
}

/** True if the button has just come to the place of the last press, which the player only repeats. */
function isRepetition({ x, y }: Point, reachableSince: number) {
  const { time, repeatedAt } = lastPress
  const since = Math.max(reachableSince, repeatedAt)
  const isNew = reachableSince >= time && touchedAt - since < repeated.appeared
  const isNear = Math.hypot(x - lastPress.x, y - lastPress.y) < repeated.reach
  return isNew && isNear && since - time < repeated.after
}
