/*
 * Two popups about past jackpots: a list of sessions, and the winners of one session. A press on a
 * session stores its id under a storage key and then shows the second popup, which reads the id
 * back for its title and its request. The two popups share nothing else, so the id must be stored
 * before the second one is created.
 */
import { moneyColumn, nameColumn, rankColumn, sessionColumn, timeColumn, winColumn } from '#core/kit/records/columns'
import { recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import { entriesOf } from '#core/net/answer'
import { Tool } from '#core/tool'
import { numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import type { ListRow } from '#engine/widgets/listView'
import { Picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { TaiXiuMainController } from '../TaiXiuController'
import { GetTopJackpotCommand, GetTopJackpotDetailCommand, type JackpotSession, type JackpotWinner } from './commands'

/** The key under which the session for the details is stored. */
const chosenKey = 'X250Item'
/**
 * Colours by place, so index 0 is the best winner. There is no fourth colour, and users of this
 * list must cut it off or supply a fallback.
 */
const winnerColours = [colour.gold300, colour.jade300, colour.azure300]

/** The three equal dice. */
class DiceCell implements ListRow<JackpotSession> {
  /**
   * The pictures are created once per cell, and updateItem only exchanges their frames.
   */
  private readonly dice = [0, 1, 2].map(() => new Picture({ width: 40, height: 40 }))
  readonly node = new Node({ children: [row({ gap: 6 }, this.dice)] })

  updateItem({ Result }: JackpotSession) {
    // One number serves all three dice: a Result of 4 shows three fours.
    for (const die of this.dice) die.frame = numberedFrame('taixiu-die', Result)
  }
}

/** The three best winners of a session, one below the other. */
class WinnersCell implements ListRow<JackpotSession> {
  private readonly lines
  readonly node

  constructor(
    private readonly text: (winner: JackpotWinner) => string,
    align: 'left' | 'right',
  ) {
    // The width of 0 is only a start value, because updateItem sets the real one.
    this.lines = richText({ width: 0, lines: 3, align })
    this.node = new Node({ children: [this.lines] })
  }

  updateItem({ Top3 }: JackpotSession) {
    // The label takes over the cell's width at each update, before its text is set.
    this.lines.node.width = this.node.width
    // The line break stands before the second and third winner, not after each, so two winners
    // give exactly two lines. A session with fewer than three winners simply gets fewer pieces.
    this.lines.pieces = entriesOf(Top3)
      .slice(0, 3)
      .map((winner, i) => ({
        text: `${i ? '\n' : ''}${this.text(winner)}`,
        colour: winnerColours[i],
      }))
  }
}

function openDetail({ SessionId }: JackpotSession) {
  // The order matters: the detail popup reads this key while it is being created.
  Tool.setItem(chosenKey, SessionId)
  TaiXiuMainController.show('x250Detail')
}

/** Sessions in which the jackpot was won, with the three players who got most of it. */
export const taiXiuX250View = () =>
  recordPopup({
    title: 'LỊCH SỬ HŨ',
    list: recordList<JackpotSession>({
      columns: [
        sessionColumn(session => session.SessionId, { width: 130 }),
        timeColumn(session => session.CreatedDate, { width: 174, text: session => session.CreatedDate }),
        { title: 'Kết quả', width: 140, align: 'center', cell: () => new DiceCell() },
        { title: 'Vinh danh', cell: () => new WinnersCell(winner => winner.DisplayName ?? '', 'left') },
        {
          title: 'Thưởng',
          width: 170,
          align: 'right',
          // Both winner columns cut the same Top3 list in the same order, so each award stands on
          // the line of its name. A missing name becomes an empty text and still keeps its line.
          cell: () => new WinnersCell(winner => Tool.formatNumber(winner.Award), 'right'),
        },
        moneyColumn('Tổng hũ', session => session.Reward, {
          width: 190,
          text: ({ Reward }) => ({ text: Tool.formatNumber(Reward), colour: colour.gold300, bold: true }),
        }),
      ],
      rowHeight: 104,
      load: () => GetTopJackpotCommand.execute(),
      press: openDetail,
      empty: { icon: 'icon-crown', text: 'Chưa có phiên nổ hũ' },
    }),
    tools: iconButton({
      face: 'icon-button',
      icon: 'icon-open-book',
      width: 62,
      caption: 'Hướng dẫn',
      press: TaiXiuMainController.createHelpView,
    }),
  })

/** All players who got a part of the jackpot. */
export const taiXiuX250DetailView = () =>
  recordPopup({
    title: `HŨ PHIÊN #${Tool.getItem(chosenKey)}`,
    list: recordList<JackpotWinner>({
      columns: [
        rankColumn(),
        nameColumn(winner => winner.DisplayName, {
          // The fourth winner has index 3, finds no colour in the list and gets ivory.
          text: ({ DisplayName }, index) => ({ text: DisplayName ?? '', colour: winnerColours[index] ?? colour.ivory }),
        }),
        winColumn('Thưởng', winner => winner.Award, { width: 300 }),
      ],
      // The title uses the stored id as it is, but the request needs a number. This read happens
      // when the list loads, the title's when the popup is created.
      load: () => GetTopJackpotDetailCommand.execute({ session_id: Number(Tool.getItem(chosenKey)) }),
      empty: { icon: 'icon-crown', text: 'Chưa có người thắng' },
    }),
  })
