import { timeColumn } from '#core/kit/records/columns'
import { type RecordPage, recordList } from '#core/kit/records/RecordList'
import { readAnswer } from '#core/net/answer'
import { changeColumn, goldColumn } from './columns'
import { AllHistoryCommand, type BalanceChange } from './commands'
import { dateMenu } from './dateMenu'

const perPage = 200

/** The service does not tell how many changes there are. After a full page there may be another one. */
const pageOf = (records: BalanceChange[], page: number): RecordPage<BalanceChange> => ({
  records,
  pages: records.length < perPage ? page : page + 1,
})

/** All changes of the balance on one day, with the balance after each. */
export function balanceChanges() {
  const dates = dateMenu(() => list.reload())
  const list = recordList<BalanceChange>({
    paged: '',
    columns: [
      timeColumn(change => change.CreateDate),
      { title: 'Mô tả', text: change => change.Description ?? '' },
      changeColumn(),
      goldColumn('Số dư', change => change.PosBalance),
    ],
    load: async page => {
      const day = { ExchangeType: -1, DateTransaction: dates.value, CurrentPage: page, RecordPerpage: perPage }
      return readAnswer(await AllHistoryCommand.execute(day), ({ list }) => pageOf(list ?? [], page))
    },
  })
  return { list, dates }
}
