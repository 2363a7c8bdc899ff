import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import { linear } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { type Picture, picture } from '#engine/widgets/picture'
import { foundOf, type Hint, type Hop } from '../hops'
import { Bunny } from './Bunny'
import { type Mushroom, Ring } from './ring'
import type { Scenery } from './Scenery'
import { tileLength } from './Scenery'
import { itemFrames, type TreasureItemPool } from './TreasureItem'

/** The place of the bunny, at the height of the mushrooms' caps. */
export const standing = { x: -353, y: -247 }
/** What the bunny finds rises from here: above its ears, because it may hop on at once, and beside the bright moon. */
const finding = { x: standing.x - 130, y: standing.y + 220 }
const capSize = { width: 120, height: 100 }
const itemSize = { coin: 54, carrot: 62, chest: 64, golden: 76 }
const [floating, bob] = [40, 5]
const maxVisible = 18

/** Long hops take more time. */
export const hopSeconds = (tiles: number) => (tiles > 5 ? 1 : 0.5)

/** One visible mushroom. It shows the mushroom of the ring that is at its place now. */
class MushroomView {
  private readonly cap = picture('treasure-mushroom-fresh', { ...capSize, y: -capSize.height / 2 })
  private readonly item: Picture = picture('coin', { active: false })
  readonly node = new Node({ y: standing.y, children: [this.cap, this.item] })
  private shown = ''

  show({ face, item }: Mushroom) {
    const look = `${face} ${item}`
    if (look === this.shown) return
    this.shown = look
    this.cap.frame = `treasure-mushroom-${face}`
    this.item.node.active = item !== null
    if (!item) return
    this.item.frame = itemFrames[item]
    this.item.node.resize(itemSize[item], itemSize[item])
  }

  float(time: number) {
    this.item.node.y = floating + bob * Math.sin(time)
  }
}

/** The road of mushrooms. The bunny hops at the same place, and everything else moves below it. */
export class TreasureBGLoop extends Component {
  private readonly ring = new Ring()
  private readonly views = Array.from({ length: maxVisible }, () => new MushroomView())
  /** The bunny is a little lower, because the cap gives way under it. */
  private readonly bunny = new Bunny({ x: standing.x, y: standing.y - 9 })
  /** How many tiles have passed, with the part of the present one. */
  private passed = 0
  private time = 0

  constructor(
    private readonly scenery: Scenery,
    private readonly items: TreasureItemPool,
  ) {
    super()
    const children = [...this.views.map(({ node }) => node), this.bunny]
    new Node({ pin: everywhere, children }).attach(this)
  }

  protected override onEnable() {
    this.bunny.idle()
    this.scroll(this.ring.tile)
  }

  override onResize() {
    this.scroll(this.passed)
  }

  setHints(hints: readonly Hint[]) {
    this.ring.setHints(hints)
    this.scroll(this.passed)
  }

  /** Plays a jump. After each hop it shows what the bunny has found. */
  jump(hops: readonly Hop[], tiles: number, ended: () => void) {
    const seconds = hopSeconds(tiles)
    const from = this.ring.tile
    const total = hops.length * seconds
    stopTweens(this.node)
    tween(this.node)
      .run(total, share => this.scroll(from + share * hops.length * tiles), linear)
      .call(() => {
        this.bunny.idle()
        ended()
      })
    hops.forEach((hop, i) => {
      const begin = () => {
        this.ring.leave()
        this.bunny.hop(tiles, tiles * tileLength, seconds)
      }
      if (i === 0) begin()
      else this.after(i * seconds, begin)
      // Started before the call that ends the jump: both are due in the same frame, and the landing must come first.
      this.after((i + 1) * seconds, () => this.land(from + (i + 1) * tiles, hop))
    })
  }

  protected override update(seconds: number) {
    this.time += seconds * 2.4
    for (const [i, view] of this.views.entries()) view.float(this.time + i * 1.3)
  }

  private land(tile: number, hop: Hop) {
    this.ring.land(tile)
    this.scroll(this.passed)
    const found = foundOf(hop)
    playCue(found ? 'coin' : 'chip')
    if (found) this.items.show(found, found === 'coin' ? hop.coins : hop.carrots, finding.x, finding.y)
  }

  private scroll(tiles: number) {
    this.passed = tiles
    // The node has no size yet, so nothing is visible.
    if (!this.node.width) return
    this.scenery.scrollTo(tiles * tileLength)
    const before = Math.ceil((this.node.width / 2 + standing.x + capSize.width / 2) / tileLength)
    const first = Math.floor(tiles) - before
    this.ring.pass(first)
    // A view shows the same tile for as long as it is visible.
    for (let tile = first; tile < first + maxVisible; tile++) {
      const view = this.views[((tile % maxVisible) + maxVisible) % maxVisible]!
      view.node.x = standing.x + (tile - tiles) * tileLength
      view.show(this.ring.at(tile))
    }
  }
}
