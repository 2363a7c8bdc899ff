import type { Column } from '#core/kit/records/columns'
import type { Rule } from '#core/kit/ruleRows'
import type { Answer } from '#core/net/answer'
import type { Option } from '#engine/widgets/dropdown'

/** What a ranking tells beside its rows: the player's own place, points or prize, by their names. */
export type Standing = Readonly<Record<string, string>>

export interface RankingAnswer<Row> {
  rows: readonly Row[] | null | undefined
  standing?: Standing
}

export interface Table<Row> {
  text: string
  columns: readonly Column<Row>[]
  isOwn?: (row: Row) => boolean
  /** With what the menus say, one value for each. */
  load: (chosen: readonly string[]) => Promise<Answer<RankingAnswer<Row>>>
}

export interface Menu<Source> {
  caption: string
  width?: number
  /** What is offered once the menus before it have their values; the one marked is taken first. */
  options: (source: Source, chosen: readonly string[]) => readonly (Option<string> & { isFirst?: boolean })[]
}

/** An event that ranks its players: one table or several, menus that narrow them down, and the rules. */
export interface Ranking<Source = null> {
  title: string
  // biome-ignore lint/suspicious/noExplicitAny: each table knows its own rows
  tables: readonly Table<any>[]
  menus?: readonly Menu<Source>[]
  /** Asked before the menus are filled, where a server decides what they offer. */
  source?: () => Promise<Answer<Source>>
  rules: readonly Rule[]
  /** Begins with its rules. */
  rulesFirst?: boolean
}
