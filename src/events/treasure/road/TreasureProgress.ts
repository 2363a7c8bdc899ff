/*
 * Draws one bar with two uses: on the road it is filled up to the bunny among four chests, and in
 * a fight it shows the boss's health. `show` works everything out from the hunt's state and keeps
 * the tile, blood and leg, because a later press on a mark reads them for its tooltip. The marks
 * share that one tooltip.
 */
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { IconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { type Chest, getLeg, healthOf, legOf } from '../course'
import { bossFace } from '../fight/TreasureBoss'
import type { HuntState } from '../HuntGame'

/**
 * Shares from 0 to 1 are spread over this length around the middle, so x runs from -250 to 250.
 */
const length = 500
const [usual, golden] = [54, 72]
const bossX = length / 2 + 72
const tipSeconds = 2

const chestFrames: Record<Chest, FrameName> = {
  closed: 'treasure-chest',
  open: 'treasure-chest-open',
  golden: 'treasure-chest-golden',
}

/** A picture on the bar. A press on it shows a number. */
function mark(frame: FrameName, size: number, caption: string, press: () => void) {
  const look = picture(frame, { width: size, height: size })
  const button = new IconButton({ width: size, caption, press })
  button.node.add(look)
  return { node: button.node, look }
}

/** Shows how far the bunny has come, or how much strength the boss has left. */
export class TreasureProgress extends Component {
  private readonly fill = picture('progress', { height: 24, pin: { left: 6 } })
  private readonly health = picture('progress', { height: 24, tint: '#ff5a50', pin: { left: 6 } })
  private readonly chests = [0, 1, 2, 3].map(i =>
    mark('treasure-chest', i === 3 ? golden : usual, `Kho báu ${i + 1}`, () => this.treasureClicked(i)),
  )
  /**
   * The text is built at the moment of the press, so it has the values of the latest `show`.
   */
  private readonly bunny = mark('treasure-bunny-face', 56, 'Thỏ', () =>
    this.tell(`${Tool.formatNumber(this.tile)} C`, this.bunny.node.x),
  )
  private readonly boss = mark('treasure-boss-1', 72, 'Boss', () =>
    this.tell(`${Tool.formatNumber(this.blood)} HP`, this.boss.node.x),
  )
  private readonly tip = text('', 'strong')
  private readonly tooltip = new Node({
    width: 130,
    height: 46,
    y: -62,
    active: false,
    children: [picture('pill-46', { pin: { left: 0, right: 0 } }), this.tip],
  })
  private tile = 0
  private blood = 0
  /**
   * Gives `treasureClicked` a leg to read even before the first `show`.
   */
  private leg = getLeg([], 1, 0)

  constructor(props: NodeProps = {}) {
    super()
    const track = picture('plate-jackpot', { width: length + 36, height: 36 })
    track.node.add(this.fill)
    track.node.add(this.health)
    const marks = [...this.chests, this.bunny, this.boss].map(({ node }) => node)
    new Node({ ...props, width: length + 36, height: 36, children: [track, ...marks, this.tooltip] }).attach(this)
  }

  /** In a fight it shows the boss's strength. */
  show({ blood, initBlood, stages, tile, treasure }: HuntState, isFight: boolean) {
    const leg = getLeg(stages, treasure, tile)
    Object.assign(this, { blood, leg, tile })
    this.fill.node.active = !isFight && leg.share > 0
    // The extra 12 makes the fill end at the bunny's middle. For a share of 0.5 the width is 262,
    // and from the left end at -262 it reaches x = 0. The width never drops below 24, the height
    // of the bar.
    this.fill.node.width = Math.max(leg.share * length + 12, 24)
    const health = healthOf(blood, initBlood)
    this.health.node.active = isFight && health > 0
    // Full health is 524 wide, which leaves 6 free at both ends of the 536 wide track.
    this.health.node.width = Math.max(health * (length + 24), 24)
    this.chests.forEach(({ node, look }, i) => {
      const chest = leg.chests[i]!
      node.active = !isFight
      node.x = (chest.share - 0.5) * length
      // The fourth chest is the golden one, so once open it needs a frame that `chestFrames` does
      // not have.
      look.frame = i === 3 && chest.look === 'open' ? 'treasure-chest-golden-open' : chestFrames[chest.look]
    })
    this.bunny.node.active = !isFight
    this.bunny.node.x = (leg.share - 0.5) * length
    this.boss.look.frame = bossFace(legOf(treasure))
    this.boss.node.x = bossX
  }

  private treasureClicked(index: number) {
    const { tile } = this.leg.chests[index]!
    // A chest with tile 0 has no distance to tell, so the press does nothing.
    if (tile > 0) this.tell(`${Tool.formatNumber(tile)} C`, this.chests[index]!.node.x)
  }

  private tell(content: string, x: number) {
    this.tip.text = content
    Object.assign(this.tooltip, { x, active: true, opacity: 0 })
    // Without this, the fading of an earlier tooltip would go on and hide the new one too soon.
    stopTweens(this.tooltip)
    tween(this.tooltip)
      .to({ opacity: 255 }, 0.15)
      .wait(tipSeconds)
      .to({ opacity: 0 }, 0.25)
      .call(() => {
        this.tooltip.active = false
      })
  }
}
