import type { PastRace } from './RoadStrip'
import { carGates } from './rules'

/** For each race, the oldest first: how many races ago each car has won. 0 is the winner. */
export function droughts(races: readonly PastRace[]): readonly (readonly number[])[] {
  let since = carGates.map(() => 0)
  return races.toReversed().map(({ GateID }) => {
    since = since.map((count, i) => (carGates[i] === GateID ? 0 : count + 1))
    return since
  })
}
