/*
 * Lists the agencies, with buttons to contact each one or send it money. An answer that could be
 * read also goes to `ShopController`, so that other pages can use the agencies. The buttons of a
 * row are built once and filled again by `updateItem`, so they look up their agency at the moment
 * of the press.
 */
import { openLink } from '#core/config/links'
import { ShopTab } from '#core/config/tabs'
import { recordList } from '#core/kit/records/RecordList'
import { pageSize } from '#core/kit/tabbedWindow'
import { entriesOf, readAnswer } from '#core/net/answer'
import { row, stack } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import type { ListRow } from '#engine/widgets/listView'
import { written } from '../kit/slip'
import { ShopController } from '../ShopController'
import { type Agency, GetListAgencyCommand } from './commands'

/**
 * The order counts: a button and its link are matched by their index in this list.
 */
const links = [
  { text: 'Tele', caption: 'Telegram', of: (agency: Agency) => agency.TelegramLink },
  { text: 'FB', caption: 'Facebook', of: (agency: Agency) => agency.FBLink },
  { text: 'Zalo', caption: 'Zalo', of: (agency: Agency) => agency.ZaloLink },
] as const

/** Buttons to send money to an agency and to contact it. */
class AgencyButtons implements ListRow<Agency> {
  /**
   * Null until the first `updateItem`, which is why the presses below allow for a missing agency.
   */
  private agency: Agency | null = null
  private readonly transfer = button({
    kind: 'azure',
    text: 'Chuyển',
    height: 62,
    width: 100,
    textSize: 24,
    // Opens the transfer tab and hands over the nickname as the receiver.
    press: () => ShopController.activeTab(ShopTab.TRANSFER, this.agency?.DisplayName ?? ''),
  })
  private readonly contacts = links.map(({ text, caption, of }) =>
    button({
      kind: 'night',
      text,
      caption,
      height: 62,
      width: 64,
      textSize: 22,
      press: () => openLink((this.agency && of(this.agency)) ?? ''),
    }),
  )
  /** As far from the right edge of the list as from the upper edge of the row: the texts need the space. */
  readonly node = row({ gap: 6, justify: 'end', width: 0, padding: [0, -14, 0, 0] }, [
    ...this.contacts.map(contact => stack({ width: 64, height: 62 }, [contact])),
    stack({ width: 100, height: 62 }, [this.transfer]),
  ])

  /**
   * Fills the row for another agency. Everything that depends on the agency must be set here, or
   * the row keeps it from the agency before. Each button stands in a box of fixed size, so hiding
   * one does not move the others.
   */
  updateItem(agency: Agency) {
    this.agency = agency
    // A transfer goes to a nickname, so without one there is no button.
    this.transfer.node.active = !!agency.DisplayName
    this.transfer.caption = `Chuyển cho ${agency.DisplayName}`
    this.contacts.forEach((contact, i) => {
      contact.node.active = !!links[i]!.of(agency)
    })
  }
}

/** If there are two numbers, each gets its own line. */
const phones = (agency: Agency) => written(agency.PhoneDisplay).replace(/\s*\+\s*/, '\n')

/** The list of agencies with their contacts. */
export const agencyView = () =>
  recordList<Agency>({
    ...pageSize,
    rowHeight: 88,
    columns: [
      { title: '#', width: 30, text: (_agency, index) => String(index + 1) },
      { title: 'Đại lý', text: ({ FullName, AreaName }) => [FullName, AreaName].filter(Boolean).join('\n') },
      {
        title: 'Nickname',
        width: 166,
        // The nickname may be missing, and the cell is then empty.
        text: ({ DisplayName }) => ({ text: DisplayName ?? '', colour: colour.gold300 }),
      },
      { title: 'Điện thoại', width: 146, text: phones },
      { title: '', width: 296, cell: () => new AgencyButtons() },
    ],
    // The answer is returned in both cases, so that the list can deal with a failure. The
    // controller is only given a good one and keeps its earlier agencies otherwise.
    load: async () => {
      const answer = readAnswer(await GetListAgencyCommand.execute(), data => entriesOf(data.List))
      if (answer.ok) ShopController.setListAgency(answer.data)
      return answer
    },
    empty: { icon: 'icon-handshake', text: 'Chưa có đại lý' },
  })
