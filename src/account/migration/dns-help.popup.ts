import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { type Button, button } from '#engine/widgets/button'
import { noticeText, noticeWindow } from './noticeLayout'

/** No button when the settings have no address for this page. */
const help = (text: string, address: string): Button | null =>
  address ? button({ kind: 'azure', text, width: 300, press: () => void Config.openLink(address) }) : null

/** Help for players whose network cannot find the portal. */
export function create() {
  return noticeWindow({
    title: 'ĐỔI DNS',
    icon: 'icon-gear',
    content: [
      noticeText('Không vào được cổng game? Có thể mạng của bạn đang chặn địa chỉ của trang.'),
      noticeText('Hãy đổi DNS trên thiết bị theo hướng dẫn, rồi tải lại trang.'),
    ],
    buttons: [help('Trên điện thoại', Config.dnsHelpPhone()), help('Trên máy tính', Config.dnsHelpComputer())],
    z: NoteDepth.POPUP_PORTAL,
  })
}
