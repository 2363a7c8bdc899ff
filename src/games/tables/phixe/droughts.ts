import type { PastRace } from './RoadStrip'
import { carGates } from './rules'

/** Counts for each race how many races ago each car had won. The winner has 0. The oldest race comes first. */
export function droughts(races: readonly PastRace[]): readonly (readonly number[])[] {
  let since = carGates.map(() => 0)
  return [...races].reverse().map(({ GateID }) => {
    since = since.map((count, i) => (carGates[i] === GateID ? 0 : count + 1))
    return since
  })
}
