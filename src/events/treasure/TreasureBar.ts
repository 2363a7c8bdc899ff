/*
 * Builds the row of buttons and labels over the hunt and keeps it up to date from two sides. The
 * carrot number and the plus button follow the `HuntState` that the owner passes to `show`. The
 * countdown and the gift mark are read from `TreasureController`, once when the component loads
 * and then each second or at each change. The bar holds no state of the hunt itself.
 */
import { LobbyController } from '#core/controllers/LobbyController'
import { TreasureController } from '#core/controllers/TreasureController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { column, row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import type { HuntState } from './HuntGame'

const tool = (icon: FrameName, caption: string, press: () => void) =>
  iconButton({ face: 'icon-button', icon, caption, press })

/** The upper edge of the hunt: the time that is left, the player's carrots, and buttons for the other windows. */
export class TreasureBar extends Component {
  private readonly carrot = numberLabel({ size: 36, align: 'left', width: 110, maxWidth: 110 })
  // The first text contains all characters of a countdown. So they are drawn now, and not while the wheel turns.
  private readonly time = richText({ text: 'Còn 0123456789N:', size: 20, colour: '#c9ceff' })
  /**
   * This is a field because `show` later rewrites its caption with the number of carrots and
   * disables it outside of the idle phase.
   */
  private readonly buy = iconButton({
    face: 'round-plus',
    caption: 'Mua cà rốt',
    width: 60,
    press: () => LobbyController.createBuyCarrotView(),
  })
  /** A mark that tells that today's carrots can be taken. */
  private readonly waits = picture('badge', { width: 26, height: 26, x: 30, y: 30, active: false })

  constructor(leave: () => void) {
    super()
    const daily = tool('icon-wrapped-gift', 'Cà rốt mỗi ngày', () => LobbyController.createCarrotDailyBonusView())
    daily.node.add(this.waits)
    const purse = row({ width: 236, height: 60, padding: [0, 0, 0, 66], pin: { right: 122, top: 24 } }, [
      picture('pill-60', { pin: everywhere }),
      picture('icon-carrot', { width: 64, height: 64, pin: { left: -4, top: -4 } }),
      this.carrot,
      stack({ width: 0, pin: { right: 24, top: 30 } }, [this.buy]),
    ])
    stack({ pin: everywhere }, [
      stack({ width: 72, height: 72, pin: { left: 22, top: 16 } }, [tool('sign-left', 'Quay lại', leave)]),
      column({ gap: 16, pin: { left: 22, top: 128 } }, [
        tool('icon-trophy', 'TOP kho báu', () => LobbyController.createTreasureTopView()),
        tool('icon-open-book', 'Thể lệ', () => LobbyController.createTreasureRuleView()),
      ]),
      column({ align: 'start', pin: { left: 112, top: 14 } }, [text('Kho Báu', 'title', { size: 38 }), this.time]),
      purse,
      stack({ width: 72, height: 72, pin: { right: 22, top: 18 } }, [daily]),
    ]).attach(this)
  }

  protected override onLoad() {
    const show = () => {
      // Strictly `false`, so the mark stays hidden for a value such as undefined.
      this.waits.node.active = TreasureController.getIsDailyBonus() === false
    }
    this.listenTo(TreasureController.onChange, show)
    this.every(1, () => this.showTime())
    show()
    // Without this first call the label would show its row of digits until the first second has
    // passed.
    this.showTime()
  }

  /** Carrots can be bought only between two spins. */
  show({ carrots, phase }: HuntState) {
    // Null means that the number is not known yet, so the label stays empty. A real 0 is still
    // written as a number.
    this.carrot.text = carrots === null ? '' : Tool.formatNumber(carrots)
    this.buy.caption = `Mua cà rốt: ${this.carrot.text}`
    this.buy.interactable = phase === 'idle'
  }

  private showTime() {
    const time = TreasureController.getEventTime()
    // Only a text with a digit is a countdown: "02:15" becomes "Còn 02:15". A text without digits
    // is shown as it is.
    this.time.text = /\d/.test(time) ? `Còn ${time}` : time
  }
}
