import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { type DulmOffCheckData, LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { button } from '#engine/widgets/button'
import { checkCutOff } from './cutOff'
import { noticeText, noticeWindow } from './noticeLayout'

/** Tells players that the portal moves to a new site. Those who must move can open the form here. */
export class MoveDulmView extends Component {
  private readonly fanPage = LobbyController.getConfigServer()?.fb_fanpage || Config.fanPageFB()
  private readonly demand = noticeText('Tài khoản của bạn cần được cập nhật để tiếp tục chơi trên trang mới.')
  private readonly btnFanPage = button({ kind: 'azure', text: 'Fanpage', width: 240 })
  private readonly btnUpdateAccount = button({ text: 'CẬP NHẬT TÀI KHOẢN', width: 380, textSize: 30 })
  private readonly window = noticeWindow({
    title: 'CHUYỂN TRANG MỚI',
    icon: 'icon-loudspeaker',
    content: [noticeText('Cổng game đang chuyển sang trang mới để phục vụ bạn tốt hơn.'), this.demand],
    buttons: [this.btnFanPage, this.btnUpdateAccount],
    z: NoteDepth.POPUP_PORTAL,
  })

  constructor() {
    super()
    this.window.node.attach(this)
    this.window.onClosed = () => Windows.close('move-dulm')
    this.btnFanPage.node.active = this.fanPage !== ''
    this.btnFanPage.onPress = () => void Config.openLink(this.fanPage)
    this.btnUpdateAccount.onPress = () => this.onOpenUpdateAccountView()
    this.demandUpdate(false)
  }

  protected override onEnable() {
    if (LoginController.getLoginState()) void this.getDulmOffCheck()
  }

  private async getDulmOffCheck() {
    const data = await this.whileAlive(checkCutOff())
    if (data) this.onDulmOffCheckResponse(data)
  }

  private onDulmOffCheckResponse({ CutOffType }: DulmOffCheckData) {
    this.demandUpdate(CutOffType === 1)
  }

  /** If the player has to move, the notice cannot be closed. */
  private demandUpdate(demanded: boolean) {
    this.demand.node.active = demanded
    this.btnUpdateAccount.node.active = demanded
    if (this.window.closeButton) this.window.closeButton.node.active = !demanded
  }

  private onOpenUpdateAccountView() {
    this.window.close()
    LobbyController.createUpdateAccountView()
  }
}
