/*
 * Describes the ranking of the longest winning and losing streaks. The list of periods is fetched
 * once and split by kind, so choosing the other kind refills the second menu without a new request
 * for periods. The ranking is then asked for by kind and recall code.
 */
import { moneyColumn, nameColumn, rankColumn } from '#core/kit/records/columns'
import { entriesOf, readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'
import {
  CordType,
  type StreakHonor,
  type StreakPeriod,
  TXGetEventHonorsCommand,
  TXGetEventSearchBoxCommand,
} from '../../streaks/commands'
import type { Ranking } from '../ranking'
import { mostOffered, number, rule } from './shared'

/**
 * Turn 0 is the streak still running. A later one shows its number and date, so Turn 3 begins with
 * 'Rồng 3('.
 */
const periodName = ({ Turn, RecallDate }: StreakPeriod) =>
  Turn === 0 ? 'Dây hiện tại' : `Rồng ${Turn}(${Tool.convertUTCDate(RecallDate)})`

export const streaks: Ranking<StreakPeriod[]> = {
  title: 'Dây rồng',
  rulesFirst: true,
  source: () => TXGetEventSearchBoxCommand.execute(),
  menus: [
    {
      caption: 'Loại dây',
      width: 190,
      // Both kinds are fixed and neither is marked, so the winning streaks are chosen at first.
      options: () => [
        { value: CordType.WIN, text: 'Dây thắng' },
        { value: CordType.LOSE, text: 'Dây thua' },
      ],
    },
    {
      caption: 'Kỳ',
      width: 260,
      // The kinds are separated before the list is cut, so each of them can fill the menu with its
      // own eight periods.
      options: (periods, [kind]) =>
        periods
          .filter(({ CordWinOrLost }) => String(CordWinOrLost) === kind)
          .slice(0, mostOffered)
          .map(period => ({ value: String(period.RecallCode), text: periodName(period) })),
    },
  ],
  tables: [
    {
      text: 'Xếp hạng',
      columns: [
        rankColumn<StreakHonor>(),
        nameColumn(({ GameAccountName }) => GameAccountName),
        moneyColumn('Dây', ({ CountCord }) => CountCord, { width: 110 }),
        moneyColumn('Thưởng', ({ PrizeValue }) => PrizeValue),
      ],
      load: async ([kind, code]) => {
        // Without a period the code is '', which Number turns into 0, and the request then asks
        // for 1.
        const query = { cordType: kind as CordType, recallCode: Number(code) || 1 }
        return readAnswer(await TXGetEventHonorsCommand.execute(query), reply => ({
          rows: entriesOf(reply.LstEventHonors).filter(({ UserName }) => UserName),
          standing: {
            'Hạng của bạn': String(reply.TopNo || 0),
            Dây: String(reply.CountCord || 0),
            Thưởng: number(reply.PrizeValue),
          },
        }))
      },
    },
  ],
  rules: rule('Thắng hoặc thua liên tiếp ở Tài Xỉu để nối dây. Dây dài nhất triệu hồi rồng và nhận thưởng.'),
}
