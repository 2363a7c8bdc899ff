/*
 * Builds the window that ranks the players of the hunt, with the player's own row fixed below the
 * list. One request feeds both: the load function returns the ranked rows to the list and passes
 * the player's own totals to ownerItem. Both draw with topColumns, so a changed column changes in
 * both places.
 */
import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { popupWindow } from '#core/kit/PopupWindow'
import { type Column, markedNameColumn, moneyColumn, rankColumn } from '#core/kit/records/columns'
import { recordList, singleRecord } from '#core/kit/records/RecordList'
import { entriesOf, readAnswer } from '#core/net/answer'
import { Tool } from '#core/tool'
import { stack } from '#engine/layout'
import { colour } from '#engine/widgets/colours'
import { type CarrotHonour, type CarrotHonours, TreasureGetCarrotUserHonorCommand } from '../commands'
import { treasureCount } from '../course'

/** The player's own totals. */
function ownRow({ CarrotUserHonorInfo }: CarrotHonours): CarrotHonour | null {
  if (!CarrotUserHonorInfo) return null
  const UserID = LoginController.getUserId() ?? 0
  const DisplayName = `${LoginController.getCountry()}_${LoginController.getNickname()}`
  // The values of the session stand after the spread, so they win over fields of the same name in
  // the answer. The result has the shape of a ranked row, which lets the same columns draw it.
  return { ...CarrotUserHonorInfo, UserID, DisplayName, ServiceID: Config.getServiceId() }
}

const rank = rankColumn<CarrotHonour>()
/** The index of a player who is not in the ranking. */
const nowhere = -1

/**
 * Indexes count from 0, so a player outside the ranking, at -1, does not get the special prize
 * even with all treasures opened.
 */
const isBest = ({ TreasureID }: CarrotHonour, index: number) => index === 0 && TreasureID === treasureCount

export const topColumns: readonly Column<CarrotHonour>[] = [
  { ...rank, text: (row, index) => (index === nowhere ? '?' : rank.text!(row, index)) },
  markedNameColumn(({ DisplayName }) => DisplayName),
  moneyColumn('Cà rốt', row => row.TotalCarrotValue, { width: 140 }),
  moneyColumn('Kho báu', row => row.TreasureID, { width: 120 }),
  {
    title: 'Giải thưởng',
    width: 230,
    align: 'right',
    // The first player gets the special prize if he has opened all treasures.
    icon: (row, index) => (isBest(row, index) ? 'icon-trophy' : null),
    text: (row, index) =>
      isBest(row, index)
        ? { text: 'Đặc biệt', colour: colour.gold300, bold: true }
        : Tool.formatNumber(row.TotalPrizeValue),
  },
]

const width = 1156
const ownHeight = 64

/** The ranking of the hunt. Below it stands the player himself. */
export function treasureTop() {
  const ownerItem = singleRecord(topColumns, { width, pin: { left: 0, bottom: 4 } })
  // Stays hidden until an answer brings the player's own totals.
  ownerItem.node.active = false
  const list = recordList<CarrotHonour>({
    columns: topColumns,
    isOwn: ({ UserID }) => UserID === LoginController.getUserId(),
    load: async () => {
      const answer = await TreasureGetCarrotUserHonorCommand.execute()
      const rows = entriesOf(answer.data.List)
      // The window may have been closed during the request, so the row is touched only if it still
      // exists.
      const own = answer.ok && ownerItem.alive && ownRow(answer.data)
      if (own) {
        // If the player is not among the rows, findIndex gives -1, which equals nowhere and makes
        // the rank column write "?".
        const place = rows.findIndex(row => row.UserID === own.UserID)
        ownerItem.node.active = true
        ownerItem.updateItem(own, place)
      }
      return readAnswer(answer, () => rows)
    },
    pin: { left: 0, right: 0, top: 0, bottom: ownHeight },
  })
  return popupWindow({
    title: 'TOP KHO BÁU',
    size: 'list',
    content: stack({ width, height: 586, y: -19 }, [list, ownerItem]),
  })
}
