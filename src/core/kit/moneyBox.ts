import { Tool } from '#core/tool'
import { EditBox, type EditBoxProps } from '#engine/widgets/editBox'

/**
 * Decimals at the end of an amount, such as those of "100.000,00", "100,000.00" and "100000.00". Typing never leads to
 * the last form, so the dots that the field puts in itself are safe.
 */
const decimals = /^(\D*\d+(?:[.\s]\d{3})*),\d{1,2}(?=\D*$)|^(\D*(?:\d{4,}|\d+(?:[,\s]\d{3})+))\.\d{1,2}(?=\D*$)/

/** A field for an amount. While the player types, it puts dots between the thousands. */
export class MoneyBox extends EditBox {
  /** Called after every change. Null when the field contains no number. */
  onAmount: (amount: number | null) => void = () => {}

  constructor(props: EditBoxProps) {
    super({ numeric: true, maxLength: 19, ...props })
    this.onChange = () => {
      const { amount } = this
      this.amount = amount
      this.onAmount(amount)
    }
  }

  /** The player has deleted a dot, which would come back at once. So he means the digit beside it. */
  protected override edited(before: string, how: string) {
    if (before.replaceAll('.', '') !== this.text.replaceAll('.', '')) return
    if (how === 'deleteContentBackward') this.erase('before')
    if (how === 'deleteContentForward') this.erase('behind')
  }

  /** A pasted amount may have blanks or commas between the thousands, and decimals, which are dropped. */
  get amount(): number | null {
    const amount = Tool.removeDot(this.text.replace(decimals, '$1$2').replace(/[\s,]/g, ''))
    return Number.isSafeInteger(amount) && amount >= 0 ? amount : null
  }
  set amount(amount: number | null) {
    this.text = Tool.formatNumber(amount)
  }
}

export const moneyBox = (props: EditBoxProps) => new MoneyBox(props)
