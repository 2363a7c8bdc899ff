/*
 * Shows the ranks with the player's points and a progress bar, and a policy page that takes the
 * same place. Both pages are built at once, and showOnly switches between them. onLoad starts
 * getRanks, which fills the head and adds one VIPItem for each rank; until then the head has no
 * text and the list is empty.
 */
import { LoginController } from '#core/controllers/LoginController'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { accountPageSize } from '#core/windows/AccountTabs'
import { Component } from '#engine/component'
import { column, row, space, stack } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { progressBar } from '#engine/widgets/progressBar'
import { showOnly } from '../../kit/showOnly'
import { policyPage } from '../policyPage'
import { climb } from './climb'
import { GetPrivilegeTypeCommand } from './commands'
import { VIPItem } from './VIPItem'

/** An older VIP screen: five ranks, each with a reward that a player gets once. No button of the portal opens it. */
export class VipView extends Component {
  private readonly lbCurrentVP = text('', 'amount')
  private readonly progressVP = progressBar({ width: 380 })
  private readonly vipParent = column({ gap: 6 }, [])
  private readonly policy = policyPage()
  private readonly pages

  constructor() {
    super()
    const policy = button({
      kind: 'night',
      text: 'Chính sách',
      height: 62,
      width: 200,
      press: () => this.policyClicked(),
    })
    const head = row({ width: 886, height: 80, gap: 24 }, [this.lbCurrentVP, this.progressVP, space(), policy])
    this.pages = {
      ranks: column({ ...accountPageSize, gap: 20 }, [head, this.vipParent]),
      policy: this.policy.node,
    }
    stack(accountPageSize, Object.values(this.pages)).attach(this)
    this.policy.back.onPress = () => showOnly(this.pages, 'ranks')
    showOnly(this.pages, 'ranks')
  }

  protected override onLoad() {
    void this.getRanks()
  }

  private async getRanks() {
    const answer = await this.whileAlive(GetPrivilegeTypeCommand.execute())
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    const ranks = entriesOf(answer.data.List)
    // Without a login response, or without VP in it, the player counts as having 0 points.
    const points = LoginController.getLoginResponse()?.VP ?? 0
    // climb needs the highest rank first. With thresholds 900, 300, 100 and 0, 450 points reach
    // index 1, so the next rank is index 0 and the bar stands at 450 / 900 = 0.5.
    const { text, share } = climb(ranks, points)
    this.lbCurrentVP.text = text
    this.progressVP.progress = share
    // A copy is reversed, so the lowest rank is added first. Stripes start with that one.
    for (const [i, rank] of [...ranks].reverse().entries()) this.vipParent.add(new VIPItem(rank, points, i % 2 === 0))
  }

  private policyClicked() {
    showOnly(this.pages, 'policy')
  }
}
