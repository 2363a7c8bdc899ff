/*
 * Shows running lists of bets and keeps them current from the controller's events. The bets of all
 * players are loaded by a command when their tab is shown, then grow with each `bet` event. The
 * player's own come through events alone: `ownBets` replaces the list and `ownBet` adds one. Bets
 * become coloured text pieces before they reach a list, so the lists know nothing of bet records.
 * A new draw empties both.
 */
import { ChatLines } from '#core/kit/chat/ChatLines'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { everywhere, Node, type NodeProps } from '#engine/node'
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { tabs } from '#engine/widgets/tabs'
import { type BetRecord, LodeBettingOnDayCommand, LodeBettingType } from './commands'
import type { LodeController } from './LodeController'

const size = { width: 670, height: 574 }
const most = 200

/**
 * The trailing space separates this piece from the numbers, which bring none of their own.
 */
const money = ({ TotalBetValue, GateName }: BetRecord): TextPiece => ({
  text: `${Tool.formatNumber(TotalBetValue)} ${GateName} `,
  colour: colour.gold300,
})
const numbers = ({ BetData }: BetRecord): TextPiece => ({
  text: `(${BetData})`,
  colour: colour.azure300,
})
const time = ({ CreatedDateFm }: BetRecord): TextPiece => ({ text: ` - ${CreatedDateFm}`, colour: colour.mist })

const ownLine = (bet: BetRecord) => [{ text: 'Đặt ' }, money(bet), numbers(bet), time(bet)]
/**
 * Differs from ownLine by the name in front. A missing name becomes an empty text, and the rest of
 * the line stays.
 */
const anyLine = (bet: BetRecord) => [
  { text: bet.DisplayName ?? '', colour: colour.gold300 },
  { text: ' đặt cược ' },
  money(bet),
  numbers(bet),
  time(bet),
]

/** A list of bets, the newest at the bottom. It shows a text while there are none. */
class BetLines extends Component {
  /**
   * The list is 574 - 120 = 454 high and sits 42 below the centre. That leaves 102 above it for
   * the tabs and 18 below.
   */
  private readonly lines = new ChatLines({ width: size.width - 44, height: size.height - 120, y: -42, most })
  private readonly empty: Node

  constructor(emptyText: string) {
    super()
    this.empty = text(emptyText, 'body', { colour: colour.mist, y: -42 }).node
    new Node({ children: [this.lines, this.empty] }).attach(this)
  }

  /**
   * Replaces the whole list, and an empty one brings the text back. The caller gives the oldest
   * bet first.
   */
  set bets(bets: readonly (readonly TextPiece[])[]) {
    this.lines.lines = bets
    this.empty.active = bets.length === 0
  }

  add(bet: readonly TextPiece[]) {
    this.lines.add(bet)
    this.empty.active = false
  }
}

type Tab = 'betting' | 'betted'

/** The bets on the next draw, under two tabs: those of all players, and the player's own. */
export class LodeTabView extends Component {
  private readonly betting = new BetLines('Chưa có ai đặt cược')
  private readonly betted = new BetLines('Bạn chưa đặt cược kỳ này')
  private readonly tabs = tabs<Tab>({
    items: [
      { id: 'betting', text: 'Mọi người' },
      { id: 'betted', text: 'Của bạn' },
    ],
    y: size.height / 2 - 46,
    change: tab => this.show(tab),
  })
  /**
   * Counts the loads, so that a late answer can be told from the newest one.
   */
  private asked = 0

  constructor(lode: LodeController, props: NodeProps = {}) {
    super()
    const ground = picture('well', { pin: everywhere })
    new Node({ ...props, ...size, children: [ground, this.betting, this.betted, this.tabs] }).attach(this)
    // The server sends the newest bet first.
    this.addCleanup(lode.on('ownBets', bets => (this.betted.bets = bets.map(ownLine).reverse())))
    // A single new bet goes to the bottom, which fits the reversed order of the full list.
    this.addCleanup(lode.on('ownBet', bet => this.betted.add(ownLine(bet))))
    this.addCleanup(lode.on('nextDraw', () => (this.betted.bets = this.betting.bets = [])))
    this.addCleanup(lode.on('bet', bet => this.betting.add(anyLine(bet))))
  }

  /**
   * Each time the view is enabled it starts on the bets of all players and loads them afresh.
   */
  protected override onEnable() {
    this.tabs.chosen = 'betting'
    this.show('betting')
  }

  /**
   * Both lists go on receiving events while hidden, so the player's own tab needs no load.
   */
  private show(tab: Tab) {
    this.betting.node.active = tab === 'betting'
    this.betted.node.active = tab === 'betted'
    if (tab === 'betting') void this.onReloadDataBetting()
  }

  private async onReloadDataBetting() {
    const asked = ++this.asked
    const answer = await this.whileAlive(LodeBettingOnDayCommand.execute({ bettingType: LodeBettingType.BETTING }))
    // If the player leaves the tab and returns before the first answer, two loads are under way.
    // The first finds asked at 2 instead of 1 and is dropped, along with any error it carries.
    if (asked !== this.asked) return
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    // An answer without data leaves the present list as it is. An empty array clears it.
    if (answer.data) this.betting.bets = answer.data.map(anyLine).reverse()
  }
}
