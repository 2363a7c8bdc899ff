import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { space } from '#engine/layout'
import { BankMenu, bankPlate } from '../kit/banks'
import { accountNote, bonusTag, captioned, hint } from '../kit/parts'
import { inGroups, transferSlip } from '../kit/slip'
import { bonusOf } from './bonus'
import { CodeTransferView, codeLine } from './CodeTransferView'
import { type CodeBank, type CodeOrder, CreateBankCodeCommand, GetListCodeBankCommand } from './commands'
import { besideWidth, depositButtons, depositPage, formWidth } from './depositPage'

type BankOrder = CodeOrder & { number: string; name: string }

function codePayLayout() {
  const menu = new BankMenu<CodeBank>(besideWidth, pageSize.height)
  const bonus = bonusTag()
  const account = accountNote(formWidth, 'Tài khoản nhận')
  const buttons = depositButtons('TẠO MÃ', 'MÃ MỚI')
  const slip = transferSlip(besideWidth, 'Mã còn hiệu lực', [
    { caption: 'Số tài khoản', copied: 'Bạn đã copy số tài khoản!' },
    { caption: 'Tên tài khoản', copied: 'Bạn đã copy tên tài khoản!', small: true },
    codeLine,
  ])
  const node = depositPage(
    [
      captioned('Ngân hàng', menu.field, bonus.node),
      account.node,
      space(),
      hint('Tạo mã trước, rồi chuyển khoản kèm đúng mã đó.'),
      space(),
      buttons.send,
      buttons.again,
    ],
    [menu, slip.node],
  )
  return { node, menu, bonus, account, buttons, slip }
}

/** A bank transfer of any amount, known by its code. */
export class CodePayView extends CodeTransferView<BankOrder> {
  protected readonly buttons
  protected readonly time
  /** That of the running code. */
  private orderedBank: CodeBank | null = null

  constructor(private readonly ui = codePayLayout()) {
    super()
    this.buttons = ui.buttons
    this.time = ui.slip.figure
    ui.node.attach(this)
  }

  protected override onLoad() {
    super.onLoad()
    const { ui } = this
    ui.menu.field.onPress = () => this.showOrder(false)
    ui.menu.onChange = bank => this.selectBank(bank)
    void this.whileAlive(bonusOf('codepay')).then(ui.bonus.show)
  }

  protected override onEnable() {
    this.showOrder(false)
    if (!this.ui.menu.bank) void this.getBanks()
  }

  protected order() {
    const { bank } = this.ui.menu
    return CreateBankCodeCommand.execute({ bank_code: bank?.code ?? '', bank_id: bank?.id ?? -1 })
  }

  protected write({ number, name, content }: BankOrder) {
    const { bank } = this.ui.menu
    this.orderedBank = bank
    if (bank) this.ui.slip.show(bankPlate(bank.code), bank.bank_name, [number, name, content])
  }

  protected showOrder(hasCode: boolean) {
    this.ui.menu.node.active = !hasCode
    this.ui.slip.node.active = hasCode
    this.buttons.show(hasCode)
  }

  private async getBanks() {
    const answer = await this.whileAlive(GetListCodeBankCommand.execute())
    this.ui.menu.banks = answer.ok ? answer.data : []
    if (!answer.ok) PopupController.showMessageError(answer.message)
  }

  /** The bank of the running code leads back to its slip. */
  private selectBank(bank: CodeBank) {
    const { bank_receive_number, bank_receive_name, bank_branch } = bank
    this.ui.account.lines.text = [inGroups(bank_receive_number), bank_receive_name, bank_branch].join('\n')
    this.showOrder(this.hasCode && bank === this.orderedBank)
  }
}
