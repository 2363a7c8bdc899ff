import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { text } from '#engine/widgets/label'
import { noticeText, noticeWindow } from './noticeLayout'
import { TimeLimit } from './TimeLimit'

const shownFrom = 30

/** The old site is closed. After 30 seconds the new one opens, and the player cannot close this window. */
export class BlockDulmView extends Component {
  private readonly lbTime = text('', 'display')

  constructor() {
    super()
    const window = noticeWindow({
      title: 'TRANG ĐÃ ĐÓNG',
      icon: 'icon-hourglass-done',
      content: [noticeText('Trang này đã ngừng phục vụ. Bạn sẽ được chuyển sang trang mới sau:'), this.lbTime],
      buttons: [],
      z: NoteDepth.POPUP_SYSTEM,
      closable: false,
    })
    window.node.attach(this)
    window.node.attach(
      new TimeLimit(
        shownFrom + 1,
        left => this.showTime(left),
        () => this.onOpenURL(Config.newSite()),
      ),
    )
  }

  private showTime(left: number) {
    this.lbTime.text = `${Math.min(Math.ceil(left), shownFrom)}s`
  }

  private onOpenURL(address: string) {
    if (!address) return
    if (device.isNative) device.openUrl(address)
    else device.page.replace(address)
  }
}
