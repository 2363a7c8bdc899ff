/*
 * Translates hub messages into calls on the table. Messages about the round run through `enter`,
 * while past races bypass the table and go to `tellPast`.
 */
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import type { LiveTable } from '../kit/LiveTable'
import { phasePushes } from '../kit/phasePushes'
import type { AccountRecord } from '../kit/seats'
import { type BetRecord, betsOf } from '../kit/tablePushes'
import type { PastRace } from './RoadStrip'
import { type PhiXeResult, PhiXeState } from './rules'

export interface PhaseRecord {
  Phrase: number
  /** Seconds left in the phase. 0 means that the server does not know. */
  Elapsed: number
  SessionID: number
  Result?: PhiXeResult | null
}

export function phiXePushes(table: LiveTable<PhiXeResult>, tellPast: (races: readonly PastRace[]) => void): Pushes {
  // `seconds` is left out when `Elapsed` is 0, so that the table does not take an unknown time for
  // a phase that is over.
  const enter = ({ Phrase, Elapsed, SessionID, Result }: PhaseRecord) =>
    table.enter(Phrase, SessionID, { result: Result, ...(Elapsed > 0 && { seconds: Elapsed }) })
  // The shared handlers are spread first, so the ones below win where both handle the same
  // message.
  return {
    ...phasePushes(table, PhiXeState.OPEN_PLATE),
    [MethodHubOnName.SESSION_INFO]: enter,
    [MethodHubOnName.NOTIFY_CHANGE_PHRASE]: enter,
    // `Phrase` stands after the spread and so replaces the phase number in the record.
    [MethodHubOnName.OPEN_PLATE_NOW]: (record: PhaseRecord) => enter({ ...record, Phrase: PhiXeState.OPEN_PLATE }),
    [MethodHubOnName.JOIN_GAME]: (
      { Account }: { Account: AccountRecord },
      record: PhaseRecord,
      past: PastRace[] | null,
      _: unknown,
      lists: BetRecord[][] | null,
    ) => {
      table.join(Account)
      enter(record)
      table.setBets(betsOf(lists))
      tellPast(past ?? [])
    },
    // A null history counts as an empty one, so the listener gets a list in either case.
    [MethodHubOnName.GAME_HISTORY]: (past: PastRace[] | null) => tellPast(past ?? []),
  }
}
