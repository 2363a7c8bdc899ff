/*
 * Shows a popup with two tabs, mails and news, each with its own record list. The lists exist
 * before the popup is built; onLoad then sends both requests, and fill puts each answer into its
 * list when it arrives. A press on a row adds the full message to this view.
 */
import { NoteDepth } from '#core/config/layers'
import type { LargeIconName } from '#core/kit/largeIcon'
import { type RecordList, recordList } from '#core/kit/records/RecordList'
import { recordPopup } from '#core/kit/records/recordPopup'
import type { Answer } from '#core/net/answer'
import { Component } from '#engine/component'
import { colour } from '#engine/widgets/colours'
import { type Mail, type MailList, newest, UserMailCommand, UserNewsCommand } from '../mail/commands'
import { LetterLines, letterHeight } from '../mail/LetterLines'
import { infoContent } from './infoContent'
import { newsTime } from './newsTime'

/**
 * A cell for the title column. updateItem shows whichever mail it is given in the same
 * LetterLines.
 */
function letterCell() {
  const lines = new LetterLines()
  return { node: lines.node, updateItem: (mail: Mail) => lines.show(mail) }
}

/** The portal's mails to the player, and its news for everybody. */
export class NewsView extends Component {
  private readonly mails = this.list('icon-speech-balloon', 'Không có thư nào')
  private readonly news = this.list('icon-newspaper', 'Không có tin nào')

  constructor() {
    super()
    const tabs = [
      { text: 'Thư của bạn', list: this.mails },
      { text: 'Tin tức', list: this.news },
    ]
    recordPopup({ title: 'TIN TỨC', z: NoteDepth.POPUP_PORTAL, tabs }).node.attach(this)
  }

  protected override onLoad() {
    // Neither request waits for the other, so a slow or failed one doesn't hold up the other tab.
    void this.fill(this.news, UserNewsCommand.execute(newest))
    void this.fill(this.mails, UserMailCommand.execute(newest))
  }

  private list(subject: LargeIconName, whenEmpty: string) {
    return recordList<Mail>({
      columns: [
        { title: 'Tiêu đề', text: ({ Title }) => Title ?? '', cell: letterCell },
        { title: 'Thời gian', width: 260, text: mail => ({ text: newsTime(mail.CreatedTime), colour: colour.mist }) },
      ],
      rowHeight: letterHeight,
      subject,
      press: mail => this.node.add(infoContent(mail)),
      empty: { icon: subject, text: whenEmpty },
    })
  }

  private async fill(list: RecordList<Mail>, request: Promise<Answer<MailList>>) {
    // A missing or null List counts as an empty one, while an answer that is not ok goes to
    // list.fail.
    const answer = await this.whileAlive(request)
    if (answer.ok) list.records = answer.data.List ?? []
    else list.fail(answer)
  }
}
