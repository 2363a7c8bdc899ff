import { timeColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { type Answer, entriesOf } from '#core/net/answer'
import { changeColumn, goldColumn } from './columns'
import { type MoneyTransfer, TransferHistoryCommand } from './commands'

const newestFirst = (a: MoneyTransfer, b: MoneyTransfer) => b.CreatedDate.localeCompare(a.CreatedDate)

/** The portal has one list for money that was sent, and one for money that was received. */
async function loadTransfers(): Promise<Answer<MoneyTransfer[]>> {
  const [sent, received] = await Promise.all([
    TransferHistoryCommand.execute({ type: 1 }),
    TransferHistoryCommand.execute({ type: 2 }),
  ])
  if (!sent.ok) return { ...sent, data: [] }
  if (!received.ok) return { ...received, data: [] }
  return { ...sent, data: [...entriesOf(sent.data.List), ...entriesOf(received.data.List)].sort(newestFirst) }
}

/** Money that was sent to other players or received from them. */
export const transferTransactions = () =>
  recordList<MoneyTransfer>({
    columns: [
      timeColumn(transfer => transfer.CreatedDate),
      { title: 'Người chuyển / nhận', width: 230, text: ({ PartnerName }) => PartnerName ?? '' },
      { title: 'Lý do', text: ({ Description }) => Description ?? '' },
      changeColumn(),
      goldColumn('Số dư', transfer => transfer.RemainBalance),
    ],
    load: loadTransfers,
  })
