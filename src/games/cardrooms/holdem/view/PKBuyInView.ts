import { BalanceController } from '#core/balance/BalanceController'
import { balanceFor, readIfShort } from '#core/balance/funds'
import { popupWindow } from '#core/kit/PopupWindow'
import { sliderInput } from '#core/kit/SliderInput'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { toggle } from '#engine/widgets/toggle'
import { buyInRange, smallestBuyIn } from '../buyIn'

const width = 720

function layout(change: (amount: number) => void) {
  const lbBalance = numberLabel({ size: 32 })
  const slider = sliderInput({ width: width - 60, change })
  const toggleAutoBuyIn = toggle({ caption: 'Tự động mua lại khi hết chip' })
  const confirm = button({ text: 'MUA CHIP', height: 84, width: 300 })
  const line = (words: string, value: Component) =>
    row({ width, height: 72, padding: [0, 26] }, [
      picture('row-light', { pin: everywhere }),
      text(words, 'strong'),
      space(),
      value,
    ])
  const window = popupWindow({
    title: 'MUA CHIP',
    active: false,
    content: column({ width, gap: 14, y: -16 }, [
      line('Số dư', lbBalance),
      stack({ width, height: 170 }, [picture('well', { pin: everywhere }), slider]),
      line('Tự động mua lại khi hết chip', toggleAutoBuyIn),
      confirm,
    ]),
  })
  return { window, lbBalance, slider, toggleAutoBuyIn, confirm }
}

/** How many chips the player brings to a table, or adds to those that he has there. */
export class PKBuyInView extends Component {
  private readonly ui = layout(amount => {
    this.roundVal = amount
  })
  private roundVal = 0

  constructor(private readonly buy: (chips: number, again: boolean) => void) {
    super()
    this.ui.window.node.attach(this)
    this.ui.window.onClosed = () => {
      this.node.active = false
    }
    this.ui.confirm.onPress = () => this.buy(this.roundVal, this.ui.toggleAutoBuyIn.checked)
  }

  /** `isPlayNow` is true before the player joins a table, and false when he buys more chips there. */
  async showBuyIn(stake: number, isPlayNow: boolean) {
    const smallest = smallestBuyIn(stake)
    const reading = isPlayNow ? readIfShort(smallest) : null
    if (reading) await this.whileAlive(PopupController.busyWhile(reading))
    // At the table a game is running: a wait must not cover it, and this window must not open late over it.
    const balance = isPlayNow ? BalanceController.getBalance() : balanceFor(smallest)
    const range = buyInRange(stake, balance)
    if (!range) {
      const reason = isPlayNow ? 'Số dư không đủ để vào phòng.' : 'Số dư không đủ để mua thêm chip.'
      return PopupController.showMessageError(reason)
    }
    const { confirm, lbBalance, slider, window } = this.ui
    lbBalance.text = Tool.formatNumber(balance)
    confirm.text = isPlayNow ? 'VÀO BÀN' : 'MUA CHIP'
    this.isWaiting = false
    slider.init(range.minimum, range.maximum)
    window.open()
  }

  hideBuyIn() {
    this.ui.window.close()
  }

  /** While an order waits for its answer, the player cannot send another one. */
  set isWaiting(isWaiting: boolean) {
    this.ui.confirm.interactable = !isWaiting
  }
}
