import { DDNA } from '#core/analytics'
import { Config } from '#core/config'
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { receiveSignIn } from '#core/session/signIn'
import { UpdateNicknameCommand } from './commands'
import { enter } from './entry'
import { LoginPanelView } from './LoginPanelView'
import { nicknameLayout } from './nicknameLayout'

/** Asks a new player for his display name, which other players see. */
export class NicknameView extends LoginPanelView<ReturnType<typeof nicknameLayout>> {
  readonly title = 'TÊN HIỂN THỊ'

  constructor() {
    super(nicknameLayout)
    LoginController.setNicknameView(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.nickname.onReturn = () => void this.updateClicked()
    ui.confirm.onPress = () => void this.updateClicked()
    ui.back.onPress = () => this.backClicked()
    ui.nation.node.active = Config.isAlternateEdition()
  }

  protected override onEnable() {
    this.ui.nickname.text = ''
    this.ui.nation.value = ''
  }

  private async updateClicked() {
    const { ui } = this
    const name = ui.nickname.text.trim()
    const nation = ui.nation.value
    const answer = await submit({
      checks: [
        [nation || !Config.isAlternateEdition(), 'Vui lòng chọn quốc gia'],
        [name, 'Vui lòng nhập tên nhân vật'],
      ],
      send: () => UpdateNicknameCommand.execute(name, nation),
    })
    if (!answer) return
    const next = receiveSignIn(answer.data, true)
    LoginController.setNickname(name)
    enter(next)
    PopupController.showMessage(answer.message)
    DDNA.updateAccountName()
  }
}
