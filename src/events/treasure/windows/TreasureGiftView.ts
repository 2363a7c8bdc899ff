import { LobbyController } from '#core/controllers/LobbyController'
import { TreasureController } from '#core/controllers/TreasureController'
import { submit } from '#core/kit/form'
import { popupWindow } from '#core/kit/PopupWindow'
import { readUnasked } from '#core/kit/readUnasked'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import { type CarrotGift, TreasureCarrotUserGiftChooseCommand, TreasureGetCarrotGiftCommand } from '../commands'
import { shelf } from './shelf'
import { giftFrame } from './TreasurePrizeView'

const card = { width: 250, height: 400 }
const inner = card.width - 32
/** The bar of the easiest gift must not be empty. */
const least = 0.1

/** A gift, with the strength of the boss that guards it. */
function giftCard(gift: CarrotGift, strongest: number, choose: () => void) {
  const name = gift.Description.toUpperCase()
  const difficulty = strongest > 0 ? gift.BloodMonster / strongest : 0
  return column({ ...card, padding: [14, 16, 16, 16], gap: 8 }, [
    picture('vip-tile', { pin: everywhere }),
    stack({ width: 150, height: 124 }, [
      picture('glow', { width: 260, height: 210, tint: '#c08bff', opacity: 140 }),
      picture(giftFrame(gift.GiftID), { width: 116, height: 116 }),
    ]),
    // A long name is written smaller. It must not move what is below it.
    stack({ height: 34 }, [text(name, 'name', { maxWidth: inner })]),
    row({ gap: 6 }, [
      picture('coin', { width: 30, height: 30 }),
      text(Tool.formatNumber(gift.PrizeValue), 'strong', { size: 24, colour: '#ffe08a' }),
    ]),
    space(),
    text(`ĐỘ KHÓ: ${Tool.formatNumber(gift.BloodMonster)}`, 'caption'),
    progressBar({ width: inner, progress: least + difficulty, withText: false }),
    button({ kind: 'jade', text: 'Chọn', height: 62, width: inner, caption: `Chọn ${name}`, press: choose }),
  ])
}

function layout() {
  const gifts = shelf(1100, card.height, 'Chưa có phần quà nào')
  return { window: popupWindow({ title: 'CHỌN KHO BÁU', size: 'fit', content: gifts.node }), gifts }
}

/** The player chooses what will be in the golden chest. A better gift has a stronger boss. */
export class TreasureGiftView extends Component {
  constructor(private readonly ui = layout()) {
    super()
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    void this.refreshPack()
  }

  private async refreshPack() {
    const request = PopupController.busyWhile(TreasureGetCarrotGiftCommand.execute())
    const answer = await readUnasked(this.whileAlive(request))
    if (!answer) return this.ui.gifts.fail()
    const gifts = entriesOf(answer.data.List)
    const strongest = Math.max(0, ...gifts.map(({ BloodMonster }) => BloodMonster))
    this.ui.gifts.fill(gifts.map(gift => giftCard(gift, strongest, () => this.showPopupConfirm(gift))))
  }

  private showPopupConfirm({ BloodMonster, Description, GiftID, PrizeValue }: CarrotGift) {
    const question = [
      `KHO BÁU SỐ ${GiftID}`,
      `${Description.toUpperCase()}: ${Tool.formatNumber(PrizeValue)}`,
      `THƯỞNG KÈM: ${Tool.formatNumber(TreasureController.getHunt()?.treasureCoins ?? 0)}`,
      `ĐỘ KHÓ: ${Tool.formatNumber(BloodMonster)}`,
    ].join('\n')
    PopupController.showPopup(
      question,
      'Hủy',
      'Chọn',
      () => PopupController.closePopup(),
      () => void this.confirmClicked(GiftID),
    )
  }

  /** The screen is covered until the answer arrives, so that nothing is chosen twice. */
  private async confirmClicked(GiftID: number) {
    PopupController.closePopup()
    const answer = await submit({ checks: [], send: () => TreasureCarrotUserGiftChooseCommand.execute({ GiftID }) })
    // Also after a refusal or without an answer: the gift may have been chosen. Then the hunt closes this window.
    TreasureController.getHunt()?.refresh()
    if (answer) LobbyController.destroyTreasureGiftView()
  }
}
