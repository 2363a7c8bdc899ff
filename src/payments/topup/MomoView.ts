import { formCard } from '#core/kit/formGrid'
import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { column } from '#engine/layout'
import { label, text } from '#engine/widgets/label'
import { inGroups } from '../kit/slip'
import { CodeTransferView } from './CodeTransferView'
import { codeLayout } from './codeLayout'
import { type CodeOrder, CreateMomoCodeCommand, GetMomoCommand } from './commands'
import { besideWidth } from './depositPage'

type PurseOrder = CodeOrder & { phoneNumber: string; phoneName: string }

const channel = 'Ví Điện Tử'
const steps = [
  '1. Bấm TẠO MÃ để nhận nội dung chuyển tiền.',
  '2. Chuyển tiền tới ví, kèm đúng mã vừa nhận.',
  '3. ZOL tự vào tài khoản sau ít phút.',
]

const guide = () =>
  formCard({ width: besideWidth, height: pageSize.height }, [
    column({ gap: 26, align: 'start' }, [
      text(channel, 'heading'),
      ...steps.map(step => label({ text: step, size: 24, wrap: besideWidth - 90, align: 'left', lineHeight: 34 })),
    ]),
  ])

/** A transfer to the portal's e-wallet, with a code in its text. */
export class MomoView extends CodeTransferView<PurseOrder> {
  constructor() {
    const ui = codeLayout({
      title: channel,
      account: 'Ví nhận',
      note: 'Tiền chuyển không kèm mã sẽ không vào tài khoản.',
      number: { caption: 'Số điện thoại', copied: 'Bạn đã copy số điện thoại!' },
      idle: guide(),
    })
    super(ui, 'momo')
  }

  protected override onEnable() {
    void this.getAccount()
  }

  protected order() {
    return CreateMomoCodeCommand.execute()
  }

  protected write({ phoneNumber, phoneName, content }: PurseOrder) {
    this.ui.slip.show('icon-wallet', channel, [phoneNumber, phoneName, content])
  }

  private async getAccount() {
    const answer = await this.whileAlive(GetMomoCommand.execute())
    if (!answer.ok) return PopupController.showMessageError(answer.message)
    this.ui.account.lines.text = `${inGroups(answer.data.phone)}\n${answer.data.name}`
  }
}
