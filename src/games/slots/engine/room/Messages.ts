import { isUpright, type Spot } from '#core/kit/play/Arrange'
import { Component } from '#engine/component'
import { everywhere, Node } from '#engine/node'
import type { SlotPictures } from '../pictures'
import { PopupSlotsView } from '../popups/PopupSlotsView'
import type { SlotGame } from '../SlotGame'
import { mainSpots } from './mainSpots'

/** So far below the middle the messages leave most of the reels visible, and the cards of the double-up. */
const below = 190

/** Places the short messages of the game over the reels, or over the list of rooms or the double-up if one is open. */
export class Messages extends Component {
  constructor(
    private readonly game: SlotGame,
    pictures: SlotPictures,
  ) {
    super()
    const text = new Node({ y: -below, children: [new PopupSlotsView(pictures)] })
    new Node({ pin: everywhere, children: [new Node({ children: [text] })] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.game.on('change', () => this.place()))
    this.place()
  }

  override onResize() {
    this.place()
  }

  private place() {
    const { width, height, children } = this.node
    const { isChoosingRoom, doubleUp } = this.game.state
    const { slots } = isUpright(width, height) ? mainSpots.upright(height) : mainSpots.lying(width)
    const [x, y, scale = 1]: Spot = isChoosingRoom || doubleUp?.isOpen ? [0, 0] : slots
    Object.assign(children[0]!, { x, y, scale })
  }
}
