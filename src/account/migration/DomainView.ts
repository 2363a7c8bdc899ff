import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { ServerConnector } from '#core/net/ServerConnector'
import { Component } from '#engine/component'
import { device } from '#engine/device'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { noticeText, noticeWindow } from './noticeLayout'
import { TimeLimit } from './TimeLimit'

const seconds = 20

/** Shown when the page's host is no longer in use. It opens the new host, where the player stays signed in. */
export class DomainView extends Component {
  private readonly lbTime = noticeText('')
  private readonly countdown = new TimeLimit(
    seconds,
    left => this.showTime(left),
    () => this.redirectNewDomain(),
  )

  constructor() {
    super()
    const window = noticeWindow({
      title: 'ĐỊA CHỈ MỚI',
      icon: 'icon-loudspeaker',
      content: [
        noticeText('Cổng game đã chuyển sang địa chỉ mới:'),
        text(Config.getNewDomain().toUpperCase(), 'amount', { size: 40, maxWidth: 470 }),
        this.lbTime,
      ],
      buttons: [button({ text: 'CHUYỂN NGAY', width: 320, press: () => this.redirectNowClicked() })],
      z: NoteDepth.POPUP_SYSTEM,
      closable: false,
    })
    window.node.attach(this)
    window.node.attach(this.countdown)
  }

  private showTime(left: number) {
    this.lbTime.text = `Hệ thống sẽ tự chuyển sau ${Math.round(left)} giây`
  }

  private redirectNowClicked() {
    this.countdown.stop()
    this.redirectNewDomain()
  }

  private redirectNewDomain() {
    const token = ServerConnector.getToken()
    const query = token ? `?access_token=${encodeURIComponent(token)}` : ''
    device.page.replace(`https://${Config.getNewDomain()}${query}`)
  }
}
