/*
 * Adds a line of text with a copy button to the dice view: the hash at first, and the text behind
 * it once the dice are revealed. The base class decides when that is, by calling reveal and clear,
 * which are extended here to keep isResult in step. showText chooses between the two texts and
 * remembers its choice in shown, which is what the button copies.
 */
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import { inTwoLines } from '../inTwoLines'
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
  private readonly lbText = richText({ x: 2, width: 264, lines: 2, align: 'center', colour: colour.mist, size: 22 })
  private shown = ''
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
    const shield = picture('icon-shield', { width: 38, height: 38, x: -155 })
    this.node.add(new Node({ ...at(1062, 116), children: [plate, shield, this.lbText, copy] }))
  }

  override updateInfo(session: SessionInfo) {
    const result = session.Md5Decript ?? ''
    this.hash = session.Md5Encript ?? ''
    // An empty result makes showText keep the hash, so the server's message about its connection
    // is not displayed.
    this.result = result.includes(lostConnection) ? '' : result
    // Both texts must be stored before this call, because it can reveal the dice at once and so
    // reach showText. The text is drawn again afterwards, because clear only resets isResult.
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
    // The result may have arrived long before the player pulls the bowl away. Until then isResult
    // is false and the hash stays.
    this.shown = (this.isResult && this.result) || this.hash
    this.lbText.text = inTwoLines(this.shown)
  }

  private async copy() {
    // Both values are taken before the wait. A new session may replace them meanwhile, and the
    // message must fit what was copied.
    const { shown, result } = this
    if (!(await Tool.copyToClipboard(shown))) return
    PopupController.showMessage(shown === result ? 'Copy chuỗi kết quả thành công' : 'Copy chuỗi MD5 thành công')
  }
}
