import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import type { LiveTable } from './LiveTable'

interface SessionRecord<Result> {
  SessionID: number
  Phrase: number
  Result?: Result | null
}

/** Handlers for tables whose server sends phases, seconds and bets in separate messages. */
export const phasePushes = <Result>(table: LiveTable<Result>, openPlate: number): Pushes => ({
  [MethodHubOnName.SESSION_INFO]: ({ Phrase, SessionID, Result }: SessionRecord<Result>) =>
    table.enter(Phrase, SessionID, { result: Result }),
  [MethodHubOnName.START_ACTION_TIMER]: ({ SessionID, Result }: SessionRecord<Result>, _: unknown, phase: number) =>
    table.enter(phase, SessionID, { result: Result }),
  [MethodHubOnName.UPDATE_ROOM_TIME]: (seconds: number) => table.tellTime(Number(seconds)),
  [MethodHubOnName.PLAYER_BET]: (
    id: number | string,
    amount: number | string,
    gate: number | string,
    balance?: number | string | null,
  ) => table.taken(id, amount, gate, balance),
  // The result is shown at once, also to players who wanted to uncover it by hand.
  [MethodHubOnName.OPEN_PLATE_NOW]: (result: Result) =>
    table.enter(openPlate, table.state.sessionId, { result, isNow: true }),
})
