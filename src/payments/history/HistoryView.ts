/*
 * Puts four record lists in one popup and decides which tab is shown. The lists of games and
 * payments are built here and fetch five rows a page, while transfers and balance changes come
 * from neighbouring modules. A new day in a date menu reloads the list beside it, and the list
 * reads the chosen day at each load. The view builds the layout first, connects its handlers on
 * load and then chooses the tab named in storage, a step that is repeated at each reopening.
 */
import { groupFB, openLink } from '#core/config/links'
import { HistoryTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { moneyColumn } from '#core/kit/records/columns'
import { type RecordPage, recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { balanceChanges } from './changes'
import { signed, stampColumn } from './columns'
import {
  GameHistoryCommand,
  type GameTransaction,
  type HistoryPage,
  type PaymentTransaction,
  type SentAmount,
  TopupHistoryCommand,
} from './commands'
import { dateMenu } from './dateMenu'
import { gameNames } from './gameNames'
import { transferTransactions } from './transfers'

const rows = 5
const rowHeight = 74

/**
 * A null answer gives no records and 0 pages. The count is rounded up, so a total of 11 with 5
 * rows makes 3 pages.
 */
const pageOf = <Item>(data: HistoryPage<Item> | null): RecordPage<Item> => ({
  records: data?.data ?? [],
  pages: Math.ceil((data?.total ?? 0) / rows),
  total: data?.total,
})

/**
 * Numbers pass unchanged. Text loses its dots first, and null or a text that yields no number
 * counts as 0.
 */
const amountOf = (sent: SentAmount) => (typeof sent === 'number' ? sent : Tool.removeDot(sent ?? '') || 0)

/** All bets of one day with their results. */
function gameTransactions() {
  // The callback names a list that is declared below, which works only because it runs after the
  // list exists.
  const dates = dateMenu(() => list.reload())
  const list = recordList<GameTransaction>({
    rowHeight,
    paged: 'giao dịch',
    columns: [
      stampColumn(play => play.time),
      { title: 'Trò chơi', width: 196, text: play => gameNames[play.game] ?? play.game },
      { title: 'Mô tả', text: play => play.description ?? '' },
      moneyColumn('Đặt cược', play => amountOf(play.bet_value), { width: 160 }),
      moneyColumn('Hoàn trả', play => amountOf(play.refund_value), { width: 160 }),
      {
        title: 'Thắng',
        width: 186,
        align: 'right',
        // A win of 0 gets a neutral colour here, while other amounts are coloured by their sign.
        text: play => signed(amountOf(play.prize_value), { text: '0', colour: colour.ivory }),
      },
    ],
    load: async page => readAnswer(await GameHistoryCommand.execute({ page, rows, date: dates.value }), pageOf),
  })
  return { list, dates }
}

const good = ['Đã Check', 'Đã Duyệt, Chờ Chuyển Tiền', 'Hoàn Thành']
/**
 * States are compared as exact text. One that is neither among the good ones nor refused is gold,
 * and so is a state unknown here.
 */
const stateColour = (state: string) =>
  good.includes(state) ? colour.jade300 : state === 'Bị Từ Chối' ? colour.red300 : colour.gold300

/** All deposits and withdrawals, with their present state. */
const paymentTransactions = () =>
  recordList<PaymentTransaction>({
    rowHeight,
    paged: 'giao dịch',
    columns: [
      { title: 'Mã GD', width: 122, text: payment => ({ text: payment.ma_gd, colour: colour.mist }) },
      stampColumn(payment => payment.time),
      { title: 'Kênh', width: 138, text: payment => payment.gateway ?? '-' },
      { title: 'Loại', width: 66, text: payment => payment.type },
      { title: 'Ghi chú', text: payment => payment.description ?? '-' },
      moneyColumn('Số tiền', payment => payment.amount, {
        width: 160,
        // The amount may arrive as a number or a text, so both 0 and '0' must become a dash.
        text: ({ amount }) => (Number(amount) === 0 ? '-' : Tool.formatNumber(amount)),
      }),
      {
        title: 'Trạng thái',
        width: 170,
        align: 'right',
        text: ({ status }) => ({ text: status, colour: stateColour(status), bold: true }),
      },
    ],
    load: async page => readAnswer(await TopupHistoryCommand.execute({ page, rows }), pageOf),
  })

/** The page for each tab that can be asked for. All others show games. */
const pages: Readonly<Partial<Record<string, number>>> = {
  [HistoryTab.TOPUP]: 1,
  [HistoryTab.BANK]: 1,
  [HistoryTab.REDEEM_REWARD]: 1,
  [HistoryTab.TRANSFER]: 2,
  [HistoryTab.RECEIVE]: 2,
  [HistoryTab.ALL]: 3,
}

function historyLayout() {
  const games = gameTransactions()
  const changes = balanceChanges()
  // Without a group link there is no button, and onLoad then has no press handler to set.
  const complaint = groupFB()
    ? button({ kind: 'night', text: 'Khiếu nại', height: 62, width: 180, textSize: 26 })
    : undefined
  // The order of these tabs must match the numbers in the pages table: 0 games, 1 payments, 2
  // transfers, 3 balance changes.
  const window = recordPopup({
    title: 'LỊCH SỬ',
    tabs: [
      { text: 'Chơi game', list: games.list, tools: games.dates },
      { text: 'Nạp / Rút', list: paymentTransactions(), tools: complaint },
      { text: 'Chuyển / Nhận', list: transferTransactions() },
      { text: 'Biến động', list: changes.list, tools: changes.dates },
    ],
  })
  return { window, complaint }
}

/** The player's games, payments and transfers, and everything that has changed his balance. */
export class HistoryView extends Component {
  constructor(private readonly ui = historyLayout()) {
    super()
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.window.onClosed = () => LobbyController.destroyHistoryView()
    if (ui.complaint) ui.complaint.onPress = () => openLink(groupFB())
    this.reopened()
  }

  /** Called when the window is opened again, perhaps with another tab. */
  reopened() {
    this.activeTab(Tool.getItem('@startHistoryTab') ?? '')
  }

  activeTab(tab: string) {
    this.ui.window.choose(pages[tab] ?? 0)
  }
}
