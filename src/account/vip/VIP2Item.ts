/*
 * Draws one VIP level as a tile with badge, points, reward and button, and orders the reward when
 * the button is pressed. The owner calls updateItem with a record and the player's points, and
 * everything visible is derived from these two. The record is kept, because a press on the button
 * needs its RankID and amount. After an order the levels are read again through VIPController, and
 * a granted reward is marked on the tile at once.
 */
import { DDNA } from '#core/analytics'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space } from '#engine/layout'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import { claim } from './claim'
import { ChangeVPToGifCommand, type VIPLevel, VIPRedeemStatus } from './commands'
import { listHeight, showClaim, showState } from './tiles'
import { VIPController } from './VIPController'
import { VIPIcons } from './VIPIcons'

export const levelWidth = 188
export const badgeSize = 112
/** The tile begins below the line that connects the badges. */
export const groundAt = 70
/**
 * Tint of a badge that is not interactable. White in its place leaves the picture's colours as
 * they are.
 */
const unreached = '#6670a6'
/** From this level on the rewards are so long that the coin stands above them. */
const firstLong = 12

/** The badge of a level. It is dark until the player has reached the level. */
class LevelButton extends Pressable {
  /**
   * The icon of level 1 only fills the place until the level setter puts in the right one.
   */
  private readonly badge = picture(VIPIcons.getIcon(1), { width: badgeSize, height: badgeSize })

  constructor() {
    super()
    new Node({ width: badgeSize, height: badgeSize, children: [this.badge] }).attach(this)
    this.listen('')
  }

  set level(level: number) {
    this.badge.frame = VIPIcons.getIcon(level)
    this.caption = `VIP ${level}`
  }

  protected override showPressed(pressed: boolean) {
    this.badge.node.scale = pressed ? 0.94 : 1
  }

  protected override showInteractable(interactable: boolean) {
    this.badge.tint = interactable ? '#ffffff' : unreached
  }
}

function levelTile() {
  // The face starts at 70 while the badge, first in the column and without padding above it, is
  // 112 high. So the badge covers the upper 42 of the face.
  const face = picture('vip-tile', { pin: { left: 0, right: 0, top: groundAt, bottom: 0 } })
  const badge = new LevelButton()
  const title = text('', 'name')
  const points = text('', 'caption')
  const reward = numberLabel({ size: 28, maxWidth: levelWidth - 20 })
  const coin = (size: number) => picture('coin', { width: size, height: size })
  const [coinAbove, coinBeside] = [coin(32), coin(26)]
  const claim = button({ kind: 'jade', text: '', height: 62, width: levelWidth - 24, textSize: 26 })
  const node = column({ width: levelWidth, height: listHeight, padding: [0, 12, 14, 12] }, [
    face,
    badge,
    title,
    points,
    coinAbove,
    row({ gap: 4, height: 40 }, [coinBeside, reward]),
    space(),
    claim,
  ])
  return {
    node,
    face,
    badge,
    title,
    points,
    claim,
    showReward({ RankID, RefundAmount }: VIPLevel) {
      reward.text = Tool.formatNumber(RefundAmount)
      // Exactly one of the two coins is active: level 11 has it beside the number, level 12 above.
      const isLong = RankID >= firstLong
      coinAbove.node.active = isLong
      coinBeside.node.active = !isLong
    },
  }
}

/** A VIP level with its reward. */
export class VIP2Item extends Component {
  /** Called when the player presses the badge. */
  onLevel: () => void = () => {}
  private readonly ui = levelTile()
  private level: VIPLevel | null = null

  constructor() {
    super()
    this.ui.node.attach(this)
    this.ui.badge.onPress = () => this.onLevel()
    this.ui.claim.onPress = () => void this.claimClicked()
  }

  updateItem(level: VIPLevel, points: number) {
    const { ui } = this
    this.level = level
    const name = `VIP ${level.RankID}`
    const received = level.RedeemStatus === VIPRedeemStatus.RECEIVED
    // The exact number of points is enough: a level at 500 is reached with 500 points, but not
    // with 499.
    const reached = points >= level.VipPoint
    ui.title.text = name
    ui.badge.level = level.RankID
    ui.badge.interactable = reached
    ui.points.text = `${Tool.formatNumber(level.VipPoint)} VP`
    ui.showReward(level)
    // A received reward goes first, so the tile stays 'done' whatever the points are.
    showState(ui.face, received ? 'done' : reached ? 'ready' : 'wait')
    showClaim(ui.claim, received ? 'Đã nhận' : 'Nhận', reached && !received, name)
  }

  private async claimClicked() {
    // The record is held in a local constant, since updateItem may replace this.level while the
    // order is running. The steps after the await must concern the level that was ordered.
    const { level } = this
    if (!level) return
    const send = () => ChangeVPToGifCommand.execute({ RankID: level.RankID })
    const isGranted = await claim({ button: this.ui.claim, checks: [], send })
    VIPController.getVIPInfo()
    if (!isGranted) return
    // Passing the level's own VipPoint as the points makes it count as reached, so the badge stays
    // bright. The record is copied with the new status, and the tile need not wait for the reading
    // started above.
    if (this.alive) this.updateItem({ ...level, RedeemStatus: VIPRedeemStatus.RECEIVED }, level.VipPoint)
    VIPController.showReward(this.node)
    DDNA.claimVIP(level.RefundAmount)
  }
}
