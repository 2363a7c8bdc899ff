/*
 * Shows the player's standing in the VIP programme above three lists of benefits, and reads the
 * data for them. On loading it first shows what the login data tell, then asks for the levels; the
 * cards and loans are read when their section is chosen. All readings go through read, which hands
 * the data to the list or reports a failure to it. The tiles ask for a new reading through
 * VIPController, where this view registers itself.
 */
import { BalanceView } from '#core/balance/BalanceView'
import { LoginController } from '#core/controllers/LoginController'
import { readUnasked } from '#core/kit/readUnasked'
import { type Answer, entriesOf } from '#core/net/answer'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { showOnly } from '../kit/showOnly'
import { coinFlight } from './coinFlight'
import {
  type CardBonus,
  GetVIPCardBonusCommand,
  GetVIPInfoCommand,
  GetVIPLoanInfoCommand,
  type QuarterInfo,
  type VIPInfo,
} from './commands'
import { vipLayout } from './layout'
import { getVipRank, type Standing, standingOf, vipLevel } from './levels'
import type { SectionId } from './VIP2ListView'
import { VIPController, type VIPPopup } from './VIPController'
import { VIPIcons } from './VIPIcons'

/** The VIP programme: the player's level and points, and all benefits. */
export class VIP2View extends Component implements VIPPopup {
  constructor(private readonly ui = vipLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    // From here on the tiles and the loan page can reach this view. Without it their calls to
    // VIPController would not get to this page.
    VIPController.setVIP2View(this)
    ui.node.attach(new BalanceView(ui.balance))
    // The keys are the section names, so a change of section can pick its reading directly.
    // Choosing a section again also reads it again.
    const read = { levels: () => this.getVIPInfo(), cards: () => this.getCardInfo(), loans: () => this.getLoanInfo() }
    ui.sections.onChange = section => {
      ui.list.show(section)
      read[section]()
    }
    ui.policy.onPress = () => this.policyClicked()
    ui.policyBack.onPress = () => showOnly(ui.pages, 'benefits')
    showOnly(ui.pages, 'benefits')
    // This must come before the reading, so that the older values from the login cannot replace
    // the fresh ones.
    this.showKnown()
    this.getVIPInfo()
  }

  getVIPInfo() {
    void this.read('levels', GetVIPInfoCommand.execute(), info => this.onGetVIPInfoResponse(info))
  }

  getCardInfo() {
    void this.read('cards', GetVIPCardBonusCommand.execute(), bonus => this.onGetVIPCardBonusResponse(bonus))
  }

  getLoanInfo() {
    void this.read('loans', GetVIPLoanInfoCommand.execute(), info => this.onGetVIPLoanInfoResponse(info))
  }

  showReward(from: Node) {
    // The list with the reward may be hidden by the time the order is answered. Then there is no
    // visible place for the coins to start from.
    if (from.activeInTree) coinFlight(from, this.ui.purse.node)
  }

  /** If a list cannot be read, it keeps what it shows. */
  private async read<Data>(section: SectionId, request: Promise<Answer<Data>>, show: (data: Data) => void) {
    // The request is bound to the life of this view, as its answer is meant for widgets that go
    // away with it.
    const answer = await readUnasked(this.whileAlive(request))
    if (answer) show(answer.data)
    else this.ui.list.fail(section)
  }

  private onGetVIPInfoResponse({ ListReWard, VP }: VIPInfo) {
    // A null list becomes an empty one here. An empty list is handled like a failed reading, so
    // tiles that are already shown stay, while the points are updated all the same.
    const levels = entriesOf(ListReWard)
    this.showPoints(VP)
    if (levels.length > 0) this.ui.list.initializeVip(levels, VP)
    else this.ui.list.fail('levels')
    const standing = standingOf(levels, VP)
    if (standing) this.showStanding(VP, standing)
  }

  /** Shows what the account already tells, while the rest is loading. */
  private showKnown() {
    const points = LoginController.getLoginResponse()?.VP ?? 0
    const next = LoginController.getNextVPResponse()
    this.showPoints(points)
    // The goal is null once the points have reached next.VP. With next.VP at 1000, 400 points give
    // the goal 1000 and a bar at 0.4, and 1000 points give a full bar.
    if (next) this.showStanding(points, { level: vipLevel(points, next), goal: next.VP > points ? next.VP : null })
  }

  private showPoints(points: number) {
    const written = Tool.formatNumber(points)
    this.ui.total.text = written
    this.ui.current.text = `${written} VP`
  }

  private showStanding(points: number, { level, goal }: Pick<Standing, 'level' | 'goal'>) {
    const { ui } = this
    ui.level.text = getVipRank(level)
    ui.badge.frame = VIPIcons.getIcon(level)
    ui.next.text = goal === null ? 'Cấp cao nhất' : `${Tool.formatNumber(goal)} VP`
    ui.way.progress = goal === null ? 1 : points / goal
  }

  private onGetVIPCardBonusResponse(bonus: CardBonus) {
    this.ui.list.initializeCard(bonus)
  }

  private onGetVIPLoanInfoResponse(info: QuarterInfo) {
    this.ui.list.initializeLoan(info)
  }

  private policyClicked() {
    showOnly(this.ui.pages, 'policy')
  }
}
