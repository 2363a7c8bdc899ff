/*
 * Shows one popup window in three forms: the question to the banker, the offer to another player
 * with a countdown, and the name of the buyer. Each form goes through open, which stops a running
 * countdown and hides the time and both buttons, and then brings back just the parts it needs. An
 * answer closes the window before it calls one of the two functions from the constructor. A
 * countdown that reaches 0 closes the window without calling either.
 */
import { PopupWindow } from '#core/kit/PopupWindow'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import type { TextPiece } from '#engine/textLines'
import type { Timer } from '#engine/timers'
import { button } from '#engine/widgets/button'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { richText } from '#engine/widgets/richText'

const name = (nickName: string): TextPiece => ({ text: nickName, colour: colour.gold300, bold: true })

/** Asks the banker whether he sells his seat, and the other players whether they buy it. */
export class BCPopupView extends Component {
  private readonly words = richText({ width: 480, size: 25, lines: 2, align: 'center' })
  private readonly lbTime = numberLabel({ size: 44 })
  private readonly no = button({ kind: 'red', text: 'GIỮ LẠI', width: 212 })
  private readonly yes = button({ text: 'BÁN', width: 212 })
  private readonly window: PopupWindow
  private counting: Timer | null = null

  constructor(
    private readonly onSellOwner: (isSold: boolean) => void,
    private readonly onBuyOwner: () => void,
  ) {
    super()
    this.window = new PopupWindow({
      title: 'CHƯƠNG',
      size: 'question',
      active: false,
      content: column({ gap: 16, y: -20 }, [this.words, this.lbTime, row({ gap: 20 }, [this.no, this.yes])]),
    })
    this.window.node.attach(this)
    this.window.onClosed = () => {
      this.node.active = false
    }
  }

  onShowSellOwner() {
    this.open([{ text: 'Bạn có muốn bán Chương không?' }])
    this.ask('BÁN', () => this.onSellOwner(true))
    this.no.node.active = true
    this.no.onPress = () => {
      this.onClosePopup()
      this.onSellOwner(false)
    }
  }

  onShowBuyOwner(seller: string, seconds: number) {
    this.open([name(seller), { text: ' muốn bán Chương' }])
    this.ask('MUA', () => this.onBuyOwner())
    this.count(seconds)
  }

  showBuyResult(buyer: string) {
    this.open([name(buyer), { text: ' mua Chương thành công!' }])
  }

  onClosePopup() {
    this.counting?.cancel()
    this.window.close()
  }

  private open(words: readonly TextPiece[]) {
    // A countdown left over from an earlier offer would otherwise run on and close the new window
    // when it reached 0.
    this.counting?.cancel()
    this.words.pieces = words
    for (const part of [this.lbTime, this.no, this.yes]) part.node.active = false
    this.window.open()
  }

  private ask(words: string, answer: () => void) {
    this.yes.text = words
    this.yes.node.active = true
    // The handler is replaced with each question, because the same button sells and buys. The
    // window is closed before the answer is told, so anything that the answer opens here is not
    // closed again.
    this.yes.onPress = () => {
      this.onClosePopup()
      answer()
    }
  }

  private count(seconds: number) {
    // With 3 seconds the label shows 3s at once, then 2s, 1s and 0s, and the window closes on the
    // third tick.
    let left = seconds
    const tell = () => {
      this.lbTime.text = `${left}s`
    }
    tell()
    this.lbTime.node.active = true
    this.counting = this.every(1, () => {
      left--
      tell()
      if (left <= 0) this.onClosePopup()
    })
  }
}
