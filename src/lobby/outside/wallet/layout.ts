/*
 * Builds the wallet window and returns the parts that GameAPIController fills and listens to. Both
 * directions use the same form, only with other texts. The two forms lie on top of each other in
 * one stack, and the controller shows one of them, depending on the chosen tab. Nothing here
 * calculates: rates and totals start empty and get their texts from the controller.
 */
import { NoteDepth } from '#core/config/layers'
import { moneyBox } from '#core/kit/moneyBox'
import { popupWindow } from '#core/kit/PopupWindow'
import { purse } from '#core/kit/purse'
import { column, row, space, stack } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { label, text } from '#engine/widgets/label'
import { tabs } from '#engine/widgets/tabs'

/**
 * The inner width of the window, shared by the forms and the rows.
 */
const width = 900

interface Form {
  placeholder: string
  /** The text before the amount that the player will get. */
  result: string
  /**
   * The text on the button that sends the order.
   */
  order: string
}

/**
 * Returns the node for the layout together with the parts that change later, so that the
 * controller need not search for them.
 */
function form({ placeholder, result, order }: Form) {
  const amount = moneyBox({ placeholder, width, icon: 'coin' })
  // Empty until the server has told the rate.
  const rate = text('', 'caption')
  const total = label({ style: 'name', colour: '#ffe08a' })
  const send = button({ kind: 'azure', text: order, width: 300 })
  const node = column({ width, gap: 14 }, [
    amount,
    row({ width, height: 40, padding: [0, 8] }, [rate, space(), text(result, 'caption'), space({ width: 12 }), total]),
    row({ width, height: 72 }, [send]),
  ])
  return { node, amount, rate, total, send }
}

/** The form that moves money between the portal and a game's wallet, with a button that opens the game. */
export function walletLayout() {
  // Two purses of 440 and the gap of 20 between them fill the width of 900 exactly.
  const balance = purse({ width: 440, name: 'Số dư của bạn', unit: 'ZOL', small: true })
  const gameBalance = purse({ width: 440, name: 'Ví game', icon: 'icon-wallet', unit: 'VNĐ', small: true })
  const transfer = form({ placeholder: 'Số ZOL cần chuyển', result: 'Ví game nhận khoảng', order: 'CHUYỂN TIỀN' })
  const cashOut = form({ placeholder: 'Số tiền cần rút (VNĐ)', result: 'Bạn nhận khoảng', order: 'RÚT TIỀN' })
  // The controller compares these ids to decide which form to show, so they must be changed in
  // both places.
  const ways = tabs({
    items: [
      { id: 'transfer', text: 'Chuyển vào game' },
      { id: 'cashOut', text: 'Rút về' },
    ],
  })
  // Lies in the stack beside the forms, not in one of them, so it stays visible on both tabs. The
  // order button and this one take 300 each of the 900, which leaves room between them.
  const play = button({ text: 'CHƠI NGAY', width: 300, pin: { right: 0, bottom: 0 } })
  const window = popupWindow({
    title: 'VÍ GAME',
    size: 'fit',
    z: NoteDepth.POPUP_PORTAL,
    content: column({ width, gap: 24 }, [
      row({ gap: 20 }, [balance.node, gameBalance.node]),
      ways,
      stack({ width, height: 210 }, [transfer.node, cashOut.node, play]),
    ]),
  })
  // Gives the parts the names that the controller uses. Each form is spread over five entries, and
  // the two sets must not be mixed: a total from the wrong form would show the other currency.
  return {
    window,
    txtBalance0: balance,
    txtBalanceCashOut: gameBalance,
    ways,
    nodeTransfer: transfer.node,
    txtTileTransfer: transfer.rate,
    edxTransfer: transfer.amount,
    lbTotalTransfer: transfer.total,
    transfer: transfer.send,
    nodeCashOut: cashOut.node,
    txtTileCashOut: cashOut.rate,
    edxCashOut: cashOut.amount,
    lbTotalCashOut: cashOut.total,
    cashOut: cashOut.send,
    play,
  }
}
