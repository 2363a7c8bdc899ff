import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { BankMenu, bankPlate } from '../kit/banks'
import { inGroups } from '../kit/slip'
import { CodeTransferView } from './CodeTransferView'
import { codeLayout } from './codeLayout'
import { type CodeBank, type CodeOrder, CreateBankCodeCommand, GetListCodeBankCommand } from './commands'
import { besideWidth } from './depositPage'

type BankOrder = CodeOrder & { number: string; name: string }

/** A bank transfer of any amount. The bank recognises it by a code in its text. */
export class CodePayView extends CodeTransferView<BankOrder> {
  /** The bank for which the present code was created. */
  private orderedBank: CodeBank | null = null

  constructor(private readonly menu = new BankMenu<CodeBank>(besideWidth, pageSize.height)) {
    const ui = codeLayout({
      title: 'Ngân hàng',
      field: menu.field,
      account: 'Tài khoản nhận',
      note: 'Tạo mã trước, rồi chuyển khoản kèm đúng mã đó.',
      number: { caption: 'Số tài khoản', copied: 'Bạn đã copy số tài khoản!' },
      idle: menu.node,
    })
    super(ui, 'codepay')
  }

  protected override onLoad() {
    super.onLoad()
    this.menu.field.onPress = () => this.showSlip(false)
    this.menu.onChange = bank => this.selectBank(bank)
  }

  protected override onEnable() {
    this.showSlip(false)
    if (!this.menu.bank) void this.getBanks()
  }

  protected order() {
    const { bank } = this.menu
    return CreateBankCodeCommand.execute({ bank_code: bank?.code ?? '', bank_id: bank?.id ?? -1 })
  }

  protected write({ number, name, content }: BankOrder) {
    const { bank } = this.menu
    this.orderedBank = bank
    if (bank) this.ui.slip.show(bankPlate(bank.code), bank.bank_name, [number, name, content])
  }

  private async getBanks() {
    const answer = await this.whileAlive(GetListCodeBankCommand.execute())
    this.menu.banks = answer.ok ? answer.data : []
    if (!answer.ok) PopupController.showMessageError(answer.message)
  }

  /** If the player chooses the bank of the present code again, its data are shown again. */
  private selectBank(bank: CodeBank) {
    const { bank_receive_number, bank_receive_name, bank_branch } = bank
    this.ui.account.lines.text = [inGroups(bank_receive_number), bank_receive_name, bank_branch].join('\n')
    this.showSlip(this.hasCode && bank === this.orderedBank)
  }
}
