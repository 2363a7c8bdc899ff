/*
 * Builds the window of deposit rewards with two pages, the progress cards and the rules. `layout`
 * makes the nodes, and the class connects them to behaviour. There is one card for each deposit
 * type from the start, and `refreshX2Info` fills those for which the server sends an offer. It
 * runs at loading, at each reopening and after a failed claim.
 */
import { showOnly } from '#account/kit/showOnly'
import { X2Tab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { popupWindow } from '#core/kit/PopupWindow'
import { readUnasked } from '#core/kit/readUnasked'
import type { Rule } from '#core/kit/ruleRows'
import { PopupController } from '#core/popups/PopupController'
import { defaultTopUpTab } from '#core/session/chargeDefault'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row, stack } from '#engine/layout'
import { everywhere, type Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { tabs } from '#engine/widgets/tabs'
import { rulePage } from '../rulePage'
import { type DepositType, depositTypes, GetDepositOffersCommand } from './commands'
import { DepositCard } from './DepositCard'

const width = 1156

const rules: readonly Rule[] = [
  {
    icon: 'icon-bank',
    title: 'Nạp để nhận thưởng',
    text: 'Mỗi kênh nạp có một mốc riêng. Tiền nạp thành công được cộng dồn vào thanh tiến độ của kênh đó.',
  },
  {
    icon: 'icon-wrapped-gift',
    title: 'Nhận thưởng',
    text: 'Thanh tiến độ đầy 100% thì bấm Nhận thưởng. Mỗi mốc được nhận một lần.',
  },
  {
    icon: 'icon-hourglass-done',
    title: 'Thời hạn',
    text: 'Hãy nhận thưởng khi chương trình còn diễn ra. Thưởng chưa nhận sẽ hết hạn cùng chương trình.',
  },
]

function layout() {
  const chooser = tabs({
    items: [
      { id: X2Tab.PROGRESS, text: 'Tiến độ' },
      { id: X2Tab.RULES, text: 'Thể lệ' },
    ],
    pin: { left: 0, top: 0 },
  })
  const topUp = button({ text: 'NẠP ZOL', height: 84, width: 236, pin: { bottom: 0 } })
  const cards = row({ gap: 14, width, height: 414, justify: 'center', pin: { top: 74 } }, [])
  const hint = text('', 'body', { colour: colour.mist })
  // The keys have to equal the `X2Tab` ids of the chooser, because `showOnly` picks the page by
  // the tab's id.
  const pages: Record<X2Tab, Node> = {
    PROGRESS: stack({ pin: everywhere }, [cards, hint, topUp]),
    RULES: rulePage(rules, { width, top: 74 }),
  }
  const content = stack({ width, height: 584, y: -20 }, [pages.PROGRESS, pages.RULES, chooser])
  return { window: popupWindow({ title: 'THƯỞNG NẠP', size: 'list', content }), chooser, topUp, cards, hint, pages }
}

/** Rewards for deposits. It shows how far the player has come with each, and the rules. */
export class X2RewardView extends Component {
  private readonly cards = new Map<DepositType, DepositCard>()

  constructor(private readonly ui = layout()) {
    super()
    ui.window.node.attach(this)
    for (const type of depositTypes) {
      // A failed claim reloads all offers, not just this card's, since one request brings them
      // all.
      const card = new DepositCard(type, () => void this.refreshX2Info())
      this.cards.set(type, card)
      ui.cards.add(card)
    }
    ui.chooser.onChange = tab => showOnly(ui.pages, tab)
  }

  protected override onLoad() {
    this.ui.topUp.onPress = () => this.topupClicked()
    this.reopened()
  }

  /** Called when the window is opened again, perhaps on another page. */
  reopened() {
    // Only the stored progress tab opens the cards. Any other value, or none, leads to the rules.
    const tab = Tool.getItem('@startTabX2') === X2Tab.PROGRESS ? X2Tab.PROGRESS : X2Tab.RULES
    this.ui.chooser.chosen = tab
    showOnly(this.ui.pages, tab)
    void this.refreshX2Info()
  }

  private async refreshX2Info() {
    const answer = await readUnasked(this.whileAlive(PopupController.busyWhile(GetDepositOffersCommand.execute())))
    const offers = answer?.data ?? {}
    for (const type of depositTypes) {
      const offer = offers[type]
      // The `!` holds because the constructor made a card for every entry of `depositTypes`. A
      // type without an offer is skipped, so a card that was visible before stays with its old
      // values.
      if (offer) this.cards.get(type)!.show(offer)
    }
    const isEmpty = ![...this.cards.values()].some(card => card.node.active)
    // The hint is only for a page without cards, where it tells an empty reply from a failed
    // request. If the request fails after cards have been shown, `isEmpty` is false and the hint
    // stays blank.
    this.ui.hint.text = isEmpty ? (answer ? 'Chưa có khuyến mại nạp nào' : 'Không tải được dữ liệu') : ''
  }

  private topupClicked() {
    LobbyController.createShopView(defaultTopUpTab())
    LobbyController.destroyX2RewardView()
  }
}
