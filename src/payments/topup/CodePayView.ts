/*
 * Creates a transfer code for a chosen bank and shows the receiver's data with it. The bank menu
 * and the slip take turns in the same place: choosing a bank needs the menu, a fresh code brings
 * the slip. The base class runs the request and the countdown, and calls checks, order and write
 * from here.
 */
import { pageSize } from '#core/kit/tabbedWindow'
import { BankMenu, bankPlate, noBanksText } from '../kit/banks'
import { NeededData } from '../kit/NeededData'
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
  private readonly banks

  /**
   * The menu is a parameter because the layout needs its field and node before super can be
   * called.
   */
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
    this.banks = ui.node.attach(
      new NeededData({
        load: () => GetListCodeBankCommand.execute(),
        show: banks => (menu.banks = banks),
        tell: note => (menu.note = note),
      }),
    )
  }

  protected override onLoad() {
    super.onLoad()
    // Opening the menu only hides the slip. The code keeps running and can be shown again by
    // choosing its bank.
    this.menu.field.onPress = () => {
      this.showSlip(false)
      this.banks.ask()
    }
    this.menu.onChange = bank => this.selectBank(bank)
  }

  protected override onEnable() {
    this.showSlip(false)
  }

  protected override get checks() {
    // Reading this getter also asks for the bank list, so a press on the button can help when the
    // list is not there yet.
    this.banks.ask()
    return [[this.menu.bank, noBanksText]] as const
  }

  protected order() {
    // The bank cannot be null here, since checks demands one before the order is sent.
    const { code, id } = this.menu.bank!
    return CreateBankCodeCommand.execute({ bank_code: code, bank_id: id })
  }

  protected write({ number, name, content }: BankOrder) {
    const { bank } = this.menu
    this.orderedBank = bank
    if (bank) this.ui.slip.show(bankPlate(bank.code), bank.bank_name, [number, name, content])
  }

  /** If the player chooses the bank of the present code again, its data are shown again. */
  private selectBank(bank: CodeBank) {
    const { bank_receive_number, bank_receive_name, bank_branch } = bank
    this.ui.account.show(inGroups(bank_receive_number), bank_receive_name, bank_branch)
    // The bank is compared as an object. With a code for bank A, choosing B shows the menu, and
    // choosing A again shows the slip until the time runs out.
    this.showSlip(this.hasCode && bank === this.orderedBank)
  }
}
