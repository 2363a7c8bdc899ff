/*
 * Shows one period of the card bonus with its points, a bar and a button, and orders the bonus
 * when the button is pressed. The status comes from the owner, not from the record, and decides
 * the text, the bar, the look of the tile and whether the button can be used. The record is kept
 * for the order, after which the whole list is read again.
 */
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { text } from '#engine/widgets/label'
import { progressBar } from '#engine/widgets/progressBar'
import { claim } from './claim'
import { type CardPeriod, VIPCardBonusReceiveCommand } from './commands'
import { benefitTile, showClaim, showState, type TileState } from './tiles'
import { VIPController } from './VIPController'

/** The portal sends three lists of periods. This tells which list a period is in. */
export const VIPCardStatus = { VALID_NOT_RECEIVED: 0, RECEIVED: 1, NOT_YET_RECEIVED_TIME: 2 } as const
export type VIPCardStatus = (typeof VIPCardStatus)[keyof typeof VIPCardStatus]

/**
 * The running period comes with VALID_NOT_RECEIVED and therefore waits. The periods from
 * CardNotYetReceived are the ones whose bonus can be taken, so they look 'ready'.
 */
const states: Record<VIPCardStatus, TileState> = {
  [VIPCardStatus.VALID_NOT_RECEIVED]: 'wait',
  [VIPCardStatus.RECEIVED]: 'done',
  [VIPCardStatus.NOT_YET_RECEIVED_TIME]: 'ready',
}

/** The text for the points of a period, and how full its bar is. */
function periodProgress({ PointAcc, CardVpPeriod }: CardPeriod, status: VIPCardStatus) {
  if (status === VIPCardStatus.RECEIVED) return { points: '1.000/1.000 VP', share: 1 }
  const whole = Tool.formatNumber(CardVpPeriod)
  // A period that can be claimed counts as full, and its PointAcc is not looked at.
  if (status === VIPCardStatus.NOT_YET_RECEIVED_TIME) return { points: `${whole}/${whole} VP`, share: 1 }
  // The bar stops at full: 250 of 1000 points give 0.25, and 1200 of 1000 give 1.
  return { points: `${Tool.formatNumber(PointAcc) || 0}/${whole} VP`, share: Math.min(PointAcc / CardVpPeriod, 1) }
}

/** A period in which the player collects points. At its end he gets a bonus on prepaid cards. */
export class VIPCardItem extends Component {
  private readonly points = text('', 'caption')
  private readonly bar = progressBar({ width: 262 })
  private readonly ui = benefitTile('vip-cards', [this.points, this.bar])
  private card: CardPeriod | null = null

  constructor() {
    super()
    this.ui.node.attach(this)
    this.ui.title.text = 'Khuyến mại 25% thẻ cào'
    this.ui.claim.onPress = () => void this.claimClicked()
  }

  updateItem(card: CardPeriod, status: VIPCardStatus) {
    const { ui } = this
    this.card = card
    const { points, share } = periodProgress(card, status)
    this.points.text = points
    this.bar.progress = share
    showState(ui.face, states[status])
    const claimable = status === VIPCardStatus.NOT_YET_RECEIVED_TIME
    showClaim(ui.claim, `${card.CardVpPeriodBonus} thẻ cào`, claimable, `kỳ ${card.CardBonusNo}`)
  }

  private async claimClicked() {
    if (!this.card) return
    const { RankID, VP, CardLimit, CardRate, CardBonusNo, Key } = this.card
    // Only the fields of CardKey are sent. The progress and the number of cards are for display
    // and stay out of the order.
    const period = { RankID, VP, CardLimit, CardRate, CardBonusNo, Key }
    await claim({ button: this.ui.claim, checks: [], send: () => VIPCardBonusReceiveCommand.execute(period) })
    // The result of the claim is not needed, because the new status reaches the tile through
    // updateItem when this reading is answered.
    VIPController.getCardInfo()
  }
}
