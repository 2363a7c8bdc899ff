import { formCard } from '#core/kit/formGrid'
import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { column, space } from '#engine/layout'
import { label, text } from '#engine/widgets/label'
import { accountNote, bonusTag, captioned, hint } from '../kit/parts'
import { inGroups, transferSlip } from '../kit/slip'
import { bonusOf } from './bonus'
import { CodeTransferView, codeLine } from './CodeTransferView'
import { type CodeOrder, CreateMomoCodeCommand, GetMomoCommand } from './commands'
import { besideWidth, depositButtons, depositPage, formWidth } from './depositPage'

type PurseOrder = CodeOrder & { phoneNumber: string; phoneName: string }

const channel = 'Ví Điện Tử'
const steps = [
  '1. Bấm TẠO MÃ để nhận nội dung chuyển tiền.',
  '2. Chuyển tiền tới ví, kèm đúng mã vừa nhận.',
  '3. ZOL tự vào tài khoản sau ít phút.',
]

function momoLayout() {
  const bonus = bonusTag()
  const account = accountNote(formWidth, 'Ví nhận')
  const buttons = depositButtons('TẠO MÃ', 'MÃ MỚI')
  const slip = transferSlip(besideWidth, 'Mã còn hiệu lực', [
    { caption: 'Số điện thoại', copied: 'Bạn đã copy số điện thoại!' },
    { caption: 'Tên tài khoản', copied: 'Bạn đã copy tên tài khoản!', small: true },
    codeLine,
  ])
  const guide = formCard({ icon: 'icon-mobile-phone', width: besideWidth, height: pageSize.height }, [
    column({ gap: 26, align: 'start' }, [
      text(channel, 'heading'),
      ...steps.map(step => label({ text: step, size: 24, wrap: besideWidth - 90, align: 'left', lineHeight: 34 })),
    ]),
  ])
  const node = depositPage(
    [
      captioned(channel, account.node, bonus.node),
      space(),
      hint('Tiền chuyển không kèm mã sẽ không vào tài khoản.'),
      space(),
      buttons.send,
      buttons.again,
    ],
    [guide, slip.node],
  )
  return { node, bonus, account, buttons, slip, guide }
}

/** A transfer to the house's e-wallet, known by its code. */
export class MomoView extends CodeTransferView<PurseOrder> {
  protected readonly buttons
  protected readonly time

  constructor(private readonly ui = momoLayout()) {
    super()
    this.buttons = ui.buttons
    this.time = ui.slip.figure
    ui.node.attach(this)
  }

  protected override onLoad() {
    super.onLoad()
    void this.whileAlive(bonusOf('momo')).then(this.ui.bonus.show)
  }

  protected override onEnable() {
    void this.getAccount()
  }

  protected order() {
    return CreateMomoCodeCommand.execute()
  }

  protected write({ phoneNumber, phoneName, content }: PurseOrder) {
    this.ui.slip.show('icon-mobile-phone', channel, [phoneNumber, phoneName, content])
  }

  protected showOrder(hasCode: boolean) {
    this.ui.guide.active = !hasCode
    this.ui.slip.node.active = hasCode
    this.buttons.show(hasCode)
  }

  private async getAccount() {
    const answer = await this.whileAlive(GetMomoCommand.execute())
    if (!answer.ok) return PopupController.showMessageError(answer.message)
    this.ui.account.lines.text = `${inGroups(answer.data.phone)}\n${answer.data.name}`
  }
}
