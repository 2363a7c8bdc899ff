/*
 * Shows the prize of one quarter and orders it when the button is pressed. The status in the
 * record decides the look of the tile, the text on the button and whether it can be used. After an
 * order the quarters are read again in any case, while the coins and the report follow only a
 * granted one.
 */
import { DDNA } from '#core/analytics'
import { DDNATransactionName } from '#core/analytics/names'
import { Config } from '#core/config'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { text } from '#engine/widgets/label'
import { claim } from './claim'
import { type Quarter, VIPReceiveQuaterPrizeCommand } from './commands'
import { QuaterPrizeStatus } from './QuaterPrizeStatus'
import { benefitTile, descriptionWidth, showClaim, showState } from './tiles'
import { VIPController } from './VIPController'

/** Texts of the button, when it shows no amount. */
const captions: Partial<Record<QuaterPrizeStatus, string>> = {
  [QuaterPrizeStatus.RECEIVED]: 'Đã nhận',
  [QuaterPrizeStatus.OVER_TIME_RECEIVE]: 'Quá hạn',
  [QuaterPrizeStatus.NOT_ENOUGH_CONDITION]: 'Chưa đủ điều kiện',
}

/** The prize of a quarter of the year. */
export class VIPPrizeItem extends Component {
  private readonly ui = benefitTile('vip-prize', [
    text('Tích lũy càng nhiều VP thì thưởng quý càng nhiều', 'caption', { wrap: descriptionWidth }),
  ])

  private prize = 0

  constructor() {
    super()
    this.ui.node.attach(this)
    this.ui.claim.onPress = () => void this.claimClicked()
  }

  updateItem({ CurrentQuater, QuaterAcc, QuaterPrizeStatus: status }: Quarter) {
    const { ui } = this
    // Kept for the report after a granted claim, since the order itself carries no amount.
    this.prize = QuaterAcc
    const ready = status === QuaterPrizeStatus.VALID_NOT_RECEIVED
    const waits = status === QuaterPrizeStatus.NOT_YET_RECEIVED_TIME
    const name = `Thưởng quý ${CurrentQuater}`
    ui.title.text = name
    // Received, expired and unfulfilled prizes all look 'done'; just the text on the button tells
    // them apart.
    showState(ui.face, ready ? 'ready' : waits ? 'wait' : 'done')
    // The two states without an entry in captions show the amount, but only VALID_NOT_RECEIVED
    // makes the button usable.
    showClaim(ui.claim, captions[status] ?? `${Tool.formatNumber(QuaterAcc)} ${Config.currency()}`, ready, name)
  }

  private async claimClicked() {
    const send = () => VIPReceiveQuaterPrizeCommand.execute()
    const isGranted = await claim({ button: this.ui.claim, checks: [], send })
    VIPController.getLoanInfo()
    if (!isGranted) return
    VIPController.showReward(this.node)
    // The reading above has only been started, so prize does not yet hold anything from its
    // answer.
    DDNA.vipSummary(DDNATransactionName.VIP_PRIZE, this.prize)
  }
}
