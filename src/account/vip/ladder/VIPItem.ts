/*
 * Draws one line of the rank list and lets the player take its reward. The constructor compares
 * the points with the rank's threshold, then either leaves the button in place or calls close,
 * which swaps it for a short note. A press goes through claim, and a successful one ends in the
 * same close.
 */
import { DDNA } from '#core/analytics'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row, space } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { claim } from '../claim'
import { VIPRedeemStatus } from '../commands'
import { VIPIcons } from '../VIPIcons'
import { ChangeVPToGiftCommand, type Rank } from './commands'

/** A rank with its reward. The lowest one has none. */
export class VIPItem extends Component {
  private readonly claim = button({ kind: 'jade', text: 'Nhận', height: 62, width: 170 })
  private readonly lbReceive = text('', 'caption', { width: 170 })

  constructor(
    private readonly rank: Rank,
    points: number,
    striped: boolean,
  ) {
    super()
    row({ width: 886, height: 80, padding: [0, 16], gap: 16 }, [
      striped && picture('row-light', { pin: everywhere }),
      picture(VIPIcons.getIcon(rank.RankID), { width: 76, height: 76 }),
      text(rank.RankName, 'name', { width: 130, align: 'left' }),
      text(`${Tool.formatNumber(rank.VipPoint)} VP`, 'body', { width: 170, align: 'right' }),
      text(Tool.formatNumber(rank.RefundAmount), 'amount', { width: 200, align: 'right' }),
      space(),
      this.claim,
      this.lbReceive,
    ]).attach(this)
    this.claim.onPress = () => void this.claimClicked()
    const reached = points >= rank.VipPoint
    this.claim.interactable = reached
    // Rank 5 shows a dash whatever its status. Another rank needs both enough points and the
    // received status to be closed; otherwise the button stays, disabled while the points are too
    // few.
    if (rank.RankID === 5) this.close('-')
    else if (reached && rank.RedeemStatus === VIPRedeemStatus.RECEIVED) this.close('Đã nhận')
    else this.lbReceive.node.active = false
  }

  private close(note: string) {
    this.claim.node.active = false
    this.lbReceive.node.active = true
    this.lbReceive.text = note
  }

  private async claimClicked() {
    const { RankID } = this.rank
    const send = () => ChangeVPToGiftCommand.execute({ RankID })
    if (!(await claim({ button: this.claim, checks: [], send }))) return
    // The player may leave while the request runs, so the nodes are touched only if the item is
    // alive. The claim is reported in either case.
    if (this.alive) this.close('Đã nhận')
    DDNA.claimVIP(this.rank.RefundAmount)
  }
}
