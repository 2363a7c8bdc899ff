import type { Column } from '#core/kit/records/columns'
import type { Rule } from '#core/kit/ruleRows'
import type { Answer } from '#core/net/answer'
import type { Option } from '#engine/widgets/dropdown'

/** The player's own place, points or prize, by their names. */
export type Standing = Readonly<Record<string, string>>

export interface RankingAnswer<Row> {
  rows: readonly Row[] | null | undefined
  standing?: Standing
}

export interface Table<Row> {
  text: string
  columns: readonly Column<Row>[]
  isOwn?: (row: Row) => boolean
  /** False hides the menus, for a table that does not depend on them. */
  hasMenus?: boolean
  /** `chosen` has one value for each menu. */
  load: (chosen: readonly string[]) => Promise<Answer<RankingAnswer<Row>>>
}

export interface Menu<Source> {
  caption: string
  width?: number
  /**
   * The options of a menu. They can depend on the values chosen in the menus before it. The option with `isFirst` is
   * chosen at the beginning.
   */
  options: (source: Source, chosen: readonly string[]) => readonly (Option<string> & { isFirst?: boolean })[]
}

/** A ranking of an event: one or more tables, menus that filter them, and the rules. */
export interface Ranking<Source = null> {
  title: string
  // biome-ignore lint/suspicious/noExplicitAny: each table knows its own rows
  tables: readonly Table<any>[]
  menus?: readonly Menu<Source>[]
  /** Requested first, when the server decides what the menus offer. */
  source?: () => Promise<Answer<Source>>
  rules: readonly Rule[]
  /** True shows the rules first. */
  rulesFirst?: boolean
}
