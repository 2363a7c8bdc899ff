import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { LiveTable } from '../kit/LiveTable'
import { topSign } from '../kit/sides'
import { diceOf, type SicboResult } from './rules'

/** The hash that is published before the bets, and the text that it was made from. */
export interface Proof {
  Md5Encript?: string | null
  Md5Decript?: string | null
}

/**
 * Shows the hash of the coming result while players bet, and afterwards the text that it was made from. A button copies
 * it.
 */
export class HashSign extends Component {
  private readonly words = text('', 'body', { size: 21, x: -6, colour: colour.azure300, maxWidth: 400 })
  private hash = ''
  /** Empty until the result is known. */
  private key = ''
  /** The dice and the text. The dice stand alone only if the text does not contain them. */
  private proof = ''

  constructor(private readonly table: LiveTable<SicboResult>) {
    super()
    const copy = iconButton({ icon: 'table-copy', iconSize: 34, width: 72, caption: 'Sao chép MD5', x: 228 })
    copy.onPress = () => void this.copyMd5()
    const sign = new Node({
      width: 520,
      height: 56,
      children: [
        picture('pill-56', { pin: { left: 0, right: 0 }, height: 56 }),
        picture('icon-shield', { width: 34, height: 34, x: -232 }),
        this.words,
        copy,
      ],
    })
    topSign(sign, { top: 24, aside: 64 }).attach(this)
  }

  /** Called with every message about the round. */
  tell({ Md5Encript, Md5Decript }: Proof) {
    const { phase, result } = this.table.state
    if (Md5Encript) this.hash = Md5Encript
    // The text stays visible until the next bets, together with the dice of its round.
    if (phase === 'bet' || phase === 'open') this.key = ''
    else if (Md5Decript) {
      this.key = Md5Decript
      const dice = result ? diceOf(result).join('-') : ''
      this.proof = Md5Decript.includes(dice) ? Md5Decript : `${dice}  ${Md5Decript}`
    }
    this.show(this.key ? this.proof : this.hash)
  }

  private show(words: string) {
    if (words === this.words.text) return
    this.words.text = words
    this.words.node.scale = 0.9
    tween(this.words.node).to({ scale: 1 }, 0.25, backOut)
  }

  private async copyMd5() {
    const { hash, key } = this
    if (!(hash || key) || !(await Tool.copyToClipboard(key || hash))) return
    PopupController.showMessage(key ? 'Copy chuỗi kết quả thành công' : 'Copy chuỗi MD5 thành công')
  }
}
