/*
 * Lets the player pick an avatar from a grid and sends the choice to the portal. A press on a face
 * only moves the gold ring; the account changes after the confirm button and a successful answer.
 * `onDone` hands control back to the owner, either after that or when the player goes back.
 */
import { avatarFaces } from '#core/config/avatars'
import { AccountController } from '#core/controllers/AccountController'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { accountPageSize } from '#core/windows/AccountTabs'
import { Component } from '#engine/component'
import { column, grid, row, stack } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { iconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { changeAccount } from '../account'
import { UpdateAvatarCommand } from '../commands'

const size = 124

/**
 * The ring lies under the face. The face is 124 × 0.85 = 105.4 wide, so about 9 of the ring shows
 * on each side.
 */
function cell(avatarID: number) {
  const marker = picture('ring-gold', { width: size, height: size })
  const face = iconButton({
    icon: AccountController.getAvatarImage(avatarID),
    caption: `Ảnh ${avatarID}`,
    width: size * 0.85,
    iconSize: size * 0.85,
  })
  return { node: stack({ width: size, height: size }, [marker, face]), marker, face }
}

/**
 * Avatar ids start at 1 while the list starts at 0, so the face at index 6 is avatar 7.
 */
function chooserLayout() {
  const cells = avatarFaces.map((_, i) => cell(i + 1))
  const back = button({ kind: 'night', text: 'Quay lại', width: 220 })
  const confirm = button({ text: 'CẬP NHẬT', width: 320 })
  const node = column({ ...accountPageSize, gap: 18, justify: 'center' }, [
    text('Chọn ảnh đại diện', 'heading'),
    grid(
      { columns: 5, gap: 26, lineGap: 12 },
      cells.map(({ node }) => node),
    ),
    row({ gap: 16 }, [back, confirm]),
  ])
  return { node, cells, back, confirm }
}

/** Shows all avatars, and the player chooses one. */
export class AvatarChooser extends Component {
  onDone: () => void = () => {}
  private avatarID = 1

  constructor(private readonly ui = chooserLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.cells.forEach(({ face }, i) => {
      face.onPress = () => this.setAvatarID(i + 1)
    })
    ui.back.onPress = () => this.onDone()
    ui.confirm.onPress = () => void this.updateAvatarClicked()
  }

  /**
   * Each opening starts from the account's avatar, which drops a choice that was not confirmed.
   * Without an account, avatar 1 is marked.
   */
  protected override onEnable() {
    this.setAvatarID(LoginController.getLoginResponse()?.AvatarID ?? 1)
  }

  private setAvatarID(avatarID: number) {
    this.avatarID = avatarID
    this.ui.cells.forEach(({ marker }, i) => {
      marker.node.active = i + 1 === avatarID
    })
  }

  private async updateAvatarClicked() {
    // The id is kept in a local, because the player can press another face during the request. The
    // account must get the id that was sent.
    const AvatarID = this.avatarID
    const answer = await submit({ checks: [], send: () => UpdateAvatarCommand.execute({ Avatar: AvatarID }) })
    if (!answer) return
    PopupController.showMessage(answer.message)
    // The account has to change before the two refreshes, since the profile page reads the avatar
    // id from it.
    changeAccount({ AvatarID })
    AccountController.refreshAvatar()
    LobbyController.refreshAvatar()
    // The chooser may have been destroyed during the request. The accepted change is kept all the
    // same, and only the return to the owner is left out.
    if (this.alive) this.onDone()
  }
}
