import { avatarFrame } from '#core/config/avatars'
import type { AccountTab } from '#core/config/tabs'
import type { FrameName } from '#engine/frames'
import { ViewHolder } from './ViewHolder'

export interface AccountPopup {
  readonly alive: boolean
  activeTab(tab: AccountTab): void
}

export interface ProfilePanel {
  readonly alive: boolean
  refreshAvatar(): void
}

/** The pictures of the VIP levels. */
export interface VipIcons {
  getIcon(rankId: number): FrameName
}

/** Opens the pages of the account popup, and knows the picture of each avatar. */
class AccountFacade {
  private readonly accountView = new ViewHolder<AccountPopup>()
  private readonly profileView = new ViewHolder<ProfilePanel>()
  private vipIcons: VipIcons | null = null
  private appSafeStatus = false

  setAccountView(view: AccountPopup) {
    this.accountView.set(view)
  }
  setProfileView(view: ProfilePanel) {
    this.profileView.set(view)
  }

  activeTab = (tab: AccountTab) => this.accountView.get()?.activeTab(tab)
  refreshAvatar = () => this.profileView.get()?.refreshAvatar()

  getAvatarImage = (avatarId: number): FrameName => avatarFrame(avatarId)

  setVIPIcons(icons: VipIcons) {
    this.vipIcons = icons
  }
  getVipAssets() {
    return this.vipIcons
  }
  getIcon = (rankId: number): FrameName | null => this.vipIcons?.getIcon(rankId) ?? null

  /** True while players get a reward for linking the code app. */
  setAppSafeSatus(rewarded: boolean) {
    this.appSafeStatus = rewarded
  }
  getAppSafeSatus() {
    return this.appSafeStatus
  }
}

export const AccountController = new AccountFacade()
