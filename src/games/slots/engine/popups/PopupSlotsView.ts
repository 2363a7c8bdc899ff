/*
 * Shows a short message over the reels, with an optional amount and a symbol that fits the
 * occasion. Both public ways in end in show, which sets the look, measures the texts, sizes the
 * box around them and starts the clip. The clip calls hide at its end, which switches the box off
 * again. One set of nodes serves all messages, so show must set everything that an earlier message
 * may have changed.
 */
import { GameMessage } from '#core/config/messages'
import { PopupController, type SlotsOccasion } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Animation, type Clip } from '#engine/clips'
import { Component } from '#engine/component'
import { backOut, quadIn } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { label } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { withWild } from '../lines/payTable'
import type { SlotPictures } from '../pictures'

/** The message appears, stays for a moment, and disappears. */
const openPopupSlots: Clip = {
  seconds: 2,
  tracks: [
    {
      property: 'scale',
      keys: [
        [0, 0.8],
        [0.24, 1, backOut],
      ],
    },
    {
      property: 'opacity',
      keys: [
        [0, 0],
        [0.12, 255],
        [1.8, 255],
        [2, 0, quadIn],
      ],
    },
  ],
  calls: [[2, 'hide']],
}

const width = 680
/** The symbol lies over the upper edge of the box. So much of it is above the edge. */
const standingOut = 110

/**
 * Short messages of a slot over its reels. Wins and free spins have a richer box with light behind it. The messages
 * have no button, and the player can touch what is below them.
 */
export class PopupSlotsView extends Component {
  private readonly rays = picture('rays', { width: 900, height: 900, tint: '#ffc45a', opacity: 150, additive: true })
  private readonly light = picture('glow', { width: 1100, height: 620, tint: '#ffb03a', opacity: 170 })
  private readonly background = picture('panel', { pin: everywhere })
  private readonly symbol = picture('coin')
  private readonly lbMessage = label({ style: 'heading', size: 36, maxWidth: 600, lineHeight: 46 })
  private readonly lbWin = numberLabel({ size: 68, maxWidth: 580 })
  private readonly animation = new Animation({ openPopupSlots })

  constructor(private readonly pictures: Pick<SlotPictures, 'symbol'>) {
    super()
    const { background, lbMessage, lbWin, light, rays } = this
    new Node({
      width,
      active: false,
      children: [light, rays, background, lbMessage, lbWin, this.symbol],
    }).attach(this)
    this.node.view.eventMode = 'none'
    this.node.attach(this.animation)
    // X2GameView shows its messages through PopupController and holds no reference to this view.
    PopupController.setPopupSlotsView(this)
  }

  showSlotsMessage(text: string, occasion?: SlotsOccasion) {
    this.show(text, null, occasion)
  }

  showSlotsWin(amount: number) {
    this.show(GameMessage.SLOTS_POPUP_WIN, amount, 'won')
  }

  /** Called by the animation when it ends. */
  hide() {
    this.node.active = false
  }

  protected override update(seconds: number) {
    // The step grows with the time passed, so the rays turn equally fast at any frame rate.
    this.rays.node.angle += seconds * 30
  }

  /**
   * The order matters: the symbol gets its size and the labels get their texts before any height
   * is read, because the box is built from these heights.
   */
  private show(text: string, amount: number | null, occasion?: SlotsOccasion) {
    const { lbMessage, lbWin } = this
    const isCelebrated = occasion === 'freeSpins' || occasion === 'won'
    // A lost double-up has a symbol too, but gets the plain box without light.
    for (const light of [this.rays, this.light]) light.node.active = isCelebrated
    this.background.frame = isCelebrated ? 'board' : 'panel'
    this.symbol.node.active = occasion !== undefined
    if (occasion) this.showSymbol(occasion)

    lbMessage.text = text
    // Only null hides the amount; a win of 0 would still be shown.
    lbWin.node.active = amount !== null
    if (amount !== null) lbWin.text = Tool.formatNumber(amount)
    const room = lbMessage.node.height + (amount === null ? 0 : lbWin.node.height)
    const symbol = this.symbol.node
    // The distance from the upper edge of the box to the text. The symbol reaches into the box by
    // its height less 110, and 22 more keep the text clear of it: a coin of 140 gives 52, a free
    // spin symbol of 148 gives 60.
    const above = occasion ? symbol.height - standingOut + 22 : 52
    this.node.resize(width, room + above + 52)
    // Places are measured from the middle of the box and grow upwards, so the upper edge lies at
    // half the height.
    const top = this.node.height / 2
    symbol.y = top + standingOut - symbol.height / 2
    lbMessage.node.y = top - above - lbMessage.node.height / 2
    // The lower edge of the amount ends up 52 above that of the box, the same 52 that the height
    // includes.
    lbWin.node.y = top - above - room + lbWin.node.height / 2

    this.node.active = true
    announce(text)
    this.animation.play('openPopupSlots')
  }

  private showSymbol(occasion: SlotsOccasion) {
    const { symbol } = this.pictures
    // The number of the free spin symbol is 2 in the pay tables with and without a wild, so
    // withWild serves for both.
    const looks = {
      freeSpins: { frame: symbol(withWild.freeSpin), width: 172, height: 148 },
      won: { frame: 'coin', width: 140, height: 140 },
      lost: { frame: 'slot-card-lost', width: 107, height: 150 },
    } as const
    const { frame, width, height } = looks[occasion]
    this.symbol.frame = frame
    this.symbol.node.resize(width, height)
  }
}
