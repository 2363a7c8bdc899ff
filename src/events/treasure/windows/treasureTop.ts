import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { popupWindow } from '#core/kit/PopupWindow'
import { type Column, markedNameColumn, moneyColumn, rankColumn } from '#core/kit/records/columns'
import { recordList, singleRecord } from '#core/kit/records/RecordList'
import { readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'
import { stack } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { type CarrotHonour, type CarrotHonours, TreasureGetCarrotUserHonorCommand } from '../commands'
import { treasureCount } from '../course'

/** A row with its place in the ranking. The place is null for a player who is not in it. */
interface Ranked extends CarrotHonour {
  place: number | null
}

export const ranked = (List: CarrotHonours['List']): Ranked[] => (List ?? []).map((row, place) => ({ ...row, place }))

/** The player's own totals, with his place in the ranking. */
function ownRow({ List, CarrotUserHonorInfo }: CarrotHonours): Ranked | null {
  if (!CarrotUserHonorInfo) return null
  const UserID = LoginController.getUserId() ?? 0
  const place = (List ?? []).findIndex(row => row.UserID === UserID)
  const DisplayName = `${LoginController.getCountry()}_${LoginController.getNickname()}`
  const own = { ...CarrotUserHonorInfo, UserID, DisplayName, ServiceID: Config.getServiceId() }
  return { ...own, place: place < 0 ? null : place }
}

const rank = rankColumn<Ranked>()

export const topColumns: readonly Column<Ranked>[] = [
  {
    ...rank,
    icon: (row, _index) => (row.place === null ? null : rank.icon!(row, row.place)),
    text: (row, _index) => (row.place === null ? '?' : rank.text!(row, row.place)),
  },
  markedNameColumn(({ DisplayName }) => DisplayName),
  moneyColumn('Cà rốt', row => row.TotalCarrotValue, { width: 140 }),
  moneyColumn('Kho báu', row => row.TreasureID, { width: 120 }),
  {
    title: 'Giải thưởng',
    width: 230,
    align: 'right',
    // The first player gets the special prize if he has opened all treasures.
    icon: ({ place, TreasureID }) => (place === 0 && TreasureID === treasureCount ? 'icon-trophy' : null),
    text: ({ place, TreasureID, TotalPrizeValue }) =>
      place === 0 && TreasureID === treasureCount
        ? { text: 'Đặc biệt', colour: colour.gold300, bold: true }
        : Tool.formatNumber(TotalPrizeValue),
  },
]

const width = 1156
const ownHeight = 64

/** The ranking of the hunt. Below it stands the player himself. */
export function treasureTop() {
  const ownerItem = singleRecord(topColumns, { width, pin: { left: 0, bottom: 4 } })
  ownerItem.node.active = false
  const list = recordList<Ranked>({
    columns: topColumns,
    isOwn: ({ UserID }) => UserID === LoginController.getUserId(),
    load: async () => {
      const answer = await TreasureGetCarrotUserHonorCommand.execute()
      const own = answer.ok && ownerItem.alive && ownRow(answer.data)
      if (own) {
        ownerItem.node.active = true
        ownerItem.updateItem(own, 0)
      }
      return readAnswer(answer, ({ List }) => ranked(List))
    },
    pin: { left: 0, right: 0, top: 0, bottom: ownHeight },
  })
  return popupWindow({
    title: 'TOP KHO BÁU',
    size: 'list',
    content: stack({ width, height: 586, y: -19 }, [list, ownerItem]),
  })
}
