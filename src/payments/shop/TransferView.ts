/*
 * Lets the player send money to another player after entering a name, an amount, a reason and a
 * one-time code. Every change of the first three is copied to the slip beside the form, and the
 * name is also checked against the known agencies. Opening the page empties the form and then
 * fills in a stored agency name, if there is one. The button and the return key in the code field
 * start the same order.
 */
import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { ShopTab } from '#core/config/tabs'
import { submitOrder } from '#core/kit/form'
import { otpChannels } from '#core/kit/OtpField'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { onlyCodeChannel } from '#core/session/codes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { textButton } from '#engine/widgets/textButton'
import { amountField, codeField } from '../kit/bankForm'
import { getCode } from '../kit/codes'
import { orderPage } from '../kit/orderPage'
import { balanceNote, captioned } from '../kit/parts'
import { ShopController } from '../ShopController'
import { UserTransferCommand } from './commands'

function transferLayout() {
  // Leads to the agency tab, where the player can look up a receiver.
  const agencies = textButton({ text: 'Danh sách đại lý' })
  // Hidden at first. showOrder turns the badge on while the entered name belongs to an agency.
  const isAgency = stack({ width: 84, height: 30, active: false, pin: { right: 16 } }, [
    picture('tag-gold', { pin: everywhere }),
    text('ĐẠI LÝ', 'tag', { colour: colour.onGold }),
  ])
  const receiver = editBox({ placeholder: 'NickName người nhận', tail: isAgency })
  const amount = amountField()
  const reason = editBox({ placeholder: 'Lý do chuyển' })
  const otp = codeField({
    channels: [otpChannels.bot, otpChannels.app, otpChannels.sms],
    cooldownKey: '@TimeGetOTPTransfer',
  })
  const page = orderPage({
    form: [
      captioned('Người nhận', receiver, agencies),
      captioned(`Số ${Config.currency()} cần chuyển`, amount, balanceNote()),
      captioned('Lý do', reason),
      captioned('Mã OTP', otp),
    ],
    title: 'Bạn chuyển',
    lines: ['Người nhận', 'Lý do'],
    send: 'CHUYỂN',
  })
  return { ...page, agencies, isAgency, receiver, amount, reason, otp }
}

/** Sends money to another player. The receiver is entered by his display name. */
export class TransferView extends Component {
  constructor(private readonly ui = transferLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.agencies.onPress = () => ShopController.activeTab(ShopTab.AGENCY)
    ui.receiver.onChange = () => this.showOrder()
    ui.reason.onChange = () => this.showOrder()
    ui.amount.onAmount = () => this.showOrder()
    ui.otp.onGetCode = () => getCode(ui.otp)
    ui.otp.onReturn = () => void this.confirmTransferClicked()
    ui.send.onPress = () => void this.confirmTransferClicked()
  }

  protected override onEnable() {
    this.ui.otp.fixChannel(onlyCodeChannel(OTPType.TELEGRAM))
    // Clearing must come first: reopened writes the stored name into the receiver box, and a later
    // clear would erase it.
    this.clear()
    this.reopened()
  }

  /** Called when the page is opened again, perhaps for another agency. */
  reopened() {
    // Without a stored name the box becomes empty, so a receiver typed earlier does not remain.
    this.ui.receiver.text = Tool.getItem('@nickNameAgency') ?? ''
    this.showOrder()
  }

  private clear() {
    const { ui } = this
    // The amount is emptied through its text like the other boxes. The slip is refreshed once at
    // the end, when all of them are empty.
    for (const box of [ui.receiver, ui.amount, ui.reason]) box.text = ''
    ui.otp.clearCode()
    this.showOrder()
  }

  private showOrder() {
    const { ui } = this
    // The badge and the slip use the text exactly as typed. Trimming and lower case are applied
    // only to the order.
    ui.isAgency.active = ShopController.checkNickNameAgency(ui.receiver.text)
    ui.slip.show(ui.amount.amount, ui.receiver.text, ui.reason.text)
  }

  /** After each transfer the form is empty, whether it succeeded or not. */
  private async confirmTransferClicked() {
    const { ui } = this
    // The values are copied before the request, because send empties the boxes before submitOrder
    // returns. A name of spaces only becomes empty after trimming and fails its check, and an
    // empty amount counts as 0.
    const [name, amount, desc, otp] = [ui.receiver.text.trim(), ui.amount.amount ?? 0, ui.reason.text, ui.otp.code]
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [name, 'Vui lòng nhập NickName người nhận'],
        [amount, `Vui lòng nhập số ${Config.currency()} cần chuyển`],
        [desc, 'Vui lòng nhập lý do chuyển'],
        [otp, 'Vui lòng nhập mã OTP'],
      ],
      send: async () => {
        // The receiver goes out trimmed and in lower case: " AnNa " is sent as "anna".
        const order = { amount, nick_name_receive: name.toLowerCase(), desc, otp }
        const reply = await UserTransferCommand.execute({ ...order, cid: ServerConnector.getCaptchaPrivateKey() })
        // The page may have been closed during the request, and then its fields must not be
        // touched. The reply is returned in both cases, so the result is still reported.
        if (this.alive) {
          ui.otp.offerAgain()
          this.clear()
        }
        return reply
      },
    })
    // The text of the success message comes from the server.
    if (answer) PopupController.showMessage(answer.message)
  }
}
