import { entriesOf } from '#core/net/answer'
import { loadFailedText } from '#core/windows/fetchModule'
import { Component } from '#engine/component'
import { sineInOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { row, space, stack } from '#engine/layout'
import { flushLayouts } from '#engine/layout/layout'
import type { Child } from '#engine/node'
import { tween } from '#engine/tween'
import { text } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'
import { type ScrollView, scrollView } from '#engine/widgets/scrollView'
import { showOnly } from '../kit/showOnly'
import type { CardBonus, QuarterInfo, VIPLevel } from './commands'
import { standingOf } from './levels'
import { benefitWidth, listHeight, tileGap } from './tiles'
import { badgeSize, groundAt, levelWidth, VIP2Item } from './VIP2Item'
import { VIPCardItem, VIPCardStatus } from './VIPCardItem'
import { VIPLoanItem } from './VIPLoanItem'
import { VIPPrizeItem } from './VIPPrizeItem'

export type SectionId = 'levels' | 'cards' | 'loans'

const listWidth = 934
const roadHeight = 14
/** Seconds in which an empty tile becomes paler or stronger. */
const breath = 0.8

/** Length of the line up to this level. The lowest level is at the left edge, before the first badge. */
const roadTo = (passed: number) =>
  (Math.min(passed, 1) * levelWidth) / 2 + Math.max(passed - 1, 0) * (levelWidth + tileGap)

const roadPart = (frame: FrameName) =>
  picture(frame, { height: roadHeight, pin: { left: 0, top: (badgeSize - roadHeight) / 2 } })

/** An empty tile, shown until the data have arrived. */
function waitingTile(width: number, top = 0) {
  const node = stack({ width, height: listHeight }, [
    picture('vip-tile', { pin: { left: 0, right: 0, top, bottom: 0 } }),
  ])
  tween(node).to({ opacity: 110 }, breath, sineInOut).to({ opacity: 210 }, breath, sineInOut).forever()
  return node
}

const section = (road: readonly Picture[] = []) =>
  scrollView({
    direction: 'horizontal',
    width: listWidth,
    height: listHeight,
    content: row({ height: listHeight, gap: tileGap }, road),
  })

/**
 * Fills the tiles of a list with its newest records. The tiles stay the same, because the button of an order that was
 * just sent must go on waiting.
 */
function refill<Tile, Item>(
  tiles: Tile[],
  items: readonly Item[],
  make: () => Tile,
  update: (tile: Tile, item: Item, index: number) => void,
): Tile[] {
  tiles.length = Math.min(tiles.length, items.length)
  for (const [i, item] of items.entries()) update((tiles[i] ??= make()), item, i)
  return tiles
}

/**
 * The benefits of the VIP programme in three lists: levels, bonuses on cards, and the prizes of the quarters with the
 * loan.
 */
export class VIP2ListView extends Component {
  private readonly road = roadPart('vip-road')
  private readonly roadDone = roadPart('vip-road-done')
  private readonly sections: Record<SectionId, ScrollView> = {
    levels: section([this.road, this.roadDone]),
    cards: section(),
    loans: section(),
  }
  /** At first the list scrolls to the player's own level. Later it stays where he has scrolled it. */
  private foundLevel = false
  private readonly waiting = new Set<SectionId>(['levels', 'cards', 'loans'])
  private readonly levels: VIP2Item[] = []
  private readonly cards: VIPCardItem[] = []
  private readonly prizes: VIPPrizeItem[] = []
  private readonly loans: VIPLoanItem[] = []

  constructor() {
    super()
    stack({ width: listWidth, height: listHeight }, Object.values(this.sections)).attach(this)
    this.road.node.active = false
    this.roadDone.node.active = false
    this.fill(
      'levels',
      Array.from({ length: 6 }, () => waitingTile(levelWidth, groundAt)),
    )
    for (const id of ['cards', 'loans'] as const)
      this.fill(
        id,
        [0, 1, 2].map(() => waitingTile(benefitWidth)),
      )
    this.show('levels')
  }

  show(id: SectionId) {
    const { levels, cards, loans } = this.sections
    showOnly({ levels: levels.node, cards: cards.node, loans: loans.node }, id)
  }

  /** Shows an error only if the list is still empty. */
  fail(id: SectionId) {
    if (this.waiting.has(id)) this.fillCentred(id, [], loadFailedText)
  }

  initializeVip(ListReWard: readonly VIPLevel[], points: number) {
    const make = () => new VIP2Item()
    const tiles = refill(this.levels, ListReWard.slice(1), make, (tile, level, i) => {
      tile.updateItem(level, points)
      tile.onLevel = () => this.sections.levels.slideTo(this.offsetOf(i + 1))
    })
    this.waiting.delete('levels')
    this.fill('levels', tiles)
    const passed = standingOf(ListReWard, points)?.passed ?? 0
    this.road.node.active = true
    this.road.node.width = roadTo(tiles.length)
    this.roadDone.node.active = passed > 0
    this.roadDone.node.width = roadTo(passed)
    if (this.foundLevel) return
    this.foundLevel = true
    flushLayouts()
    this.sections.levels.offset = this.offsetOf(Math.floor(passed))
  }

  initializeCard({ CardNotYetReceived, CurrentCard, CardReceived }: CardBonus) {
    const periods = [
      ...entriesOf(CardNotYetReceived).map(card => [card, VIPCardStatus.NOT_YET_RECEIVED_TIME] as const),
      ...(CurrentCard ? [[CurrentCard, VIPCardStatus.VALID_NOT_RECEIVED] as const] : []),
      ...entriesOf(CardReceived).map(card => [card, VIPCardStatus.RECEIVED] as const),
    ]
    const make = () => new VIPCardItem()
    const tiles = refill(this.cards, periods, make, (tile, [card, status]) => tile.updateItem(card, status))
    this.waiting.delete('cards')
    this.fillCentred('cards', tiles, 'Chưa có khuyến mại thẻ cào nào')
  }

  initializeLoan({ BeforeQuaterInfo, QuaterInfo, LoanInfor }: QuarterInfo) {
    const tiles = [
      ...refill(
        this.prizes,
        entriesOf([BeforeQuaterInfo, QuaterInfo]),
        () => new VIPPrizeItem(),
        (tile, quarter) => tile.updateItem(quarter),
      ),
      ...refill(
        this.loans,
        entriesOf([LoanInfor]),
        () => new VIPLoanItem(),
        (tile, loan) => tile.updateItem(loan),
      ),
    ]
    this.waiting.delete('loans')
    this.fillCentred('loans', tiles, 'Chưa có thưởng quý nào')
  }

  private fill(id: SectionId, tiles: readonly Child[]) {
    const { content } = this.sections[id]
    this.sections[id].stop()
    const kept = new Set(tiles.map(tile => (tile instanceof Component ? tile.node : tile)))
    for (const old of [...content.children].reverse()) if (!old.pin && !kept.has(old)) old.destroy()
    for (const tile of tiles) content.add(tile)
  }

  /** A few tiles stand in the middle of the list. */
  private fillCentred(id: SectionId, tiles: readonly Component[], whenEmpty: string) {
    const spare = listWidth - tiles.length * (benefitWidth + tileGap) + tileGap
    const before = spare > 0 ? space({ width: spare / 2 - tileGap }) : null
    this.fill(id, tiles.length > 0 ? [before, ...tiles] : [text(whenEmpty, 'caption', { width: listWidth })])
  }

  /** How far to scroll so that this level is in the middle. */
  private offsetOf(level: number) {
    return Math.max(Math.min(roadTo(level) - listWidth / 2, this.sections.levels.furthest), 0)
  }
}
