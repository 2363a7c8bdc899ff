/*
 * Creates a code for a transfer to an e-wallet and shows the wallet's number, name and the text to
 * send. Until there is a code, a card with three numbered steps fills the place of the slip. The
 * base class runs the request and the countdown, while this class supplies the order and fills the
 * slip.
 */
import { formCard } from '#core/kit/formGrid'
import { faintIcon } from '#core/kit/largeIcon'
import { readUnasked } from '#core/kit/readUnasked'
import { pageSize } from '#core/kit/tabbedWindow'
import { column, row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { inGroups } from '../kit/slip'
import { CodeTransferView } from './CodeTransferView'
import { codeLayout } from './codeLayout'
import { type CodeOrder, CreateMomoCodeCommand, GetMomoCommand } from './commands'
import { besideWidth } from './depositPage'

type PurseOrder = CodeOrder & { phoneNumber: string; phoneName: string }

const channel = 'Ví Điện Tử'
const steps = [
  'Bấm TẠO MÃ để nhận nội dung chuyển tiền.',
  'Chuyển tiền tới ví, kèm đúng mã vừa nhận.',
  'ZOL tự vào tài khoản sau ít phút.',
]

/**
 * The text may use what the row has left: 20 padding, 52 for the number, 20 gap and 20 padding
 * make the 112 subtracted from the wrap width.
 */
const stepWidth = besideWidth - 52
const step = (content: string, at: number) =>
  row({ width: stepWidth, height: 96, gap: 20, padding: [0, 20] }, [
    picture('row-light', { pin: everywhere }),
    stack({ width: 52, height: 52 }, [
      picture('tab-52', { pin: everywhere }),
      text(String(at + 1), 'tabChosen', { size: 30 }),
    ]),
    label({ text: content, size: 24, wrap: stepWidth - 112, align: 'left', lineHeight: 32 }),
  ])

const guide = () =>
  formCard({ width: besideWidth, height: pageSize.height }, [
    faintIcon('icon-wallet'),
    column({ gap: 12, pin: { top: 26 } }, steps.map(step)),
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

  /**
   * The slip is not hidden here, so a code that is still valid stays visible when the player
   * returns to the page.
   */
  protected override onEnable() {
    void this.getAccount()
  }

  /**
   * No bank or amount is needed, so the empty list of checks from the base class is enough.
   */
  protected order() {
    return CreateMomoCodeCommand.execute()
  }

  protected write({ phoneNumber, phoneName, content }: PurseOrder) {
    this.ui.slip.show('icon-wallet', channel, [phoneNumber, phoneName, content])
  }

  /**
   * If the read fails, the account panel keeps what it showed before.
   */
  private async getAccount() {
    const answer = await readUnasked(this.whileAlive(GetMomoCommand.execute()))
    if (answer) this.ui.account.show(inGroups(answer.data.phone), answer.data.name)
  }
}
