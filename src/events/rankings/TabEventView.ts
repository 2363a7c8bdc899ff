/*
 * Shows one ranking: its tables, its menus, its rules and the player's own standing. When the view
 * is enabled, it reads the source and fills the menus from it; each table's load waits for that
 * same promise, and only then reads the chosen values. A new choice in a menu refills the menus
 * after it and reloads the visible table. The tables share the menus, the standing and the request
 * counter.
 */
import { showOnly } from '#account/kit/showOnly'
import { type RecordList, recordList } from '#core/kit/records/RecordList'
import { type Answer, readAnswer } from '#core/net/answer'
import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { type Dropdown, dropdown } from '#engine/widgets/dropdown'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { tabs } from '#engine/widgets/tabs'
import { rulePage } from '../rulePage'
import type { Ranking, Standing, Table } from './ranking'

/**
 * The heights kept free above the lists for tabs and menus, and below them for the player's own
 * place.
 */
const [head, foot] = [74, 58]

const standingPart = ([name, value]: readonly [string, string]) =>
  row({ gap: 10 }, [text(name, 'caption'), text(value, 'strong', { colour: colour.gold300, size: 24 })])

/** A ranking. Its tables and rules have tabs, with the menus beside them. Below stands the player's own place. */
export class TabEventView<Source> extends Component {
  private readonly menus: readonly Dropdown[]
  private readonly lists: readonly RecordList<unknown>[]
  private readonly standing = row({ gap: 48 }, [])
  /** Hidden for rankings that do not tell the player's own place. */
  private readonly own = stack({ height: foot - 8, pin: { left: 0, right: 0, bottom: 0 }, active: false }, [
    picture('row-own', { pin: everywhere }),
    this.standing,
  ])
  /**
   * Kept as a promise so that the loads and the menus can wait for the same answer instead of
   * requesting it again.
   */
  private source: Promise<Answer<Source>> | null = null
  /** Counts the requests. Only the answer to the last one is shown. */
  private asked = 0

  constructor(
    private readonly ranking: Ranking<Source>,
    size: { width: number; height: number },
  ) {
    super()
    const { tables, menus = [], rules, rulesFirst = false } = ranking
    this.menus = menus.map(({ caption, width = 214 }, i) =>
      dropdown({ caption, width, options: [], change: () => this.menuChosen(i) }),
    )
    this.lists = tables.map(table => this.listOf(table, size.width))
    const tools = row({ gap: 12, pin: { right: 0, top: 0 } }, this.menus)
    const ranks = stack({ pin: everywhere }, [...this.lists, this.own, tools])
    const page = rulePage(rules, { width: size.width, top: head })
    // A table's id is its index as text. 'rules' matches no index, so every list is switched off
    // along with `ranks`.
    const choose = (id: string) => {
      showOnly({ ranks, page }, id === 'rules' ? 'page' : 'ranks')
      this.lists.forEach((list, i) => {
        list.node.active = String(i) === id
      })
      // Number('rules') is NaN and finds no table, so the menus count as active there; they stay
      // unseen because `ranks` is hidden.
      tools.active = tables[Number(id)]?.hasMenus ?? true
    }
    const items = [...tables.map((table, i) => ({ id: String(i), text: table.text })), { id: 'rules', text: 'Thể lệ' }]
    const chosen = rulesFirst ? 'rules' : '0'
    // Must run before the node is attached, so that the lists of the other tabs are already
    // inactive by then.
    choose(chosen)
    const chooser = tabs({ items, chosen, change: choose, pin: { left: 0, top: 0 } })
    new Node({ ...size, children: [ranks, page, chooser] }).attach(this)
  }

  protected override onEnable() {
    this.source = this.readSource()
  }

  /** The menus must have their options before the first ranking is requested. */
  private async readSource(): Promise<Answer<Source>> {
    const { source } = this.ranking
    // A ranking without a source gets a successful answer with null, so its menus are filled in
    // the same way.
    const answer = source ? await this.whileAlive(source()) : { ok: true as const, data: null as Source, message: '' }
    if (answer.ok) this.fillMenus(0, answer.data)
    return answer
  }

  /**
   * Fills the menus from index `from` on, in order. `chosen` is read anew for each one, so a
   * menu's options can depend on the value just set before it. The last option marked isFirst
   * wins, otherwise the first one offered.
   */
  private fillMenus(from: number, source: Source) {
    this.ranking.menus?.slice(from).forEach(({ options }, i) => {
      const menu = this.menus[from + i]!
      const offered = options(source, this.chosen)
      menu.options = offered
      const first = offered.findLast(({ isFirst }) => isFirst) ?? offered[0]
      if (first) menu.value = first.value
    })
  }

  /**
   * Only later menus are refilled; the changed one and those before it keep their values. For
   * example, a new game (0) refills the jackpots (1), but a new jackpot refills nothing.
   */
  private async menuChosen(index: number) {
    const answer = await this.source
    if (!answer?.ok) return
    this.fillMenus(index + 1, answer.data)
    for (const list of this.lists) {
      if (!list.activeInTree) continue
      // If the new ranking cannot be loaded, the old one must not stand below the new choice.
      list.clear()
      list.reload()
    }
  }

  /**
   * The values in the order of the menus, with '' for a menu without one. The tables' loads take
   * them apart by position.
   */
  private get chosen() {
    return this.menus.map(menu => menu.value ?? '')
  }

  private listOf({ columns, isOwn, load }: Table<unknown>, width: number) {
    return recordList<unknown>({
      columns,
      isOwn,
      load: async () => {
        // The number is taken before the first wait, so it follows the order in which the loads
        // began, not the order of the replies.
        const asked = ++this.asked
        const source = await this.source
        // A failed source passes its own failure on to the list, and no ranking is requested.
        if (source && !source.ok) return { ...source, data: [] }
        const answer = await load(this.chosen)
        // A late reply must not overwrite the standing of a newer request, which may belong to
        // another table.
        if (asked === this.asked) this.showStanding(answer.data.standing ?? {})
        return readAnswer(answer, ({ rows }) => rows ?? [])
      },
      width,
      pin: { ...everywhere, top: head, bottom: foot },
    })
  }

  private showStanding(standing: Standing) {
    // The reply can arrive after the view has been destroyed.
    if (!this.alive) return
    this.standing.destroyChildren()
    const parts = Object.entries(standing)
    for (const part of parts) this.standing.add(standingPart(part))
    this.own.active = parts.length > 0
  }
}
