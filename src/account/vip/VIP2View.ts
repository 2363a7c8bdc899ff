import { BalanceView } from '#core/balance/BalanceView'
import { LoginController } from '#core/controllers/LoginController'
import type { Answer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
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
import { getVipRank, standingOf } from './levels'
import { VIPController, type VIPPopup } from './VIPController'
import { VIPIcons } from './VIPIcons'

/** The VIP programme: the player's level and points, and everything that they bring. */
export class VIP2View extends Component implements VIPPopup {
  constructor(private readonly ui = vipLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    VIPController.setVIP2View(this)
    ui.node.attach(new BalanceView(ui.balance))
    const read = { levels: () => this.getVIPInfo(), cards: () => this.getCardInfo(), loans: () => this.getLoanInfo() }
    ui.sections.onChange = section => {
      ui.list.show(section)
      read[section]()
    }
    ui.policy.onPress = () => this.policyClicked()
    ui.policyBack.onPress = () => showOnly(ui.pages, 'benefits')
    showOnly(ui.pages, 'benefits')
    ui.badge.frame = VIPIcons.getIcon(LoginController.getLoginResponse()?.RankID ?? 1)
    this.getVIPInfo()
  }

  getVIPInfo() {
    void this.read(GetVIPInfoCommand.execute(), info => this.onGetVIPInfoResponse(info))
  }

  getCardInfo() {
    void this.read(GetVIPCardBonusCommand.execute(), bonus => this.onGetVIPCardBonusResponse(bonus))
  }

  getLoanInfo() {
    void this.read(GetVIPLoanInfoCommand.execute(), info => this.onGetVIPLoanInfoResponse(info))
  }

  showReward(from: Node) {
    if (from.live) coinFlight(from, this.ui.purse.node)
  }

  /** A section that could not be read stays as it was. */
  private async read<Data>(request: Promise<Answer<Data>>, show: (data: Data) => void) {
    const answer = await this.whileAlive(request)
    if (answer.ok) show(answer.data)
    else PopupController.showMessageError(answer.message, answer.code)
  }

  private onGetVIPInfoResponse({ ListReWard, VP }: VIPInfo) {
    const { ui } = this
    ui.total.text = String(VP)
    ui.current.text = `${VP} VP`
    if (ListReWard.length > 0) ui.list.initializeVip(ListReWard, VP)
    const standing = standingOf(ListReWard, VP)
    if (!standing) return
    ui.level.text = getVipRank(standing.level)
    ui.badge.frame = VIPIcons.getIcon(standing.level)
    ui.next.text = standing.goal === null ? 'Cấp cao nhất' : `${standing.goal} VP`
    ui.way.progress = standing.goal === null ? 1 : VP / standing.goal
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
