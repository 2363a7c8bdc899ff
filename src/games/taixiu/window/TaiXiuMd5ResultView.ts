import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import type { SessionInfo } from '../records'
import type { DiceController } from '../TaiXiuController'
import { at } from './places'
import { TaiXiuResultView } from './TaiXiuResultView'

/** If the server itself had no connection, the text of the result contains this word. */
const lostConnection = 'liên'

/**
 * The dice of the MD5 table. It also shows the hash, which is published before the dice fall, and later the text from
 * which it was calculated.
 */
export class TaiXiuMd5ResultView extends TaiXiuResultView {
  private readonly caption = richText({
    x: -150,
    width: 46,
    lines: 2,
    align: 'center',
    colour: colour.gold300,
    size: 20,
  })
  private readonly lbText = richText({ x: 6, width: 258, lines: 2, align: 'center', colour: colour.mist, size: 20 })
  private hash = ''
  private result = ''
  private isResult = false

  constructor(controller: DiceController) {
    super(controller)
    const copy = iconButton({
      icon: 'taixiu-copy',
      width: 40,
      iconSize: 34,
      x: 157,
      caption: 'Sao chép mã',
      press: () => void this.copy(),
    })
    const plate = picture('taixiu-plate-64', { width: 372, height: 64 })
    this.node.add(new Node({ ...at(1062, 116), children: [plate, this.caption, this.lbText, copy] }))
  }

  override updateInfo(session: SessionInfo) {
    const result = session.Md5Decript ?? ''
    this.hash = session.Md5Encript ?? ''
    this.result = result.includes(lostConnection) ? '' : result
    super.updateInfo(session)
    this.showText()
  }

  protected override reveal() {
    super.reveal()
    this.isResult = true
    this.showText()
  }

  protected override clear() {
    super.clear()
    this.isResult = false
  }

  private showText() {
    const isResult = this.isResult && this.result !== ''
    this.caption.text = isResult ? 'Kết quả' : 'Mã MD5'
    this.lbText.text = isResult ? this.result : this.hash
  }

  private async copy() {
    const isResult = this.lbText.text === this.result
    if (!(await Tool.copyToClipboard(this.lbText.text))) return
    PopupController.showMessage(isResult ? 'Copy chuỗi kết quả thành công' : 'Copy chuỗi MD5 thành công')
  }
}
