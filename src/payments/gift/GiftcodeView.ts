import { Config } from '#core/config'
import { LobbyController } from '#core/controllers/LobbyController'
import { submitOrder } from '#core/kit/form'
import { formGrid, mainButton } from '#core/kit/formGrid'
import { largeIcon } from '#core/kit/largeIcon'
import { restPost } from '#core/net/command'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { editBox } from '#engine/widgets/editBox'
import { text } from '#engine/widgets/label'
import { textButton } from '#engine/widgets/textButton'

/**
 * The server wants the id of a captcha, but this form has none. So it sends the id of the last captcha that another
 * form has loaded.
 */
const GiftcodeDepositCommand = restPost<null, { code: string; cid: string; cp: string }>('/api/v1/gift-codes/deposit', {
  money: true,
})

const width = 560

/**
 * Only creates and arranges the parts. The row around the link is returned too, so that it can be
 * hidden as a whole.
 */
function giftcodeLayout() {
  const code = editBox({ placeholder: 'Nhập Giftcode', icon: 'icon-ticket' })
  const accept = mainButton({ text: 'NHẬN QUÀ' })
  const fanPage = textButton({ text: 'Săn Giftcode trên Fanpage' })
  const links = row({ height: 44, justify: 'center' }, [fanPage])
  const node = formGrid({ width }, [
    row({ height: 130, justify: 'center' }, [largeIcon('icon-wrapped-gift', { width: 118, height: 118 })]),
    text('Nhập mã quà tặng để nhận ZOL.', 'body', { size: 24 }),
    code,
    accept,
    links,
  ])
  return { node, code, accept, fanPage, links }
}

/** The player enters a code from the portal and gets money for it. */
export class GiftcodeView extends Component {
  constructor(private readonly ui = giftcodeLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.accept.onPress = () => void this.acceptClicked()
    ui.code.onReturn = () => void this.acceptClicked()
    ui.fanPage.onPress = () => this.onClickFB()
  }

  protected override onEnable() {
    // Checked each time the view is enabled, because the configuration may have arrived since the
    // last time.
    this.ui.links.active = !!LobbyController.getConfigServer()?.fb_fanpage
    // The first opening takes the same path as a later call from outside, since onEnable does not
    // run again while the view is already enabled.
    this.reopened()
  }

  /** Called when a mail opens the window with its code. */
  reopened() {
    // If no code was handed over, the text that is already in the field stays.
    const handedOver = Tool.getItem('@GC')
    if (handedOver) this.ui.code.text = handedOver
  }

  protected override onDisable() {
    // Without this, the next opening would fill in the old code again.
    Tool.setItem('@GC', '')
  }

  private async acceptClicked() {
    const { code } = this.ui
    const answer = await submitOrder({
      button: this.ui.accept,
      checks: [[code.text, 'Vui lòng nhập Giftcode']],
      // The text is read when the order is sent, not when the handlers are attached, so the
      // current input counts.
      send: () =>
        GiftcodeDepositCommand.execute({ code: code.text, cid: ServerConnector.getCaptchaPrivateKey(), cp: '' }),
    })
    // After a failure the text stays in the field, so the player can correct it. It is emptied
    // only after a success.
    if (!answer) return
    PopupController.showMessage(answer.message || 'Nhập Giftcode thành công')
    code.text = ''
  }

  private onClickFB() {
    // Reads the address again at the press and does nothing if it is missing by then.
    const page = LobbyController.getConfigServer()?.fb_fanpage
    if (page) Config.openLink(page)
  }
}
