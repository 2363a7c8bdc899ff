/*
 * Builds two lists that each load in one request without pages: bank orders and bought phone
 * cards. Both requests go through one helper that unwraps the answer and turns a null list into an
 * empty one. Rows of cards carry buttons, and an answered cancellation shows the message and
 * reloads the list, so that the buttons follow the new state.
 */
import { Config } from '#core/config'
import { AccountTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { submit } from '#core/kit/form'
import { timeColumn } from '#core/kit/records/columns'
import { type RecordList, recordList } from '#core/kit/records/RecordList'
import { type Answer, readAnswer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import type { ListRow } from '#engine/widgets/listView'
import { goldColumn } from './columns'
import {
  BankHistoryCommand,
  type BankTransaction,
  CancelCardCommand,
  type CardSwap,
  RedeemHistoryCommand,
} from './commands'

/** The older histories of the portal. No window opens them, only the stage page does. */

const listIn = async <Item>(answer: Promise<Answer<{ List: Item[] | null }>>) =>
  readAnswer(await answer, data => data.List ?? [])

/**
 * An order of another type leaves its cell empty.
 */
const bankKinds: Readonly<Record<number, { text: string; colour: string }>> = {
  1: { text: 'NẠP', colour: colour.jade300 },
  2: { text: 'RÚT', colour: colour.red300 },
}
/**
 * The keys are texts, so a state is turned into text before the lookup, and 1 and '1' both give
 * green. States other than 0, 1 and 3 fall back to red.
 */
const bankStates: Readonly<Record<string, string>> = { 1: colour.jade300, 0: colour.gold500, 3: colour.gold500 }

/** Transfers to and from the player's bank. */
export const bankTransactionView = () =>
  recordList<BankTransaction>({
    columns: [
      timeColumn(order => order.RequestDate),
      { title: 'Loại', width: 90, text: ({ RequestType }) => bankKinds[RequestType] ?? '' },
      { title: 'Mã yêu cầu', width: 140, text: ({ RequestID }) => `#${RequestID}` },
      { title: 'Mã giao dịch', text: ({ Code }) => Code ?? '' },
      goldColumn('Số tiền', order => order.AmountGame),
      {
        title: 'Trạng thái',
        width: 200,
        align: 'right',
        text: ({ Status, StatusStr }) => ({ text: StatusStr, colour: bankStates[String(Status)] ?? colour.red300 }),
      },
    ],
    load: () => listIn(BankHistoryCommand.execute()),
  })

/**
 * Kept as texts, since a state may arrive as a number or a text.
 */
const [bought, pending] = ['1', '2']

/** When the card is ready, a button opens the mail with its code. While it is not, the order can be cancelled. */
class SwapButtons implements ListRow<CardSwap> {
  private id = 0
  private readonly open = button({
    kind: 'azure',
    text: 'Xem',
    height: 62,
    width: 110,
    textSize: 24,
    press: () => LobbyController.createAccountView(AccountTab.INBOX),
  })
  private readonly cancel = button({
    kind: 'red',
    text: 'Hủy',
    height: 62,
    width: 110,
    textSize: 24,
    press: () => void this.cancelClicked(),
  })
  readonly node = row({ justify: 'end', width: 0 }, [this.open, this.cancel])

  /**
   * Takes a function and not the list itself, so the list is looked up at the press, after it has
   * been assigned.
   */
  constructor(private readonly list: () => RecordList<CardSwap>) {}

  /**
   * Sets the order number and both buttons together, so a row that gets another card also cancels
   * that one. State 2 shows only the cancel button, and states other than 1 and 2 show neither.
   */
  updateItem({ UserCardSwapID, Status }: CardSwap) {
    this.id = UserCardSwapID
    this.open.node.active = String(Status) === bought
    this.cancel.node.active = String(Status) === pending
  }

  private async cancelClicked() {
    // Copied before the wait, because updateItem may give this row another card in the meantime.
    const UserCardSwapID = this.id
    const answer = await submit({ checks: [], send: () => CancelCardCommand.execute({ UserCardSwapID }) })
    if (!answer) return
    PopupController.showMessage(answer.message)
    // The list may be gone by the time the answer arrives, so it is reloaded only while alive.
    if (this.list().alive) this.list().reload()
  }
}

/** Phone cards that the player has bought with the portal's money. */
export function redeemTransactionView() {
  const list: RecordList<CardSwap> = recordList<CardSwap>({
    rowHeight: 74,
    columns: [
      timeColumn(swap => swap.BuyDate),
      { title: 'Loại thẻ', width: 160, text: ({ TelOperatorCode }) => Config.getCardTypeByCode(TelOperatorCode) },
      goldColumn('Mệnh giá', swap => swap.CardValue),
      goldColumn(`${Config.currency()} Đổi`, swap => swap.BitExchange),
      { title: 'Trạng thái', text: ({ StatusStr }) => StatusStr },
      { title: '', width: 120, cell: () => new SwapButtons(() => list) },
    ],
    load: () => listIn(RedeemHistoryCommand.execute()),
  })
  return list
}
