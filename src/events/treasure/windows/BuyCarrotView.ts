/*
 * Loads the carrot packages, shows them as cards and sells them after a question. Cards that
 * cannot be bought yet share one countdown, and the list is loaded again when it ends. An order
 * closes the question, sends the request, passes the result to the running hunt if there is one,
 * and then loads the list again. Loading therefore starts from three places, and a flag keeps the
 * requests from overlapping.
 */
import { DDNA } from '#core/analytics'
import { DDNARewardType } from '#core/analytics/names'
import { TreasureController } from '#core/controllers/TreasureController'
import { submitOrder } from '#core/kit/form'
import { popupWindow } from '#core/kit/PopupWindow'
import { readUnasked } from '#core/kit/readUnasked'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { hasFrame, numberedFrame } from '#engine/frames'
import { column, row, space, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { now } from '#engine/wallclock'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { type CarrotPackage, TreasureBuyCarrotCommand, TreasureGetCarrotBuyPackageCommand } from '../commands'
import { shelf } from './shelf'

const card = { width: 216, height: 340 }

/** A picture for this number of carrots. There are six pictures. */
export function carrotsFrame(count: number) {
  const frame = numberedFrame('treasure-carrots', count)
  // A number without a picture of its own gets the sixth one, so larger numbers need no special
  // case.
  return hasFrame(frame) ? frame : 'treasure-carrots-6'
}

/** A package of carrots. After it was bought, it cannot be bought again for a while. */
function packageCard(pack: CarrotPackage, buy: () => void) {
  // The conversion accepts the status as a number or as a string.
  const canBuy = Number(pack.Status) === 1
  const quantity = Tool.formatNumber(pack.Quantity)
  const order = button({
    kind: 'jade',
    text: 'Mua',
    height: 62,
    width: card.width - 32,
    caption: `Mua ${quantity} cà rốt`,
    press: buy,
  })
  order.interactable = canBuy
  const node = column({ ...card, padding: [14, 16, 16, 16], gap: 6 }, [
    picture(canBuy ? 'vip-tile' : 'vip-tile-done', { pin: everywhere }),
    stack({ width: 150, height: 116 }, [
      picture('glow', { width: 240, height: 200, tint: '#ffb24a', opacity: canBuy ? 100 : 0 }),
      picture(carrotsFrame(pack.PackageID), { width: 140, height: 110, opacity: canBuy ? 255 : 110 }),
    ]),
    numberLabel({ text: quantity, size: 46, maxWidth: card.width - 32 }),
    row({ gap: 6 }, [
      picture('coin', { width: 30, height: 30 }),
      text(Tool.formatNumber(pack.Price), 'strong', { size: 24 }),
    ]),
    space(),
    order,
  ])
  // The view needs the button too, because it writes the countdown on it.
  return { node, order, canBuy }
}

function layout() {
  const packages = shelf(1100, card.height, 'Chưa có gói cà rốt nào')
  return { window: popupWindow({ title: 'MUA CÀ RỐT', size: 'fit', content: packages.node }), packages }
}

/** Here the player buys carrots. */
export class BuyCarrotView extends Component {
  /**
   * Cards whose buttons show the countdown. While this is empty, the tick of each second does
   * nothing.
   */
  private waiting: readonly ReturnType<typeof packageCard>[] = []
  /**
   * Milliseconds on the same clock as `now`.
   */
  private endsAt = 0
  /** True while a request is running. Only one is sent at a time. */
  private isLoading = false

  constructor(private readonly ui = layout()) {
    super()
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    void this.refreshPack()
    // Runs as long as the view does and also serves lists that are loaded later, so a refresh
    // needs no new timer.
    this.every(1, () => this.showRemaining())
  }

  private async refreshPack() {
    if (this.isLoading) return
    this.isLoading = true
    const request = PopupController.busyWhile(TreasureGetCarrotBuyPackageCommand.execute())
    const answer = await readUnasked(this.whileAlive(request))
    // Cleared before the answer is examined, so a failed request does not block the next one.
    this.isLoading = false
    if (!answer) return this.ui.packages.fail()
    const { List, BuyInTime = 0 } = answer.data
    const cards = entriesOf(List).map(pack => packageCard(pack, () => this.showPopupConfirm(pack)))
    // Without a time there is no countdown, and the list is not loaded again.
    this.waiting = BuyInTime > 0 ? cards.filter(({ canBuy }) => !canBuy) : []
    // The server sends the seconds that are left. 90 seconds become a moment 90000 ms from now,
    // and later ticks compare with it, so late ticks do not add up to an error.
    this.endsAt = now() + BuyInTime * 1000
    this.ui.packages.fill(cards.map(({ node }) => node))
    // Writes the time at once. Otherwise the waiting buttons would show their usual text until the
    // next tick.
    this.showRemaining()
  }

  /** All packages can be bought again at the same time. */
  private showRemaining() {
    if (!this.waiting.length) return
    const seconds = Math.round((this.endsAt - now()) / 1000)
    for (const { order } of this.waiting) order.text = Tool.convertSecondToTime(seconds)
    if (seconds > 0) return
    // Emptied before the request starts, so the next ticks do not ask for the list again while it
    // is loading.
    this.waiting = []
    void this.refreshPack()
  }

  private showPopupConfirm(pack: CarrotPackage) {
    const question = `BẠN MUỐN MUA GÓI ${Tool.formatNumber(pack.Quantity)} CÀ RỐT\nVỚI GIÁ ${Tool.formatNumber(pack.Price)}`
    PopupController.showPopup(
      question,
      'Hủy',
      'Mua',
      () => PopupController.closePopup(),
      () => void this.confirmBuyClicked(pack),
    )
  }

  private async confirmBuyClicked({ PackageID, Price, Quantity }: CarrotPackage) {
    // Closed before the request is sent, so the same question cannot be confirmed twice.
    PopupController.closePopup()
    const answer = await submitOrder({
      button: null,
      checks: [],
      send: () => TreasureBuyCarrotCommand.execute({ PackageID }),
    })
    if (answer) {
      // The hunt may not exist, for example when this window is open without it. The message and
      // the analytics event do not depend on it.
      TreasureController.getHunt()?.takeCarrots(answer.data.Carrot)
      PopupController.showMessage('Mua cà rốt thành công.')
      DDNA.logEventTreasureBuy(Price, Quantity, DDNARewardType.CARROT)
    } else TreasureController.getHunt()?.refresh()
    // Also after an order without an answer: the new list shows whether the package was bought.
    if (this.alive) void this.refreshPack()
  }
}
