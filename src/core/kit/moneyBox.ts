import { Tool } from '#core/tool'
import { EditBox, type EditBoxProps } from '#engine/widgets/editBox'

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

  get amount(): number | null {
    const amount = Tool.removeDot(this.text)
    return Number.isSafeInteger(amount) && amount >= 0 ? amount : null
  }
  set amount(amount: number | null) {
    this.text = Tool.formatNumber(amount)
  }
}

export const moneyBox = (props: EditBoxProps) => new MoneyBox(props)
