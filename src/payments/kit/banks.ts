import { entriesOf } from '#core/net/answer'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { grid, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { choiceField } from '#engine/widgets/choiceField'
import { iconButton } from '#engine/widgets/iconButton'
import { label, text } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'

/** A bank in the payment service's list. */
export interface Bank {
  id: number
  code: string
  bank_name: string
}

export const noBanksText = 'Chưa có danh sách ngân hàng. Vui lòng thử lại!'

/** The logo of a bank. */
export const bankPlate = (code: string) => numberedFrame('bank', Tool.getIndexSpriteFrameBank(code))

/** Removes the banks for which there is no logo. */
export const withPlates = <Any extends { code: string }>(banks: readonly Any[] | null): Any[] =>
  entriesOf(banks).filter(({ code }) => Tool.getIndexSpriteFrameBank(code) >= 0)

const plate = { width: 118, height: 78 }

/** The logos of all banks and a field with the name of the chosen one. The chosen logo has a gold frame. */
export class BankMenu<Any extends Bank = Bank> extends Component {
  /** Called when another bank is chosen, and for the first bank when the list has arrived. */
  onChange: (bank: Any) => void = () => {}
  readonly field = choiceField({ caption: 'Ngân hàng' })
  private readonly plates = grid({ columns: 4, gap: 14, lineGap: 34, pin: { top: 115 } }, [])
  private readonly frames = new Map<Any, Picture>()
  private readonly hint = label({ style: 'body', wrap: 420 })
  private chosen: Any | null = null

  constructor(width: number, height: number) {
    super()
    stack({ width, height }, [
      picture('menu', { pin: everywhere }),
      text('Chọn ngân hàng', 'heading', { size: 30, pin: { top: 26 } }),
      this.plates,
      this.hint,
    ]).attach(this)
  }

  get bank(): Any | null {
    return this.chosen
  }

  /** Shown while there are no banks. */
  set note(note: string) {
    this.hint.text = note
  }

  set banks(banks: readonly Any[] | null) {
    this.plates.destroyChildren()
    this.frames.clear()
    const offered = withPlates(banks)
    for (const bank of offered) {
      const frame = picture('field-focus', { width: 134, height: 94, active: false })
      const press = () => this.choose(bank)
      this.frames.set(bank, frame)
      this.plates.add(
        stack(plate, [frame, iconButton({ face: bankPlate(bank.code), caption: bank.bank_name, press, ...plate })]),
      )
    }
    this.hint.text = offered.length ? '' : 'Chưa có danh sách ngân hàng'
    if (offered[0]) this.choose(offered[0])
  }

  private choose(bank: Any) {
    this.chosen = bank
    for (const [own, frame] of this.frames) frame.node.active = own === bank
    this.field.text = bank.bank_name
    this.field.sign = bankPlate(bank.code)
    this.field.caption = `Ngân hàng: ${bank.bank_name}`
    this.onChange(bank)
  }
}
