/*
 * Draws one deposit offer as a card and lets the player claim its reward. The card is hidden when
 * it is built; `show` fills it from an offer and makes it visible, and may be called again with
 * newer data. The status alone decides how the button, the mark for a taken reward and the
 * background look. A claim that succeeds moves the card to the taken state by itself, while a
 * failed one hands over to the owner through `onFailure`.
 */
import { submitOrder } from '#core/kit/form'
import { type LargeIconName, largeIcon } from '#core/kit/largeIcon'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import { channelIcons } from './channelIcons'
import { ClaimDepositRewardCommand, type DepositOffer, type DepositType } from './commands'

const width = 220
const inner = width - 32

const icons: Record<DepositType, LargeIconName> = {
  bank_30: channelIcons.bank,
  momo_30: channelIcons.wallet,
  bank: channelIcons.bank,
  momo: channelIcons.wallet,
  card: channelIcons.card,
}

/** Shows how much the player has deposited in one way, and the reward for it. */
export class DepositCard extends Component {
  private readonly face = picture('vip-tile', { pin: everywhere })
  private readonly title = text('', 'name', { maxWidth: inner, height: 36 })
  private readonly content = text('', 'caption', { wrap: inner, lineHeight: 25 })
  private readonly reward = numberLabel({ size: 44, maxWidth: inner })
  /** In this narrower font even "1.000.000/1.000.000" has room. */
  private readonly process = text('', 'name', { size: 21, colour: colour.mist, maxWidth: inner, height: 26 })
  private readonly bar = progressBar({ width: inner })
  private readonly claim = button({ kind: 'jade', text: 'Nhận thưởng', height: 62, width: inner, textSize: 26 })
  private readonly claimed = row({ height: 62, gap: 8, active: false }, [
    picture('mark-success', { width: 36, height: 36 }),
    text('Đã nhận', 'name', { colour: '#8af5c8' }),
  ])

  constructor(
    private readonly type: DepositType,
    /** Called when a claim was refused or got no answer. The offers may have changed. */
    private readonly onFailure: () => void,
  ) {
    super()
    // `active: false` keeps the card hidden until the first `show`, and `X2RewardView` reads the
    // same flag to find out whether there are offers.
    column({ width, height: 414, padding: [14, 16, 16, 16], gap: 5, active: false }, [
      this.face,
      stack({ width: 90, height: 72 }, [
        picture('glow', { width: 190, height: 150, tint: '#ffb24a', opacity: 90 }),
        largeIcon(icons[type], { width: 76, height: 76 }),
      ]),
      this.title,
      this.content,
      space(),
      this.reward,
      this.process,
      this.bar,
      space({ height: 4 }),
      this.claim,
      this.claimed,
    ]).attach(this)
    this.claim.onPress = () => void this.claimClicked()
  }

  /** If a field is missing, the card keeps its old value. */
  show({ title, description, deposit, process, reward, percent, status }: DepositOffer) {
    this.node.active = true
    // An empty title counts as missing here, whereas the numbers below are compared with null and
    // undefined, so that a reward or percent of 0 is still shown.
    if (title) {
      this.title.text = title
      this.claim.caption = `Nhận thưởng: ${title}`
    }
    if (description) this.content.text = description
    // `deposit` is only a switch: if it is there, the text comes from `process`, and a missing
    // `process` clears the line.
    if (deposit !== undefined && deposit !== null) this.process.text = process ?? ''
    if (reward !== undefined && reward !== null) this.reward.text = Tool.formatMoneyToKMB(reward)
    if (percent !== undefined && percent !== null) this.bar.progress = percent / 100
    // The status can arrive as text, and `showStatus` compares with `===`, so "1" has to become 1
    // first.
    if (status !== undefined && status !== null) this.showStatus(Number(status))
  }

  /**
   * Status 1 enables the button, 2 replaces it with the row for a taken reward, and any other
   * number leaves it visible but disabled.
   */
  private showStatus(status: number) {
    this.claim.interactable = status === 1
    this.claim.node.active = status !== 2
    this.claimed.active = status === 2
    this.face.frame = status === 1 ? 'vip-tile-ready' : status === 2 ? 'vip-tile-done' : 'vip-tile'
  }

  private async claimClicked() {
    const answer = await submitOrder({
      button: this.claim,
      checks: [],
      send: () => ClaimDepositRewardCommand.execute({ deposit_type: this.type }),
    })
    if (answer) PopupController.showMessage(answer.message || 'Nhận thưởng thành công')
    // The window can be closed while the claim is under way. The message above is shown even then,
    // but the card's nodes must not be touched any more.
    if (!this.alive) return
    if (answer) this.showStatus(2)
    else this.onFailure()
  }
}
